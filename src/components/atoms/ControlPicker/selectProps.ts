/*
 * What `ControlPicker` hands to whichever field it shows; the field keeps no choice of its own.
 */
import type { TextStyle, ViewStyle } from 'react-native';

export interface PickerEntry {
  label: string;
  value: unknown;
}

export interface SelectProps {
  entries: PickerEntry[];
  /** The chosen entry; -1 shows the placeholder. */
  position: number;
  placeholder: string;
  accessibilityLabel: string;
  testID?: string;
  containerStyle: ViewStyle;
  textStyle: TextStyle;
  /**
   * Gets a position in `entries`, or -1 for the placeholder.
   */
  onSelect: (position: number) => void;
}
