/*
 * The props that the native and the browser's animation player share.
 */
import type { ViewStyle } from 'react-native';
import type { AnimationData } from './useAnimation';

export interface AnimationPlayerProps {
  animation: AnimationData;
  autoPlay: boolean;
  loop: boolean;
  speed: number;
  style: ViewStyle;
}
