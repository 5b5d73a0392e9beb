import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { type AccessibilityProps, tellSelected } from '../accessibility';

type ControlTouchableOpacityProps = Pick<
  TouchableOpacityProps,
  'style' | 'onPress' | 'onLongPress' | 'children' | 'disabled'
> &
  AccessibilityProps & {
    /** For the buttons of which one is chosen. */
    isSelected?: boolean;
  };

/** A button to the eye is a button to a screen reader and to the keyboard. */
export function ControlTouchableOpacity({ isSelected, ...props }: ControlTouchableOpacityProps) {
  return <TouchableOpacity accessibilityRole="button" {...tellSelected(isSelected)} {...props} />;
}
