import type { PickerEntry } from '../../../../components/atoms/ControlPicker/selectProps';
import { textOf, valueIsRecord } from '../../../core/values';
import { readList } from './recordFields';

/**
 * The choices of a radio group. Steps fill `items` with a list, with records straight from
 * the database, or with false when there is nothing to choose.
 */
export function getChoices(items: unknown, propLabel?: unknown, propValue?: unknown): PickerEntry[] {
  const labelKey = textOf(propLabel || 'label');
  const valueKey = textOf(propValue || 'value');
  return readList(items)
    .filter(valueIsRecord)
    .map((item) => ({ label: textOf(item[labelKey] ?? item[valueKey]), value: item[valueKey] ?? null }));
}

/** Those of a picker, whose placeholder already stands for null. */
export const getPickerEntries = (...fields: Parameters<typeof getChoices>): PickerEntry[] =>
  getChoices(...fields).filter(({ value }) => value !== null);

/**
 * The entry that the field shows. Steps may have turned a number into a text, or back,
 * and a record that was read anew is another one with the same fields.
 */
export function getChosenEntry(entries: PickerEntry[], value: unknown, defaultValue?: unknown) {
  const chosen = value === undefined ? defaultValue : value;
  const contentOf = (one: unknown) => JSON.stringify(typeof one === 'object' ? one : textOf(one));
  if (chosen === undefined) return undefined;
  const content = contentOf(chosen);
  return entries.find((entry) => contentOf(entry.value) === content);
}
