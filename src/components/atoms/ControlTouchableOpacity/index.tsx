import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import type { AccessibilityProps } from '../accessibility';

type ControlTouchableOpacityProps = Pick<
  TouchableOpacityProps,
  'style' | 'onPress' | 'onLongPress' | 'children' | 'disabled'
> &
  AccessibilityProps;

/** A button to the eye is a button to a screen reader and to the keyboard. */
export function ControlTouchableOpacity(props: ControlTouchableOpacityProps) {
  return <TouchableOpacity accessibilityRole="button" {...props} />;
}
