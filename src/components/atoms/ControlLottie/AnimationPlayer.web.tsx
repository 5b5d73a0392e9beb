// The light player draws everything but runs no code that an animation file may carry.
import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationPlayerProps } from './playerProps';

export function AnimationPlayer({ animation, autoPlay, loop, speed, style }: AnimationPlayerProps) {
  const frame = useRef<View>(null);
  const player = useRef<AnimationItem>(undefined);

  useEffect(() => {
    player.current = lottie.loadAnimation({
      container: frame.current as unknown as Element,
      // The player writes into the data, which may be played again.
      animationData: structuredClone(animation),
      autoplay: autoPlay,
      loop,
      rendererSettings: { preserveAspectRatio: 'xMidYMid slice' },
    });
    return () => player.current?.destroy();
  }, [animation, autoPlay, loop]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each animation has a player of its own
  useEffect(() => player.current?.setSpeed(speed), [speed, animation, autoPlay, loop]);

  return <View ref={frame} style={style} />;
}
