import type { PickerEntry } from '../../../../components/atoms/ControlPicker/selectProps';
import { textOf, valueIsNullOrUndef, valueIsRecord } from '../../../core/values';
import { readList } from './recordFields';

/**
 * The entries of a picker or a radio group. Steps fill `items` with a list, with records straight from
 * the database, or with false when there is nothing to choose.
 */
export function getPickerEntries(items: unknown, propLabel?: unknown, propValue?: unknown): PickerEntry[] {
  const labelKey = textOf(propLabel || 'label');
  const valueKey = textOf(propValue || 'value');
  return readList(items)
    .filter(valueIsRecord)
    .filter((item) => !valueIsNullOrUndef(item[valueKey]))
    .map((item) => ({ label: textOf(item[labelKey] ?? item[valueKey]), value: item[valueKey] }));
}

/** The entry that the field shows. Steps may have turned a number into a text, or back. */
export function getChosenEntry(entries: PickerEntry[], value: unknown, defaultValue: unknown) {
  const chosen = value === undefined ? defaultValue : value;
  if (valueIsNullOrUndef(chosen) || chosen === false || chosen === '') return undefined;
  return entries.find((entry) => textOf(entry.value) === textOf(chosen));
}
