/** Rows are mounted and dropped in groups, so that scrolling seldom changes anything. */
export const groupSize = 10;

interface RowWindow {
  first: number;
  last: number;
}

/**
 * The groups near the screen: `top` is where the rows begin, seen from the
 * window's upper edge. A group that was never drawn counts as near as soon as
 * everything before it is.
 */
export function getRowWindow(
  heights: (number | undefined)[],
  count: number,
  top: number,
  windowHeight: number,
): RowWindow {
  let first = 0;
  let last = 0;
  let offset = top;
  for (let group = 0; group < count; group += 1) {
    if (offset > windowHeight * 2) break;
    const end = offset + (heights[group] ?? 0);
    if (heights[group] !== undefined && end < -windowHeight) first = group + 1;
    last = group;
    offset = end;
    // Its height has to be known before the next one has a place.
    if (heights[group] === undefined) break;
  }
  return { first: Math.min(first, last), last };
}

export const sumHeights = (heights: (number | undefined)[]) =>
  heights.reduce<number>((sum, height = 0) => sum + height, 0);
