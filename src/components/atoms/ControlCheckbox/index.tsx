import Checkbox from 'expo-checkbox';
import type { ControlCheckboxProps } from './props';

export function ControlCheckbox({
  isChecked = false,
  onClick,
  checkColor,
  ...accessibility
}: ControlCheckboxProps) {
  return (
    <Checkbox
      {...accessibility}
      value={isChecked}
      onValueChange={onClick}
      color={checkColor}
      // The box is 20 points wide, and a finger needs 44.
      hitSlop={12}
    />
  );
}
