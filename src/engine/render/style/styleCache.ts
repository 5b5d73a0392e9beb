import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ControlRecord } from '../../core/model';
import type { FormattedStyle } from './style';

const noParent = {};

/**
 * Makes a style once for each record that it comes from. Pages are drawn again
 * and again, and the toolkit draws a style much faster when it knows it.
 */
export function cacheStyles<Style extends ViewStyle | TextStyle | ImageStyle>(
  make: (style: FormattedStyle, parent?: ControlRecord) => Style,
) {
  const known = new WeakMap<FormattedStyle, WeakMap<object, Style>>();
  return (style: FormattedStyle, parent?: ControlRecord): Style => {
    let byParent = known.get(style);
    if (!byParent) {
      byParent = new WeakMap();
      known.set(style, byParent);
    }
    let made = byParent.get(parent ?? noParent);
    if (!made) {
      made = StyleSheet.create({ made: make(style, parent) as ViewStyle }).made as Style;
      byParent.set(parent ?? noParent, made);
    }
    return made;
  };
}
