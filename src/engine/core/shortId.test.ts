/*
 * Decodes 2000 ids from base 58 to hexadecimal and checks their version digit, variant digit and
 * uniqueness.
 */
import { expect, test } from 'vitest';
import { makeShortId } from './shortId';

const alphabet = '123456789abcdefghijkmnopqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ';
const uuidOf = (id: string) =>
  [...id].reduce((number, digit) => number * 58n + BigInt(alphabet.indexOf(digit)), 0n).toString(16);

test('a short id is a random UUID of version 4, and none comes twice', () => {
  // A number drops leading zeros, so padding restores the positions that the pattern counts.
  const uuids = Array.from({ length: 2000 }, () => uuidOf(makeShortId()).padStart(32, '0'));
  expect(uuids.filter((uuid) => !/^.{12}4.{3}[89ab].{15}$/.test(uuid))).toEqual([]);
  expect(new Set(uuids).size).toBe(uuids.length);
});
