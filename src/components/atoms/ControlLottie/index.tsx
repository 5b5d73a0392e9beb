import type { ViewStyle } from 'react-native';
import { AnimationPlayer } from './AnimationPlayer';
import { type AnimationData, useAnimation } from './useAnimation';

interface ControlLottieProps {
  /** Plays by itself once it is there. */
  visible?: boolean;
  loop?: boolean;
  speed?: number;
  /** The address of an animation file. */
  src?: string;
  /** The animation itself, played until the one at `src` has arrived. */
  source?: AnimationData;
}

export function ControlLottie({ visible = false, loop = true, speed = 1, src, source }: ControlLottieProps) {
  const animation = useAnimation(src, source);
  if (!animation) return null;
  return <AnimationPlayer animation={animation} autoPlay={visible} loop={loop} speed={speed} style={fill} />;
}

const fill: ViewStyle = { width: '100%', height: '100%' };
