import type { Point, View } from './view';

/**
 * Which views a phone really makes, and which lies over which. React Native leaves out a view that only lays
 * others out, and lifts the children of most others up to their parent. The conditions are those of its
 * `ViewShadowNode.cpp`.
 */

const isVisibleColor = (color: unknown) => typeof color === 'number' && color >>> 24 !== 0;

const keepsItsChildren = ({ name, props, parent, clips }: View): boolean =>
  name !== 'RCTView' ||
  clips ||
  props.collapsable === false ||
  parent?.props.collapsableChildren === false ||
  ['none', 'box-only'].includes(props.pointerEvents) ||
  (props.opacity ?? 1) !== 1 ||
  (props.zIndex != null && props.position !== 'static') ||
  (props.importantForAccessibility ?? 'auto') !== 'auto' ||
  isVisibleColor(props.shadowColor) ||
  Object.keys(props).some((name) => /^on(Touch|Pointer|.*Responder)/.test(name) && props[name]) ||
  [
    props.nativeID,
    props.accessible,
    props.accessibilityElementsHidden,
    props.accessibilityViewIsModal,
    props.removeClippedSubviews,
    props.elevation,
    props.transform?.length,
  ].some(Boolean);

/** Whether it exists on the phone, and so can be seen and can stop a touch. */
const isMade = (view: View): boolean =>
  keepsItsChildren(view) ||
  isVisibleColor(view.props.backgroundColor) ||
  Object.keys(view.props).some((name) => /^border.*Width$/.test(name) && view.props[name] != null) ||
  [view.props.testID, view.props.focusable, view.props.boxShadow?.length].some(Boolean);

/** The native views right inside this one, from the lowest to the topmost. */
export function layersOf(view: View): View[] {
  const lift = (child: View): View[] => {
    if (child.isModal || child.props.display === 'none') return [];
    if (keepsItsChildren(child)) return [child];
    return [...(isMade(child) ? [child] : []), ...child.children.flatMap(lift)];
  };
  if (!keepsItsChildren(view)) return [];
  return view.children.flatMap(lift).sort((a, b) => (a.props.zIndex ?? 0) - (b.props.zIndex ?? 0));
}

/** The view that a finger meets at this point. */
export function hitTest(view: View, point: Point): View | undefined {
  const { pointerEvents } = view.props;
  const isInside = contains(view, point);
  if (pointerEvents === 'none' || (view.clips && !isInside)) return undefined;
  for (const layer of pointerEvents === 'box-only' ? [] : layersOf(view).reverse()) {
    const met = hitTest(layer, point);
    if (met) return met;
  }
  return isInside && pointerEvents !== 'box-none' ? view : undefined;
}

function contains({ box, props: { hitSlop } }: View, { x, y }: Point): boolean {
  const slop = (edge: string): number => (typeof hitSlop === 'number' ? hitSlop : (hitSlop?.[edge] ?? 0));
  return (
    x >= box.x - slop('left') &&
    x < box.x + box.width + slop('right') &&
    y >= box.y - slop('top') &&
    y < box.y + box.height + slop('bottom')
  );
}
