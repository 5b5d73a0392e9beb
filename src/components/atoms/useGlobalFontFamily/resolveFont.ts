import type { TextStyle } from 'react-native';

/** The family that selects the font which the definition names by address. */
export const CUSTOM_FONT_NAME = 'CustomFont';
/** The family whose faces `fonts.ts` loads. */
const bundledFamily = 'Fira Sans';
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
 * its own name, such as "FiraSans-Bold", and takes the system's font when it is
 * asked for a weight or a style as well. The other platforms choose by those.
 */
export function resolveFont(style: TextStyle, family: string, platformOS: string): [TextStyle, string] {
  if (platformOS !== 'android') return [style, family];
  const { fontStyle, fontWeight, ...plain } = style;
  if (family === CUSTOM_FONT_NAME) return [plain, family];
  const bold = fontWeight === 'bold' ? 'Bold' : '';
  const italic = fontStyle === 'italic' ? 'Italic' : '';
  const face = `${family.replaceAll(' ', '')}-${bold + italic || 'Regular'}`;
  // Any other family is drawn in the system's font, which needs both to be bold or italic.
  return [family === bundledFamily && !style.fontFamily ? plain : style, face];
}
