/*
 * Tests whether a point lies inside a polygon, reports the matching outcome and returns the same
 * answer as a boolean. Bad input goes to `onError` and returns false.
 */
import isPointInsidePolygon from 'point-in-polygon';
import { readNumber, valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';

/**
 * Gives undefined for anything but a finite number, so callers need one check.
 */
const readCoordinate = (value: unknown): number | undefined => {
  const number = readNumber(value);
  return Number.isFinite(number) ? number : undefined;
};

/** Corners lie in the record itself, or in its `coordinates` as with a shape on the map. */
function getMapPoligonCoordinatesFromUnknown(polygon: object): [number, number][] {
  const corners = 'coordinates' in polygon ? polygon.coordinates : polygon;
  // Takes lists and records alike. A corner without two readable coordinates is dropped and its
  // neighbours are joined: four corners with one unreadable are tested as a triangle.
  return Object.values(corners ?? {}).flatMap((corner) => {
    const latitude = readCoordinate(corner?.latitude);
    const longitude = readCoordinate(corner?.longitude);
    return latitude === undefined || longitude === undefined ? [] : [[latitude, longitude]];
  });
}

/** The answer is the step's output too. */
export const isCoordinateInsidePoligon: FunctionType<
  'latitude' | 'longitude' | 'polygon',
  'onInside' | 'onOutOf' | 'onError'
> = async ({ entryVars, report }) => {
  const latitude = readCoordinate(entryVars.latitude);
  const longitude = readCoordinate(entryVars.longitude);
  if (latitude === undefined || longitude === undefined) {
    await report('onError', 'Invalid search coordinates');
    return false;
  }
  if (!valueIsRecord(entryVars.polygon)) {
    await report('onError', 'Invalid polygon');
    return false;
  }
  const corners = getMapPoligonCoordinatesFromUnknown(entryVars.polygon);
  // Point and corners must both put latitude first. Without corners the answer is false, so
  // `onOutOf` follows.
  const isInside = isPointInsidePolygon([latitude, longitude], corners);
  await report(isInside ? 'onInside' : 'onOutOf');
  return isInside;
};
