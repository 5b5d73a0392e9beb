import { readNumber } from '../../../core/values';

/** The page after (step 1) or before (step -1) the current one; at the ends only a loop goes on. */
export function getNeighbour(current: number, step: 1 | -1, count: number, isLoop: boolean): number {
  const next = current + step;
  if (next >= 0 && next < count) return next;
  return isLoop && count > 0 ? (next + count) % count : current;
}

const longestAutoPlaySeconds = 120;

/** Milliseconds between automatic page changes; nothing when the swiper stands still. */
export function getAutoPlayInterval(autoPlay: unknown): number | undefined {
  const seconds = readNumber(autoPlay) ?? 0;
  return seconds > 0 && seconds <= longestAutoPlaySeconds ? seconds * 1000 : undefined;
}
