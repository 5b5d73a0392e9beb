import { StatusBar, type StatusBarProps } from 'react-native';

type ControlStatusBarProps = Pick<StatusBarProps, 'barStyle' | 'hidden' | 'backgroundColor'>;

/** Android draws the "default" style in white, and nobody could read the time above a light page. */
export function ControlStatusBar({ barStyle, ...props }: ControlStatusBarProps) {
  return <StatusBar {...props} barStyle={barStyle === 'light-content' ? barStyle : 'dark-content'} />;
}
