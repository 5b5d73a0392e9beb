/*
 * Copies chosen entries out of a style, so that a component can give them to another element than
 * the rest. An entry that the style lacks comes out as undefined, and shorthands are not split up:
 * { borderRadius: 8 } gives four undefined corners.
 */
import type { ViewStyle } from 'react-native';

/** Groups of style entries that are handed on together. */

export const pickMargins = ({ marginTop, marginRight, marginBottom, marginLeft }: ViewStyle) => ({
  marginTop,
  marginRight,
  marginBottom,
  marginLeft,
});

export const pickPaddings = ({ paddingTop, paddingRight, paddingBottom, paddingLeft }: ViewStyle) => ({
  paddingTop,
  paddingRight,
  paddingBottom,
  paddingLeft,
});

export const pickCorners = (style: ViewStyle) => ({
  borderTopLeftRadius: style.borderTopLeftRadius,
  borderTopRightRadius: style.borderTopRightRadius,
  borderBottomLeftRadius: style.borderBottomLeftRadius,
  borderBottomRightRadius: style.borderBottomRightRadius,
});

export const pickBorderWidths = (style: ViewStyle) => ({
  borderTopWidth: style.borderTopWidth,
  borderRightWidth: style.borderRightWidth,
  borderBottomWidth: style.borderBottomWidth,
  borderLeftWidth: style.borderLeftWidth,
});

/**
 * Corners and widths go by side, while colour and line style are the ones for all sides.
 */
export const pickBorders = (style: ViewStyle) => ({
  ...pickCorners(style),
  ...pickBorderWidths(style),
  borderColor: style.borderColor,
  borderStyle: style.borderStyle,
});
