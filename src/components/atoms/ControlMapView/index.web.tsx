/*
 * Draws a Leaflet map and keeps it in step with the props. One effect creates the map and its
 * listeners, and useFlights is given the function that moves it later. Children are drawn once the
 * map is in state, because they receive it through the context. The ref `centre` holds where the
 * map is meant to be: a move that ends close to it stays silent, while another one updates it and
 * is reported. The listeners read their callbacks through `latest`, so new callbacks work without
 * building the map again.
 */
import 'leaflet/dist/leaflet.css';
import * as leaflet from 'leaflet';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { location } from '../../../platform/location/location';
import { settings } from '../../../settings';
import { ControlMapCircle } from '../mapShapes';
import { LeafletContext, toPoint } from './LeafletContext.web';
import { MapNotice } from './MapNotice';
import { type ControlMapViewProps, type Coordinate, getSpans, type Region } from './props';
import { useFlights } from './useFlights';

const tiles = `${settings.backendUrl}/tiles/{z}/{x}/{y}.png`;

/** In pixels. A map that has come to rest this near to its centre has flown there, or changed its size. */
const restingDistance = 3;

/** The map in the browser, drawn from the tiles of the local backend. */
export function ControlMapView(props: ControlMapViewProps) {
  const { aspectRatioRef, fitToSuppliedMarkers, showsUserLocation, style, children } = props;
  const frame = useRef<View>(null);
  const latest = useRef(props);
  latest.current = props;
  const [map, setMap] = useState<leaflet.Map>();
  const [hasFailed, setFailed] = useState(false);
  const [userPosition, setUserPosition] = useState<Coordinate>();

  // Does nothing until the map exists. The zoom is chosen so that the region's whole span fits
  // into the frame.
  const centre = useFlights(props, Boolean(map), (to) =>
    map?.flyTo(toPoint(to), map.getBoundsZoom(getBounds(to)), { duration: 0.5 }),
  );

  useEffect(() => {
    // Read when the map is created; a later change of these props doesn't run this effect again.
    const { region, zoom, scrollEnabled = true, zoomEnabled = true, onMapReady } = latest.current;
    const element = frame.current as unknown as HTMLElement;
    const created = leaflet.map(element, {
      attributionControl: false,
      zoomControl: false,
      dragging: scrollEnabled,
      // While the map glides on, nobody knows the new centre yet, and a quick press on a button would use the old one.
      inertia: false,
      // One that still plays when the page is left would look for the map that has gone.
      zoomAnimation: false,
      keyboard: scrollEnabled,
      doubleClickZoom: zoomEnabled,
      scrollWheelZoom: zoomEnabled,
      touchZoom: zoomEnabled,
    });
    if (zoomEnabled) leaflet.control.zoom({ zoomInTitle: 'Acercar', zoomOutTitle: 'Alejar' }).addTo(created);
    leaflet
      .tileLayer(tiles, { maxZoom: 19 })
      .on('tileerror', () => setFailed(true))
      .on('tileload', () => setFailed(false))
      .addTo(created);
    created.setView(
      toPoint(region),
      created.getBoundsZoom(getBounds({ ...region, ...getSpans(zoom, aspectRatioRef.current) })),
    );
    // Both listeners are added after the first setView, so placing the map at the start isn't
    // reported. This one also tells of moves the program makes.
    created.on('move', () => latest.current.onRegionChange?.(getRegion(created)));
    created.on('moveend', () => {
      // Both centres are turned into pixels at the current zoom, so the threshold means the same
      // on screen at each zoom: a shift of 2 is ignored, a drag of 40 is reported.
      const moved = created.project(created.getCenter()).distanceTo(created.project(toPoint(centre.current)));
      if (moved < restingDistance) return;
      const shown = getRegion(created);
      centre.current = shown;
      latest.current.onRegionChangeComplete?.(shown, shown.latitudeDelta);
    });
    // Leaflet remembers the size of its frame and by itself notices only a resized window, so a
    // change of the frame alone has to be passed on.
    const resizing = new ResizeObserver(() => created.invalidateSize());
    resizing.observe(element);
    setMap(created);
    onMapReady?.();
    return () => {
      resizing.disconnect();
      created.remove();
    };
  }, [aspectRatioRef, centre]);

  useEffect(() => {
    if (!map || !fitToSuppliedMarkers?.length) return;
    const places: leaflet.LatLng[] = [];
    // React runs the effects of children first, so markers that add themselves in an effect of the
    // same render are found here. They are matched by their alt text.
    map.eachLayer((layer) => {
      if (layer instanceof leaflet.Marker && fitToSuppliedMarkers.includes(layer.options.alt ?? '')) {
        places.push(layer.getLatLng());
      }
    });
    // Without a match the map stays where it is, as empty bounds have no centre.
    if (places.length === 0) return;
    const bounds = leaflet.latLngBounds(places);
    const { lat, lng } = bounds.getCenter();
    // Set before the move, so the moveend that follows finds the map at its centre and stays
    // silent.
    centre.current = { latitude: lat, longitude: lng };
    // The 100 pixels are taken off the whole width and height, which leaves about 50 on each side.
    // A single marker has no extent and would get the closest zoom, hence the cap of 17.
    map.setView([lat, lng], Math.min(17, map.getBoundsZoom(bounds, false, leaflet.point(100, 100))));
  }, [map, fitToSuppliedMarkers, centre]);

  useEffect(() => {
    if (showsUserLocation) location.getPosition({}).then(setUserPosition, () => {});
  }, [showsUserLocation]);

  return (
    <View style={[styles.frame, style]}>
      <View ref={frame} style={StyleSheet.absoluteFill} role="application" aria-label="Mapa" />
      {map && (
        <LeafletContext.Provider value={map}>
          {children}
          {userPosition && <ControlMapCircle center={userPosition} radius={15} fillColor="#1d7f86" />}
        </LeafletContext.Provider>
      )}
      {hasFailed && <MapNotice style={StyleSheet.absoluteFill} />}
    </View>
  );
}

function getBounds({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): leaflet.LatLngBounds {
  // A delta reaches from edge to edge, so half goes to each side: latitude 10 with a delta of 4
  // spans 8 to 12.
  const [up, right] = [latitudeDelta / 2, longitudeDelta / 2];
  return leaflet.latLngBounds([latitude - up, longitude - right], [latitude + up, longitude + right]);
}

/**
 * Measures the deltas from what the frame shows, so they follow its shape and can be larger than
 * those the map was asked to fit.
 */
function getRegion(map: leaflet.Map): Region {
  const { lat: latitude, lng: longitude } = map.getCenter();
  const bounds = map.getBounds();
  return {
    latitude,
    longitude,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
