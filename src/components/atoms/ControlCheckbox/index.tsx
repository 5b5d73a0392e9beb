import Checkbox from 'expo-checkbox';
import type { AccessibilityProps } from '../accessibility';

interface ControlCheckboxProps extends AccessibilityProps {
  isChecked?: boolean;
  onClick?: (isChecked: boolean) => void;
  checkColor?: string;
}

export function ControlCheckbox({
  isChecked = false,
  onClick,
  checkColor,
  ...accessibility
}: ControlCheckboxProps) {
  return <Checkbox {...accessibility} value={isChecked} onValueChange={onClick} color={checkColor} />;
}
