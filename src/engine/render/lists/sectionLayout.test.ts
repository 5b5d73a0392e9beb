/*
 * Checks the offset and length found for headers and rows by an index that runs through both
 * sections.
 */
import { expect, test } from 'vitest';
import type { ListSection } from './listRows';
import { getSectionItemLayout } from './sectionLayout';

const row = (key: string) => ({ key, control: { id: key, tag: 'View' } });
const sections: ListSection[] = [
  { title: 'Puebla', data: [row('ana'), row('eva')] },
  { title: 'León', data: [row('luis')] },
];

// Puebla takes the indexes 0 to 3, the last being its empty footer, so León's header is 4 and
// begins at 30 + 70 + 0.5 + 70 = 170.5.
test.each([
  { entry: 'first header', index: 0, offset: 0, length: 30 },
  { entry: 'first row', index: 1, offset: 30, length: 70.5 },
  { entry: 'last row of the first section', index: 2, offset: 100.5, length: 70 },
  { entry: 'second header', index: 4, offset: 170.5, length: 30 },
  { entry: 'row of the second section', index: 5, offset: 200.5, length: 70 },
])('a tab press finds the $entry', ({ index, offset, length }) => {
  expect(getSectionItemLayout(sections, { header: 30, item: 70 }, index)).toEqual({ index, offset, length });
});
