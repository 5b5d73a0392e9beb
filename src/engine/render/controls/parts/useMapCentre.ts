import { useEffect, useMemo } from 'react';
import type { Coordinate } from '../../../../components/atoms/ControlMapView/props';
import type { ControlRecord } from '../../../core/model';
import { valueIsRecord } from '../../../core/values';
import { getCoordinate } from './mapFields';
import { useUpdateControl } from './useUpdateControl';

/** Keeps a map and the `region` of its record together. A marker that is alone on the map draws it there. */
export function useMapCentre(control: ControlRecord, onlyMarker?: Coordinate) {
  const updateControl = useUpdateControl(control);
  const region = valueIsRecord(control.region) ? control.region : {};
  const centre = getCoordinate(region);
  const writeCentre = ({ latitude, longitude }: Coordinate, isFromCallback: boolean) =>
    updateControl({ region: { ...region, latitude, longitude, isFromCallback } });

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a marker that has moved counts
  useEffect(() => {
    if (onlyMarker) writeCentre(onlyMarker, false);
  }, [onlyMarker?.latitude, onlyMarker?.longitude]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: every step that changes the map resets the flag, only another centre moves it
  const destination = useMemo(
    () => (region.isFromCallback === false ? centre : undefined),
    [centre?.latitude, centre?.longitude],
  );

  return { centre, destination, noteMove: (to: Coordinate) => writeCentre(to, true) };
}
