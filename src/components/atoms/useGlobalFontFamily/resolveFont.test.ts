/*
 * Checks which family the app's font settings lead to, and how a text style is split into style
 * and face for Android while iOS gets it unchanged.
 */
import type { TextStyle } from 'react-native';
import { expect, test } from 'vitest';
import { type AppFont, resolveFont, selectFamily } from './resolveFont';

// The first row's address and name are not looked at, as its family is not CustomFont. The next
// two lack one of them and fall back to Arial.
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

// A weight of 500 is not "bold", so it ends at the Regular face.
test.each<[TextStyle, string]>([
  [{ fontWeight: '500' }, 'FiraSans-Regular'],
  [{ fontWeight: 'bold' }, 'FiraSans-Bold'],
  [{ fontStyle: 'italic' }, 'FiraSans-Italic'],
  [{ fontWeight: 'bold', fontStyle: 'italic' }, 'FiraSans-BoldItalic'],
])('for %o Android gets the face %s and nothing more to look for', (style, face) => {
  // The added colour shows that only weight and slant are taken out.
  expect(resolveFont({ ...style, color: 'red' }, 'Fira Sans', 'android')).toEqual([{ color: 'red' }, face]);
  expect(resolveFont(style, 'Fira Sans', 'ios')).toEqual([style, 'Fira Sans']);
});

test('a family without faces of its own stays bold on Android', () => {
  // Arial is not the bundled family, so the weight stays beside the face's name.
  expect(resolveFont({ fontWeight: 'bold' }, 'Arial', 'android')).toEqual([
    { fontWeight: 'bold' },
    'Arial-Bold',
  ]);
});

test('the custom font has one face only, so Android gets no weight to look for', () => {
  const style: TextStyle = { fontWeight: 'bold', fontStyle: 'italic', color: 'red' };
  expect(resolveFont(style, 'CustomFont', 'android')).toEqual([{ color: 'red' }, 'CustomFont']);
  expect(resolveFont(style, 'CustomFont', 'ios')).toEqual([style, 'CustomFont']);
});
