import type { TextStyle } from 'react-native';
import { expect, test } from 'vitest';
import { type AppFont, resolveFont, selectFamily } from './resolveFont';

test.each<[AppFont, string]>([
  [{ fontFamily: 'Fira Sans', customFontUrl: 'https://x/y.ttf', customFontName: 'CustomFont' }, 'Fira Sans'],
  [{ fontFamily: 'CustomFont', customFontName: 'CustomFont' }, 'Arial'],
  [{ fontFamily: 'CustomFont', customFontUrl: 'https://x/y.ttf' }, 'Arial'],
  [
    { fontFamily: 'CustomFont', customFontUrl: 'https://x/y.ttf', customFontName: 'CustomFont' },
    'CustomFont',
  ],
])('%o is drawn in %s', (font, family) => {
  expect(selectFamily(font)).toBe(family);
});

test.each<[TextStyle, string, string]>([
  [{ fontWeight: '500' }, 'android', 'FiraSans-Regular'],
  [{ fontWeight: 'bold' }, 'android', 'FiraSans-Bold'],
  [{ fontStyle: 'italic' }, 'android', 'FiraSans-Italic'],
  [{ fontWeight: 'bold', fontStyle: 'italic' }, 'android', 'FiraSans-BoldItalic'],
  [{ fontWeight: 'bold' }, 'ios', 'Fira Sans'],
])('%o on %s gives the face %s and keeps the style', (style, platformOS, face) => {
  expect(resolveFont(style, 'Fira Sans', platformOS)).toEqual([style, face]);
});

test('the custom font has one face only, so Android gets no weight to look for', () => {
  const style: TextStyle = { fontWeight: 'bold', fontStyle: 'italic', color: 'red' };
  expect(resolveFont(style, 'CustomFont', 'android')).toEqual([{ color: 'red' }, 'CustomFont']);
  expect(resolveFont(style, 'CustomFont', 'ios')).toEqual([style, 'CustomFont']);
});
