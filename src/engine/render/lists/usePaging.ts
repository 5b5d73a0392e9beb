import { useMemo, useState } from 'react';
import { getValueByPathFromUnknown } from '../../core/values';
import type { ListRow } from './listRows';

/** How many rows fill the window, and a little more. A first row without a height says nothing: all are drawn. */
export function getPageSize(rows: ListRow[], windowHeight: number): number {
  const height = getValueByPathFromUnknown(rows[0]?.control.style, ['height', 'value']);
  return typeof height === 'number' && height > 0
    ? Math.max(1, Math.floor((windowHeight / height) * 1.2))
    : Number.POSITIVE_INFINITY;
}

/** The first page that has room for a row after those that are visible. */
export const getPageAfter = (visibleCount: number, pageSize: number) =>
  Math.floor(Math.max(0, visibleCount - 1) / pageSize) + 1;

/**
 * Hands out a list's rows a window full at a time. Whatever draws them calls
 * `reachEnd` when the last one comes near. That makes room for more even where
 * there are no more yet: no second call comes for rows that arrive later.
 */
export function usePaging(
  rows: ListRow[],
  windowHeight: number,
  onReachEnd?: (notice: unknown[]) => unknown,
) {
  const [page, setPage] = useState(1);
  const pageSize = getPageSize(rows, windowHeight);
  const visible = useMemo(() => rows.slice(0, page * pageSize + 1), [rows, page, pageSize]);

  const reachEnd = (...notice: unknown[]) => {
    setPage(Math.max(page, getPageAfter(visible.length, pageSize)));
    if (visible.length === rows.length) onReachEnd?.(notice);
  };
  return { visible, reachEnd };
}
