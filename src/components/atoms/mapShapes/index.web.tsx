/*
 * Draws the map's markers, lines, polygons and circles in a browser by putting Leaflet layers on
 * the map that LeafletContext holds. React itself draws only the inside of a marker, through a
 * portal into an element that Leaflet places; the other shapes return null and hand the work to
 * useShape. Every layer is added in an effect once there is a map, and taken off again when an
 * input changes or the component goes.
 */
import * as leaflet from 'leaflet';
import { useContext, useEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { LeafletContext, toPoint } from '../ControlMapView/LeafletContext.web';
import type {
  ControlMapCircleProps,
  ControlMapMarkerProps,
  ControlMapPolygonProps,
  ControlMapPolyLineProps,
} from '../ControlMapView/props';
import { FontIcon } from '../FontIcon';

/**
 * The coordinate is taken apart into its two numbers, so a new object with the same place does not
 * remake the marker.
 */
export function ControlMapMarker({
  identifier,
  title,
  description,
  coordinate: { latitude, longitude },
  rotation = 0,
  children,
  onPress,
}: ControlMapMarkerProps) {
  const map = useContext(LeafletContext);
  // Made once and kept, since both Leaflet's icon and the portal below hold on to this same
  // element.
  const [element] = useState(() => document.createElement('div'));
  // Written on each render, so a new rotation turns the standing marker without remaking it. The
  // shift by half the width and the full height puts the middle of the lower edge on the
  // coordinate.
  element.style.cssText = `position: absolute; transform: translate(-50%, -100%) rotate(${rotation}deg)`;

  useEffect(() => {
    if (!map) return;
    // The empty class name drops Leaflet's own white box, and the zero size leaves the placing to
    // the element's transform.
    const icon = leaflet.divIcon({ html: element, className: '', iconSize: [0, 0] });
    const marker = leaflet.marker([latitude, longitude], { icon, title, alt: identifier }).addTo(map);
    if (title || description) marker.bindPopup(makeBubble(title, description));
    if (onPress) marker.on('click', onPress);
    return () => {
      marker.remove();
    };
  }, [map, element, latitude, longitude, identifier, title, description, onPress]);

  return createPortal(children ?? <FontIcon name="place" size={40} color="#b6476b" />, element);
}

/** Made of text nodes: titles come from the database and are no markup. */
function makeBubble(title?: string, description?: string): HTMLElement {
  const bubble = document.createElement('div');
  const heading = document.createElement('strong');
  heading.append(title ?? '');
  bubble.append(heading, document.createElement('br'), description ?? '');
  return bubble;
}

export function ControlMapPolyLine({
  coordinates,
  strokeColor,
  strokeWidth,
  onPress,
}: ControlMapPolyLineProps) {
  useShape(() => {
    // `on` gives back the line itself, so both branches return a layer.
    const line = leaflet.polyline(coordinates.map(toPoint), stroke(strokeColor, strokeWidth));
    return onPress ? line.on('click', onPress) : line;
  }, [coordinates, strokeColor, strokeWidth, onPress]);
  return null;
}

export function ControlMapPolygon({
  coordinates,
  fillColor,
  strokeColor,
  strokeWidth,
}: ControlMapPolygonProps) {
  useShape(
    () => leaflet.polygon(coordinates.map(toPoint), { fillColor, ...stroke(strokeColor, strokeWidth) }),
    [coordinates, fillColor, strokeColor, strokeWidth],
  );
  return null;
}

export function ControlMapCircle({
  center,
  radius,
  fillColor,
  strokeColor,
  strokeWidth,
}: ControlMapCircleProps) {
  // The radius is in metres, so the circle grows and shrinks with the zoom.
  useShape(
    () => leaflet.circle(toPoint(center), { radius, fillColor, ...stroke(strokeColor, strokeWidth) }),
    [center, radius, fillColor, strokeColor, strokeWidth],
  );
  return null;
}

/** As on phones, a line is black and thin unless told otherwise. Without a width, nothing at all would be drawn. */
const stroke = (color = 'black', weight = 1) => ({ color, weight });

/**
 * Inputs are compared by identity: an equal but new array of coordinates takes the shape off and
 * draws it again. Their number must stay the same between renders, as React demands of an effect's
 * dependencies.
 */
function useShape(makeShape: () => leaflet.Layer, inputs: unknown[]): void {
  const map = useContext(LeafletContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the shape is made from exactly these inputs
  useEffect(() => {
    if (!map) return;
    const shape = makeShape().addTo(map);
    return () => {
      shape.remove();
    };
  }, [map, ...inputs]);
}
