/**
 * Gives the font name that a platform uses for an icon family: 'AntDesign' becomes 'anticon' on
 * 'ios' and stays 'AntDesign' on every other platform string, and a family without an entry comes
 * back unchanged.
 */
const fontNames: Record<string, { android: string; ios: string } | undefined> = {
  material: { android: 'MaterialIcons-Regular', ios: 'MaterialIcons-Regular' },
  AntDesign: { android: 'AntDesign', ios: 'anticon' },
  Foundation: { android: 'Foundation', ios: 'fontcustom' },
  MaterialCommunityIcons: { android: 'MaterialCommunityIcons', ios: 'Material Design Icons' },
  SimpleLineIcons: { android: 'SimpleLineIcons', ios: 'simple-line-icons' },
  Zocial: { android: 'Zocial', ios: 'zocial' },
};

/** The name under which the platform knows an icon font. */
export const mapfontFamilyToFontName =
  (platformOS: string) =>
  (family: string): string =>
    fontNames[family]?.[platformOS === 'ios' ? 'ios' : 'android'] ?? family;
