import type { ViewProps } from 'react-native';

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
