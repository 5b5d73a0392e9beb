import type { Coordinate } from '../../../../components/atoms/ControlMapView/props';
import { valueIsFilledText, valueIsRecord } from '../../../core/values';
import { readFiniteNumber } from './recordFields';

export interface MapMarker {
  name: string;
  coordinate: Coordinate;
  image?: string;
}

/**
 * A place that a map can be handed. Steps write latitude and longitude one after
 * the other, often as texts, and phones end the app over half a place.
 */
export function getCoordinate(place: unknown): Coordinate | undefined {
  if (!valueIsRecord(place)) return undefined;
  const latitude = readFiniteNumber(place.latitude);
  const longitude = readFiniteNumber(place.longitude);
  if (latitude === undefined || longitude === undefined) return undefined;
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : undefined;
}

/** The degrees of latitude to show: the map's own zoom, else the span of its region. */
export function getMapZoom(zoom: unknown, region: unknown): number {
  const spans = [zoom, valueIsRecord(region) ? region.latitudeDelta : undefined].map(readFiniteNumber);
  return spans.find((span) => span !== undefined && span > 0) ?? 0.01;
}

export function getMarkers(markers: unknown): MapMarker[] {
  if (!valueIsRecord(markers)) return [];
  return Object.entries(markers).flatMap(([name, marker]) => {
    const coordinate = getCoordinate(marker);
    if (!coordinate || !valueIsRecord(marker)) return [];
    return { name, coordinate, image: valueIsFilledText(marker.image) ? marker.image : undefined };
  });
}
