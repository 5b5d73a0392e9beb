import { createContext, useContext, useMemo } from 'react';
import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { resolveFont } from './resolveFont';

/** The family of the app's font. */
export const FontFamilyContext = createContext('Arial');

/** The style to hand to the toolkit and the app's font family in the form that the platform looks for. */
export function useGlobalFontFamily(style: TextStyle = plainStyle): [TextStyle, string] {
  const family = useContext(FontFamilyContext);
  return useMemo(() => resolveFont(style, family, Platform.OS), [style, family]);
}

/**
 * React Native rounds the edges of a text one by one. Its box can come out a hair too low, and iOS then
 * leaves out the last line.
 */
export const roundingRoom: TextStyle = Platform.OS === 'ios' ? { paddingBottom: 0.01 } : {};

/** Made once for each style, since the rows of a list share theirs. */
const drawnStyles = new WeakMap<TextStyle, { family: string; drawn: TextStyle }>();

/** A text style in the app's font. A family that the style names itself wins. */
export function useTextStyle(style: TextStyle = plainStyle): TextStyle {
  const family = useContext(FontFamilyContext);
  const known = drawnStyles.get(style);
  if (known?.family === family) return known.drawn;
  const [resolvedStyle, fontFamily] = resolveFont(style, family, Platform.OS);
  // It would win over the padding of all sides.
  const hasPadding = resolvedStyle.padding !== undefined || resolvedStyle.paddingVertical !== undefined;
  const { drawn } = StyleSheet.create({
    drawn: { ...(!hasPadding && roundingRoom), fontFamily, ...resolvedStyle },
  });
  drawnStyles.set(style, { family, drawn });
  return drawn;
}

const plainStyle: TextStyle = {};
