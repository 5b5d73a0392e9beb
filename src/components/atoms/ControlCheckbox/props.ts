/*
 * The props that the native and the web checkbox share.
 */
import type { AccessibilityProps } from '../accessibility';

export interface ControlCheckboxProps extends AccessibilityProps {
  isChecked?: boolean;
  onClick?: (isChecked: boolean) => void;
  checkColor?: string;
}
