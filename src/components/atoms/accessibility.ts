import type { HostInstance, ViewProps } from 'react-native';

/** What every drawn element may be told for screen readers and tests. */
export type AccessibilityProps = Pick<
  ViewProps,
  | 'accessible'
  | 'accessibilityActions'
  | 'accessibilityHint'
  | 'accessibilityLabel'
  | 'accessibilityLiveRegion'
  | 'accessibilityRole'
  | 'accessibilityValue'
  | 'accessibilityViewIsModal'
  | 'aria-checked'
  | 'aria-hidden'
  | 'aria-selected'
  | 'onAccessibilityAction'
  | 'testID'
>;

/** Tells which of several buttons is chosen: on phones it is selected, in browsers pressed. */
export const tellSelected = (isSelected?: boolean) => ({
  accessibilityState: { selected: isSelected },
  'aria-pressed': isSelected,
});

/** The button that was pressed last: where a screen reader is, as far as React Native tells. */
export const lastPress: { button?: HostInstance } = {};
