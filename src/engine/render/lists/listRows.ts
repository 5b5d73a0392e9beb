import type { ControlRecord } from '../../core/model';
import type { Processor } from '../../core/processor/processorTypes';
import { childrenOf } from '../../core/store/controlIndex';
import { textOf, valueIsNullOrUndef, valueIsRecord, valueIsString } from '../../core/values';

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
  const { filterEnabled, filterProperty } = list;
  const isFiltered = Boolean(filterEnabled && filterProperty && search);
  return childrenOf(list)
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

export const getColumnCount = (numColumns: unknown) =>
  typeof numColumns === 'number' && Number.isInteger(numColumns) && numColumns > 1 ? numColumns : 1;
