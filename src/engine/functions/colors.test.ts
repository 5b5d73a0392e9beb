/*
 * Pins which colour texts are read and which give nothing: an absent alpha becomes 1, while shade
 * 550, shades of white, a hexadecimal alpha, brackets and a capital C are refused.
 */
import { expect, test } from 'vitest';
import { getControlsColorSpecificationByString } from './colors';

test.each([
  ['palette:primary:500', { type: 'palette', value: { base: 'primary', shade: 500, alpha: 1 } }],
  ['palette:black:A700:0.5', { type: 'palette', value: { base: 'black', shade: 'A700', alpha: 0.5 } }],
  ['custom:transparent', { type: 'custom', value: 'transparent' }],
  ['palette:primary:550', undefined],
  ['palette:white:500', undefined],
  ['palette:primary:500:0x5', undefined],
  ['custom:', undefined],
  ['custom:rgb(0,0,0)', undefined],
  ['Custom:red', undefined],
])('%s', (text, color) => {
  expect(getControlsColorSpecificationByString(text)).toEqual(color);
});
