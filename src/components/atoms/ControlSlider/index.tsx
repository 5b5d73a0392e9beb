/*
 * Draws the native slider under this app's own prop names and reports a value once changes have
 * paused for 100 ms. The pause is counted per `onValueChanged` function, so callers should keep
 * passing the same one.
 */
import Slider from '@react-native-community/slider';
import { useDebouncedReport } from './debouncedFunction';
import type { ControlSliderProps } from './props';

export function ControlSlider({
  min,
  max,
  thumbColor,
  selectionColor,
  blankColor,
  onValueChanged,
  ...props
}: ControlSliderProps) {
  return (
    <Slider
      {...props}
      minimumValue={min}
      maximumValue={max}
      thumbTintColor={thumbColor}
      minimumTrackTintColor={selectionColor}
      maximumTrackTintColor={blankColor}
      onValueChange={useDebouncedReport(onValueChanged)}
    />
  );
}
