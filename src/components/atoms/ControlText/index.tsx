/*
 * Draws a text whose style has first passed through `useTextStyle`, as the input fields' and
 * pickers' styles do, and accepts only a chosen part of the platform's text props.
 */
import { Text, type TextProps, type TextStyle } from 'react-native';
import type { AccessibilityProps } from '../accessibility';
import { useTextStyle } from '../useGlobalFontFamily';

type ControlTextProps = Pick<
  TextProps,
  | 'children'
  | 'adjustsFontSizeToFit'
  | 'maxFontSizeMultiplier'
  | 'numberOfLines'
  | 'ellipsizeMode'
  | 'onPress'
> &
  AccessibilityProps & { style?: TextStyle };

export function ControlText({ style, ...props }: ControlTextProps) {
  return <Text {...props} style={useTextStyle(style)} />;
}
