import { useEffect, useRef } from 'react';
import { type ControlMapViewProps, getSpans, type Region } from './props';

/**
 * Flies the map to each new `animateToRegion`. A new `zoom` changes only the span,
 * around the centre that this gives back: whoever moves the map otherwise notes it there.
 */
export function useFlights(
  { region, zoom, aspectRatioRef, animateToRegion }: ControlMapViewProps,
  isReady: boolean,
  fly: (to: Region) => void,
) {
  const centre = useRef(region);
  useEffect(() => {
    if (animateToRegion) centre.current = animateToRegion;
  }, [animateToRegion]);

  const lastZoom = useRef(zoom);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new place or span is a reason to fly
  useEffect(() => {
    if (!isReady || (!animateToRegion && zoom === lastZoom.current)) return;
    lastZoom.current = zoom;
    const { latitude, longitude } = centre.current;
    fly({ latitude, longitude, ...getSpans(zoom, aspectRatioRef.current) });
  }, [isReady, animateToRegion, zoom]);
  return centre;
}
