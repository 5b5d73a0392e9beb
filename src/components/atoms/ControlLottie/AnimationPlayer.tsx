/*
 * Hands the animation to the native Lottie view, scaled to cover its frame.
 */
import LottieView, { type AnimationObject } from 'lottie-react-native';
import type { AnimationPlayerProps } from './playerProps';

export function AnimationPlayer({ animation, ...props }: AnimationPlayerProps) {
  return <LottieView {...props} source={animation as unknown as AnimationObject} resizeMode="cover" />;
}
