import type { TextStyle } from 'react-native';

/** The family that selects the font which the definition names by address. */
export const CUSTOM_FONT_NAME = 'CustomFont';
const fallbackFamily = 'Arial';

export interface AppFont {
  fontFamily: string;
  customFontUrl?: string;
  customFontName?: string;
}

export const selectFamily = ({ fontFamily, customFontUrl, customFontName }: AppFont): string => {
  if (fontFamily !== CUSTOM_FONT_NAME) return fontFamily;
  return customFontUrl && customFontName ? customFontName : fallbackFamily;
};

/**
 * The style and the family to draw a text with. Android finds a face only by
 * its own name, such as "FiraSans-Bold"; the other platforms choose it by
 * weight and style.
 */
export function resolveFont(style: TextStyle, family: string, platformOS: string): [TextStyle, string] {
  if (platformOS !== 'android') return [style, family];
  if (family === CUSTOM_FONT_NAME) {
    const { fontStyle: _fontStyle, fontWeight: _fontWeight, ...rest } = style;
    return [rest, family];
  }
  const bold = style.fontWeight === 'bold' ? 'Bold' : '';
  const italic = style.fontStyle === 'italic' ? 'Italic' : '';
  return [style, `${family.replaceAll(' ', '')}-${bold + italic || 'Regular'}`];
}
