/*
 * Lets the three known bar styles through and turns anything else, undefined included, into
 * 'default'.
 */
import type { StatusBarStyle } from 'react-native';

const valueIsStatusBarStyle = (value: unknown): value is StatusBarStyle =>
  value === 'default' || value === 'light-content' || value === 'dark-content';

export const getStatusBarStyle = (value: unknown): StatusBarStyle =>
  valueIsStatusBarStyle(value) ? value : 'default';
