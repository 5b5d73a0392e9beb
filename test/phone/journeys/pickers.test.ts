/*
 * Chooses the last entry of a list, opens the list again and then chooses the first, once with a
 * short list and once with a long one.
 */
import { expect, test } from 'vitest';
import { isWithinReach } from '../screen/find';
import type { View } from '../screen/view';
import { startPhone } from '../start';

test.each([
  { list: 'short', account: 'nuevo', picker: 'Región', first: 'Ciudad de México', last: 'Mérida' },
  { list: 'long', account: 'sinhorario', picker: 'Hora de termino', first: '0:00', last: '24:00' },
])('a $list list opens at its last entry, and shows the first too', async (row) => {
  const { phone } = await startPhone({ signedInAs: `${row.account}@example.com` });
  const picker = ({ props }: View) =>
    props.accessibilityRole === 'combobox' && props.accessibilityLabel === row.picker;
  await phone.tap(picker);
  await phone.tap(row.last);

  await phone.tap(picker);
  // Finding the entry isn't enough: it must lie within reach on the screen, as a list opened at
  // its top would also contain it.
  expect(isWithinReach(phone.screen, await phone.see(row.last))).toBe(true);
  await phone.tap(row.first);
  expect((await phone.see(picker)).props.accessibilityValue.text).toBe(row.first);
});
