import type { ViewStyle } from 'react-native';
import { pickBorders, pickMargins, pickPaddings } from '../../../components/atoms/stylePicks';
import type { ControlRecord } from '../../core/model';
import { withAlpha } from '../../core/palette';
import type { ScrollDirections, ScrollFlag } from '../contexts';
import type { FormattedStyle } from './style';

const isWrapper = (control?: ControlRecord) => control?.tag === 'View' && control.containerType === 'wrapper';

/** Lays its boxes out side by side, whatever direction its record names: that one is for what is in the boxes. */
export const isRow = (control?: ControlRecord) => isWrapper(control) || control?.tag === 'topNavBar';

/** A wrapper declares the scrolling; each of the boxes in it scrolls. */
export function isContainerViewScroll(control?: ControlRecord, parent?: ControlRecord): ScrollFlag {
  const scroll = parent?.scroll as ScrollDirections | undefined;
  return control?.tag === 'View' && parent?.tag === 'View' && (scroll?.vertical || scroll?.horizontal)
    ? { isScroll: true, scroll }
    : { isScroll: false };
}

/** The style of a container's box: its own, with what its wrapper decides about the layout inside. */
export function getContainerStyle(style: FormattedStyle, parent?: ControlRecord): ViewStyle {
  const box: ViewStyle = {
    ...pickPaddings(style),
    ...pickMargins(style),
    ...pickBorders(style),
    flexDirection: style.flexDirection,
    justifyContent: style.justifyContent,
    alignItems: style.alignItems,
    backgroundColor: style.background,
    width: style.width,
    height: style.heightAuto ? undefined : style.height,
    minHeight: style.minHeight,
    zIndex: style.zIndex,
    boxShadow: getShadow(style),
    position: style.position,
    top: style.top,
    left: style.left,
    right: style.right,
    bottom: style.bottom,
  };

  if (parent && isWrapper(parent)) {
    const { flexDirection, alignItems, heightAuto } = (parent.style ?? {}) as FormattedStyle;
    const scroll = parent.scroll as ScrollDirections | undefined;
    if (flexDirection) box.flexDirection = flexDirection;
    if (alignItems) box.alignItems = alignItems;
    const { flexDirection: direction = 'column' } = box;
    const scrollsAlong = direction.startsWith('column') ? scroll?.vertical : scroll?.horizontal;
    if (scrollsAlong && !scroll?.keepsPlace) {
      box.justifyContent = direction.endsWith('reverse') ? 'flex-end' : 'flex-start';
    }
    if (heightAuto) box.height = undefined;
    // A shadow around nothing would show the box's outline.
    if (!style.background || style.background === 'transparent') box.boxShadow = undefined;
  }
  if (parent?.tag === 'Swiper' && parent.containerType === 'wrapper' && parent.style?.flexDirection) {
    box.flexDirection = parent.style.flexDirection as ViewStyle['flexDirection'];
  }
  return keepInsideParent(box, isRow(parent));
}

/** One shadow for all platforms; Android alone would draw another one from `elevation`. */
function getShadow({ shadowColor, shadowOffset, shadowOpacity, shadowRadius }: FormattedStyle) {
  if (!shadowColor || !shadowOpacity) return undefined;
  const { width = 0, height = 0 } = shadowOffset ?? {};
  return `${width}px ${height}px ${shadowRadius ?? 0}px ${withAlpha(shadowColor, shadowOpacity)}`;
}

/**
 * Sizes in percent don't count the margins: a full-width box with margins, or
 * boxes that add up to more than their parent, would stick out of the screen.
 */
function keepInsideParent(box: ViewStyle, isInRow: boolean): ViewStyle {
  const [along, across] = isInRow ? (['width', 'height'] as const) : (['height', 'width'] as const);
  if (typeof box[along] === 'string') box.flexShrink = 1;
  const margins = across === 'width' ? [box.marginLeft, box.marginRight] : [box.marginTop, box.marginBottom];
  if (box[across] === '100%' && margins.some(Boolean)) {
    box[across] = undefined;
    box.alignSelf = 'stretch';
  }
  return box;
}
