import type { ControlRecord } from '../../core/model';
import type { Processor } from '../../core/processor/processorTypes';
import {
  getValueByPathFromUnknown,
  textOf,
  valueIsNullOrUndef,
  valueIsRecord,
  valueIsString,
} from '../../core/values';

export interface ListRow {
  control: ControlRecord;
  key: string;
}

export interface ListSection {
  title: string;
  data: ListRow[];
}

const simplify = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** Capitals and accents make no difference: "garcia" finds "García". */
const isMatched = (search: string, text: string) => simplify(text).includes(simplify(search.trim()));

/** One field of the listed item that the row stands for. */
function getRowField(row: ControlRecord, field: unknown, { root }: Processor): string {
  const data = root.getControlRunContext(row.id)?.itemContext.data;
  const value = valueIsRecord(data) && valueIsString(field) ? data[field] : undefined;
  return valueIsNullOrUndef(value) ? '' : textOf(value);
}

/** The list's rows, without those that the user's search leaves out. */
export function getRows(list: ControlRecord, search: string, processor: Processor): ListRow[] {
  const rows = Array.isArray(list.controls) ? list.controls : [];
  const { filterEnabled, filterProperty } = list;
  const isFiltered = Boolean(filterEnabled && filterProperty && search);
  return rows
    .filter((row) => !isFiltered || isMatched(search, getRowField(row, filterProperty, processor)))
    .map((control) => ({ control, key: control.id }));
}

/** The rows by the category of their items, in the order in which the categories first appear. */
export function buildControlsByCategory(
  list: ControlRecord,
  search: string,
  processor: Processor,
): ListSection[] {
  const sections = new Map<string, ListRow[]>();
  for (const row of getRows(list, search, processor)) {
    const title = getRowField(row.control, list.categoryField, processor);
    sections.set(title, [...(sections.get(title) ?? []), row]);
  }
  return [...sections].map(([title, data]) => ({ title, data }));
}

/** How many rows fill the window, and a little more. A first row without a height says nothing: all are drawn. */
export function getPageSize(rows: ListRow[], windowHeight: number): number {
  const height = getValueByPathFromUnknown(rows[0]?.control.style, ['height', 'value']);
  return typeof height === 'number' && height > 0
    ? Math.floor((windowHeight / height) * 1.2)
    : Number.POSITIVE_INFINITY;
}

/** The rows down to so many below the one that the list begins with: those above it are drawn as well. */
export function getFirstRows(rows: ListRow[], count: number): ListRow[] {
  const begin = rows.findIndex(({ control }) => control.focus);
  return rows.slice(0, Math.max(begin, 0) + count + 1);
}

export const getColumnCount = (numColumns: unknown) =>
  Number.isInteger(numColumns) && (numColumns as number) > 1 ? (numColumns as number) : 1;
