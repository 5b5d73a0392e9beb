/*
 * Copies fixed groups of keys out of a formatted style. A result holds each key of its group,
 * undefined where the style has none, so spreading it over another style also clears values set
 * there before.
 */
import type { FormattedStyle } from './style';

/** Groups of style entries that many renderers hand to their boxes. */

export const pickMargins = ({ marginTop, marginRight, marginBottom, marginLeft }: FormattedStyle) => ({
  marginTop,
  marginRight,
  marginBottom,
  marginLeft,
});

export const pickPaddings = ({ paddingTop, paddingRight, paddingBottom, paddingLeft }: FormattedStyle) => ({
  paddingTop,
  paddingRight,
  paddingBottom,
  paddingLeft,
});

type Corner = 'TopLeft' | 'TopRight' | 'BottomLeft' | 'BottomRight';

/**
 * Asks only for the four radius keys, so an object that is no complete style will do as well.
 */
export const pickCorners = ({
  borderTopLeftRadius,
  borderTopRightRadius,
  borderBottomLeftRadius,
  borderBottomRightRadius,
}: Pick<FormattedStyle, `border${Corner}Radius`>) => ({
  borderTopLeftRadius,
  borderTopRightRadius,
  borderBottomLeftRadius,
  borderBottomRightRadius,
});

export const pickBorders = (style: FormattedStyle) => ({
  ...pickCorners(style),
  borderTopWidth: style.borderTopWidth,
  borderRightWidth: style.borderRightWidth,
  borderBottomWidth: style.borderBottomWidth,
  borderLeftWidth: style.borderLeftWidth,
  borderColor: style.borderColor,
  borderStyle: style.borderStyle,
});
