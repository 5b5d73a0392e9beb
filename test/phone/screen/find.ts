import type { Screen } from './screen';
import type { View } from './view';

/** The whole of a text, a label, a placeholder or a test id; a pattern for one; or any condition. */
export type Query = string | RegExp | ((view: View) => boolean);

const isHidden = ({ props }: View) =>
  props.display === 'none' ||
  props.accessibilityElementsHidden ||
  props.importantForAccessibility === 'no-hide-descendants';

/** The views of the top window without the covered pages, scrolled into sight or not. */
export function shownViews(screen: Screen): View[] {
  const collect = (view: View): View[] => [
    view,
    ...view.children.filter((child) => !isHidden(child) && !child.isModal).flatMap(collect),
  ];
  return collect(screen.windows.at(-1)!);
}

export function matches(view: View, query: Query): boolean {
  if (typeof query === 'function') return query(view);
  const { accessibilityLabel, placeholder, testID } = view.props;
  return [view.text, accessibilityLabel, placeholder, testID].some(
    (words) =>
      words &&
      typeof words === 'string' &&
      (query instanceof RegExp ? query.test(words) : words.trim() === query),
  );
}

/** The view that answers a touch on this one: itself or the nearest around it. */
export const findControl = (view: View): View | undefined =>
  view.lineage.find(
    ({ isField, isSwitch, isText, props }) =>
      isField ||
      isSwitch ||
      (isText ? props.isPressable || props.accessibilityRole === 'link' : props.accessible),
  );

/** Whether a touch on its middle would reach it now. */
export function isWithinReach(screen: Screen, view: View): boolean {
  const met = screen.hit(view.centre);
  return Boolean(met?.lineage.includes(findControl(view) ?? view));
}

/** Scrolls each list around it until it is in the middle, or as near as can be. */
export function scrollIntoSight(screen: Screen, view: View): void {
  for (const scroller of view.lineage.slice(1).filter(({ isScroller }) => isScroller)) {
    const inner = view.lineage.slice(0, view.lineage.indexOf(scroller));
    const offset = (axis: 'x' | 'y', size: 'width' | 'height') =>
      inner.reduce((sum, { frame }) => sum + frame[axis], 0) + (view.frame[size] - scroller.frame[size]) / 2;
    screen.scrollTo(scroller, { x: offset('x', 'width'), y: offset('y', 'height') });
  }
}
