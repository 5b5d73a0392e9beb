import { expect, test } from 'vitest';
import { callStep } from '../../../../test/engine/steps';
import { globalFormatter } from './globalFormatter';

/**
 * The HMAC stub puts the form first, then the key, then the text: "hex key text" proves that the
 * key came from the target's detail.
 */
const formatter = globalFormatter({
  md5: (text) => `md5 ${text}`,
  sha256: (text) => `sha256 ${text}`,
  hmacSha256: async (key, text, form) => `${form} ${key} ${text}`,
});

/** A Sunday afternoon, the last day of its week. */
const sunday = new Date(2021, 0, 3, 14, 30).getTime();
/**
 * Object.entries and Object.values put the whole-number key 7 before "b", although it is written
 * second. `arrayWithId` replaces the id "own" by the key "b"; `arrayWithoutId` leaves it alone.
 */
const appointments = { b: { id: 'own', Nombre: 'Ana' }, 7: { Nombre: 'Eva' } };

test.each<[data: unknown, from: string, to: string, result: unknown]>([
  [sunday, 'date x', 'date DD/MM/YY  HH:mm', '03/01/21  14:30'],
  [String(sunday), 'date x', 'date HH:mm A', '14:30 PM'],
  [sunday, 'date x', 'date dddd, LL', 'domingo, 3 de enero de 2021'],
  // The clients' app writes the same keys: weeks start on Monday, and week 01 holds 4 January.
  [sunday, 'date x', 'date wwYYYY', '532021'],
  [sunday, 'date x', 'date MMYYYY', '012021'],
  ['05/29', 'date MM/YY', 'date YY', '29'],
  ['lunes', 'date dddd', 'date e', '0'],
  ['miércoles', 'date dddd', 'date e', '2'],
  ['domingo', 'date dddd', 'date e', '6'],
  [0, 'date e', 'date dddd', 'lunes'],
  ['6', 'date e', 'date dddd', 'domingo'],

  ['1234.567', 'number', 'round', 1234.57],
  [1234567.5, 'number', 'moneyNumber', '1,234,567.50'],
  [-999, 'number', 'moneyNumber', '-999.00'],
  // What is left of 0.3 after 0.1 and 0.2.
  [0.3 - 0.1 - 0.2, 'number', 'moneyNumber', '0.00'],
  ['1,234.00', 'string .00', 'replace', '1,234'],
  ['1,234.50', 'string .00', 'replace', '1,234.50'],

  ['lunes 12', 'string', 'upperCase', 'LUNES 12'],
  ['4242 4242 ', 'string', 'noSpaces', '42424242'],
  [' Ana Luz ', 'string', 'trim', 'Ana Luz'],
  ['Ana', 'string', 'slice 0,1', 'A'],
  ['9', 'string', 'number', 9],
  ['text', 'string', 'hmacSha256Hex key', 'hex key text'],

  [{ Inicio: '9:00' }, 'object Inicio', 'get', '9:00'],
  [appointments, 'object', 'arrayWithoutId', [appointments[7], appointments.b]],
  [
    appointments,
    'object',
    'arrayWithId',
    [
      { Nombre: 'Eva', id: '7' },
      { Nombre: 'Ana', id: 'b' },
    ],
  ],

  // A name or a time that isn't there must not show, or be written, as "undefined".
  [null, 'string', 'upperCase', undefined],
  [undefined, 'date x', 'date MMYYYY', undefined],
  ['', 'date x', 'date MMYYYY', undefined],
  ['13:00', 'date x', 'date MMYYYY', undefined],
])('%j from %s to %s', async (originData, from, to, result) => {
  // The first word is the type, and all that follows one space is the detail. "string slice 0,1"
  // as a target would be wrong: the row has "slice 0,1", giving "slice" and "0,1". A lone "string"
  // gives an empty detail.
  const [, originType, originTypeDetail] = /^(\S+) ?(.*)$/.exec(from) ?? [];
  const [, targetType, targetTypeDetail] = /^(\S+) ?(.*)$/.exec(to) ?? [];
  const inputs = { originData, originType, originTypeDetail, targetType, targetTypeDetail };
  expect((await callStep(formatter, inputs)).result).toEqual(result);
});
