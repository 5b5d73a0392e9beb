import type { ViewStyle } from 'react-native';
import type { AccessibilityProps } from '../accessibility';

export interface ControlSliderProps extends AccessibilityProps {
  value?: number;
  style?: ViewStyle;
  min?: number;
  max?: number;
  step?: number;
  thumbColor?: string;
  /** The track left of the thumb, and right of it. */
  selectionColor?: string;
  blankColor?: string;
  /** Told once the thumb has rested for a moment. */
  onValueChanged?: (value: number) => void;
}
