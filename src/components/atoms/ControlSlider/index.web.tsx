import { type CSSProperties, useEffect, useState } from 'react';
import { useDebouncedReport } from './debouncedFunction';
import type { ControlSliderProps } from './props';

/** The browser's own slider, which the arrow keys move. It chooses the colour of the empty track by itself. */
export function ControlSlider({
  value = 0,
  style,
  min = 0,
  max = 1,
  step,
  selectionColor,
  onValueChanged,
  accessibilityLabel,
  testID,
}: ControlSliderProps) {
  const [shown, setShown] = useState(value);
  useEffect(() => setShown(value), [value]);
  const report = useDebouncedReport(onValueChanged);
  return (
    <input
      type="range"
      data-testid={testID}
      aria-label={accessibilityLabel}
      min={min}
      max={max}
      step={step || 'any'}
      value={shown}
      onChange={({ target }) => {
        setShown(Number(target.value));
        report?.(Number(target.value));
      }}
      style={{ margin: 0, accentColor: selectionColor, ...(style as CSSProperties) }}
    />
  );
}
