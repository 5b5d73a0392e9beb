import type { DimensionValue, TextStyle, ViewStyle } from 'react-native';
import type { ControlRecord, FontSizeValue, StyleRecord, UnitValue } from '../../core/model';
import { getColorText } from '../../core/palette';
import { valueIsRecord } from '../../core/values';

/** A record's style with its colours, sizes and fonts as the toolkit reads them; other keys stay as stored. */
export interface FormattedStyle
  extends ViewStyle,
    Pick<TextStyle, 'fontSize' | 'fontStyle' | 'fontWeight' | 'textAlign'> {
  heightAuto?: boolean;
  background?: string;
  backgroundColor?: string;
  color?: string;
  borderColor?: string;
  shadowColor?: string;
  placeHolderColor?: string;
  statusBarColor?: string;
  badgeColor?: string;
  badgeTextColor?: string;
  arrowsColor?: string;
  textDecoration?: TextStyle['textDecorationLine'];
  whiteSpace?: string;
  shadowOffset?: { width: number; height: number };
  shadowOpacity?: number;
  sectionListTabBackground?: string;
  sectionListColor?: string;
  sectionListHeightTB?: number;
  sectionListFontSizeTB?: number;
  sectionListHeightS?: number;
  sectionListFontSizeS?: number;
}

type StyleFormatter = (control: ControlRecord) => FormattedStyle;

interface AppLook {
  /** The font size that "global" stands for. */
  fontSize?: number;
  shadeBases?: Record<string, string>;
  /** How much larger than usual the user wants texts. */
  fontScale?: number;
}

const colorKeys = [
  'background',
  'backgroundColor',
  'color',
  'borderColor',
  'placeHolderColor',
  'statusBarColor',
  'arrowsColor',
];

/** Tags that hold no text: their sizes don't follow the user's font size. */
const picturedTags = ['image', 'icon', 'map', 'webView', 'video', 'videoView', 'camera', 'switch'];

/** The letters of a text, whatever box it stands in. */
export const getLetterStyle = (style: FormattedStyle) => ({
  color: style.color,
  fontSize: style.fontSize,
  fontWeight: style.fontWeight,
  fontStyle: style.fontStyle,
  textDecorationLine: style.textDecoration,
});

/** Words on a button have little room. Any larger, and they break. */
export const buttonLetters = { maxFontSizeMultiplier: 1.3 };

export const computeComplexUnit = ({ unit, value }: UnitValue): DimensionValue =>
  unit === '%' ? `${value}%` : value;

/** Pages name the shades of light lines also for letters, and for what white letters stand on. */
function keepLettersReadable(color: unknown, key: string, tag: string): unknown {
  if (!valueIsRecord(color) || !valueIsRecord(color.value)) return color;
  const { value } = color;
  // Of all shades that can be read, this grey is the palest: an empty field must not seem filled.
  if (key === 'placeHolderColor' && (value.shade === 100 || value.shade === 200)) {
    return { ...color, value: { base: 'black', shade: 300 } };
  }
  const isForLetters = key === 'color' || (key === 'background' && tag === 'button');
  return isForLetters && value.shade === 200 ? { ...color, value: { ...value, shade: 300 } } : color;
}

export function buildStyleFormatter({
  fontSize = 14,
  shadeBases = {},
  fontScale = 1,
}: AppLook): StyleFormatter {
  const formatted = new WeakMap<StyleRecord, FormattedStyle>();
  const withExtras = new WeakMap<ControlRecord, FormattedStyle>();

  const getColor = (color: unknown) => getColorText(color, shadeBases);
  const getFontSize = (size: FontSizeValue) => (size.type === 'custom' ? size.value : fontSize);

  function formatStyle(style: StyleRecord, tag: string): FormattedStyle {
    const result: Record<string, unknown> = {};
    for (const [key, value] of Object.entries(style)) {
      if (colorKeys.includes(key)) result[key] = getColor(keepLettersReadable(value, key, tag));
      else if (valueIsRecord(value) && 'unit' in value)
        result[key] = computeComplexUnit(value as unknown as UnitValue);
      else if (key === 'fontSize' && valueIsRecord(value))
        result[key] = getFontSize(value as unknown as FontSizeValue);
      else if (valueIsRecord(value) && 'value' in value) result[key] = value.value;
      else result[key] = value;
    }
    return { ...result, ...getHigherBox(result, tag) };
  }

  /** Larger letters need higher boxes. One of fixed width, such as a round badge, keeps its shape. */
  function getHigherBox({ width, height }: FormattedStyle, tag: string): FormattedStyle {
    if (fontScale <= 1 || typeof height !== 'number') return {};
    // A button's label may take a second line.
    if (tag === 'button') return { height: undefined, minHeight: height };
    return typeof width === 'number' || picturedTags.includes(tag) ? {} : { height: height * fontScale };
  }

  /** What a record holds beside its `style`: an icon's badge, a list's tabs. */
  function getExtras({ badgeColor, badgeTextColor, listStyles }: ControlRecord): FormattedStyle | undefined {
    const tab = valueIsRecord(listStyles) && valueIsRecord(listStyles.tab) ? listStyles.tab : undefined;
    if (!badgeColor && !badgeTextColor && !tab) return undefined;
    const getSize = (size: unknown) => {
      const value = valueIsRecord(size) ? size.value : size;
      return typeof value === 'number' ? value : undefined;
    };
    return {
      badgeColor: getColor(badgeColor),
      badgeTextColor: getColor(badgeTextColor),
      ...(tab && {
        sectionListTabBackground: getColor(tab.background),
        sectionListColor: getColor(tab.color),
        sectionListHeightTB: tab.heightAutoTopBar ? undefined : getSize(tab.heightTopBar),
        sectionListFontSizeTB: getSize(tab.fontSizeTopBar),
        sectionListHeightS: tab.heightAutoSeparator ? undefined : getSize(tab.heightSeparator),
        sectionListFontSizeS: getSize(tab.fontSizeSeparator),
      }),
    };
  }

  return (control) => {
    const record = control.style ?? noStyle;
    let style = formatted.get(record);
    if (!style) {
      style = formatStyle(record, control.tag);
      formatted.set(record, style);
    }
    const extras = getExtras(control);
    if (!extras) return style;
    const complete = withExtras.get(control) ?? { ...style, ...extras };
    withExtras.set(control, complete);
    return complete;
  };
}

const noStyle: StyleRecord = {};
