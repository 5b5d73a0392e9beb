import { textOf, valueIsNullOrUndef, valueIsNumber } from '../../core/values';

type Entry = [key: string, value: unknown];

/** The entries of a list or record in the order in which they are shown. Empty ones are left out. */
export function orderListItems(
  collection: object | null | undefined,
  getOrderValue: (key: string, value: unknown) => unknown,
): Entry[] {
  return Object.entries(collection ?? {})
    .filter(([, value]) => !valueIsNullOrUndef(value))
    .map(([key, value]) => {
      const order = getOrderValue(key, value);
      return { entry: [key, value] as Entry, order, text: textOf(order).toUpperCase() };
    })
    .sort((a, b) =>
      valueIsNumber(a.order) && valueIsNumber(b.order) ? a.order - b.order : compareTexts(a.text, b.text),
    )
    .map(({ entry }) => entry);
}

/** By character codes: the order must not depend on the phone's language. */
const compareTexts = (a: string, b: string): number => (a === b ? 0 : a < b ? -1 : 1);
