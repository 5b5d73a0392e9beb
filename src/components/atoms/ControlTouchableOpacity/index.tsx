import { type GestureResponderEvent, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { type AccessibilityProps, lastPress, tellSelected } from '../accessibility';

type ControlTouchableOpacityProps = Pick<
  TouchableOpacityProps,
  'style' | 'onPress' | 'onLongPress' | 'children' | 'disabled'
> &
  AccessibilityProps & {
    /** For the buttons of which one is chosen. */
    isSelected?: boolean;
  };

/** A button to the eye is a button to a screen reader and to the keyboard. */
export function ControlTouchableOpacity({ isSelected, onPress, ...props }: ControlTouchableOpacityProps) {
  const press =
    onPress &&
    ((event: GestureResponderEvent) => {
      lastPress.button = event.currentTarget;
      onPress(event);
    });
  return (
    <TouchableOpacity accessibilityRole="button" {...tellSelected(isSelected)} {...props} onPress={press} />
  );
}
