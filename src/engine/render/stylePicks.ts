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

export const pickBorders = (style: FormattedStyle) => ({
  borderTopWidth: style.borderTopWidth,
  borderRightWidth: style.borderRightWidth,
  borderBottomWidth: style.borderBottomWidth,
  borderLeftWidth: style.borderLeftWidth,
  borderTopLeftRadius: style.borderTopLeftRadius,
  borderTopRightRadius: style.borderTopRightRadius,
  borderBottomLeftRadius: style.borderBottomLeftRadius,
  borderBottomRightRadius: style.borderBottomRightRadius,
  borderColor: style.borderColor,
  borderStyle: style.borderStyle,
});
