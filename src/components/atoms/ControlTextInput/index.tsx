/*
 * Draws a text field with the app's text style and without the browser's outline, and lets a
 * parent move the focus to it through `isFocused`.
 */
import { useRef } from 'react';
import { TextInput, type TextInputProps, type TextStyle } from 'react-native';
import type { AccessibilityProps } from '../accessibility';
import { useTextStyle } from '../useGlobalFontFamily';
import { bareField } from './bareField';
import { useFocusCommand } from './useFocusCommand';

export type FieldProps = Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'blurOnSubmit'
  | 'editable'
  | 'keyboardType'
  | 'maxLength'
  | 'multiline'
  | 'onBlur'
  | 'onChangeText'
  | 'onFocus'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'returnKeyType'
  | 'secureTextEntry'
  | 'value'
> &
  AccessibilityProps & { isFocused?: boolean; style?: TextStyle };

/**
 * `isFocused` is taken out here because it is a command to the field and not a prop of
 * `TextInput`. When it turns false, the field isn't blurred. The caller's style comes after
 * `bareField` and can therefore override it.
 */
export function ControlTextInput({ isFocused, style, ...props }: FieldProps) {
  const field = useRef<TextInput>(null);
  useFocusCommand(field, isFocused);
  return (
    <TextInput
      {...props}
      ref={field}
      // The number keys of an iPhone have no return key. A button above them closes the keyboard.
      inputAccessoryViewButtonLabel="Listo"
      style={[bareField, useTextStyle(style)]}
    />
  );
}
