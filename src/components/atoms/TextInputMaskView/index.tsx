import { useRef } from 'react';
import { TextInput } from 'react-native';
import type { FieldProps } from '../ControlTextInput';
import { bareField } from '../ControlTextInput/bareField';
import { useFocusCommand } from '../ControlTextInput/useFocusCommand';
import { maskText } from './maskText';

interface TextInputMaskProps extends FieldProps {
  type: 'custom';
  options: { mask: string };
  /** Asked before each change with the text before and after it; false keeps the text before. */
  checkText?: (previous: string, next: string) => boolean;
}

/** A field that takes only what its mask allows. Its style is drawn as given, without the app's font. */
export function TextInputMaskView({
  type: _type,
  options: { mask },
  checkText,
  isFocused,
  value = '',
  onChangeText,
  style,
  ...props
}: TextInputMaskProps) {
  const field = useRef<TextInput>(null);
  useFocusCommand(field, isFocused);
  const shown = maskText(mask, value);

  const changeText = (text: string) => {
    const next = maskText(mask, text);
    if (!checkText || checkText(shown, next)) onChangeText?.(next);
  };

  return (
    <TextInput {...props} ref={field} style={[bareField, style]} value={shown} onChangeText={changeText} />
  );
}
