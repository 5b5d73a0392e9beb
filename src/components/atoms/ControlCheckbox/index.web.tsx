import type { ControlCheckboxProps } from './props';

/** The browser's own box. The library's one has no name for a screen reader. */
export function ControlCheckbox({
  isChecked = false,
  onClick,
  checkColor,
  accessibilityLabel,
  testID,
}: ControlCheckboxProps) {
  return (
    <input
      type="checkbox"
      data-testid={testID}
      aria-label={accessibilityLabel}
      checked={isChecked}
      onChange={({ target }) => onClick?.(target.checked)}
      style={{ width: 20, height: 20, margin: 0, accentColor: checkColor }}
    />
  );
}
