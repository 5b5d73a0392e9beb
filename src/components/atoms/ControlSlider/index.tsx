import Slider from '@react-native-community/slider';
import { useMemo } from 'react';
import type { ViewStyle } from 'react-native';
import type { AccessibilityProps } from '../accessibility';
import { debouncedFunction } from './debouncedFunction';

interface ControlSliderProps extends AccessibilityProps {
  value?: number;
  style?: ViewStyle;
  min?: number;
  max?: number;
  step?: number;
  thumbColor?: string;
  /** The track left of the thumb, and right of it. */
  selectionColor?: string;
  blankColor?: string;
  onValueChanged?: (value: number) => void;
}

export function ControlSlider({
  min,
  max,
  thumbColor,
  selectionColor,
  blankColor,
  onValueChanged,
  ...props
}: ControlSliderProps) {
  const report = useMemo(() => onValueChanged && debouncedFunction(100, onValueChanged), [onValueChanged]);
  return (
    <Slider
      {...props}
      minimumValue={min}
      maximumValue={max}
      thumbTintColor={thumbColor}
      minimumTrackTintColor={selectionColor}
      maximumTrackTintColor={blankColor}
      onValueChange={report}
    />
  );
}
