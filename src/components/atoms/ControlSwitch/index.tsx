import { Switch, type SwitchProps } from 'react-native';
import type { AccessibilityProps } from '../accessibility';

type ControlSwitchProps = Pick<
  SwitchProps,
  'ios_backgroundColor' | 'trackColor' | 'thumbColor' | 'value' | 'onValueChange'
> &
  AccessibilityProps;

export function ControlSwitch(props: ControlSwitchProps) {
  // Browsers have a colour of their own for the thumb of a switch that is on.
  const inBrowsers = { activeThumbColor: props.thumbColor };
  return <Switch {...props} {...inBrowsers} />;
}
