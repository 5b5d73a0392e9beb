/*
 * Animates a box by running one progress value from 0 to 1 and mapping it to a shift or an
 * opacity. The layout effect starts the run when the type or speed changes, and animate turns the
 * type into the style that follows the value. The box keeps its end position for as long as the
 * transition is given.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { Animated, Easing, type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import { useNativeDriver } from '../../../components/atoms/animationDriver';
import type { TransitionSpec } from '../../core/model';
import { transitionMilliseconds } from '../../functions/navigation/executeTransition';

interface Props {
  transition?: TransitionSpec;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Plays each transition that it is given on its box; without one the box stays still. */
export function TransitionRenderer({ transition, style, children }: Props) {
  const { width, height } = useWindowDimensions();
  // One value for the life of the box; the running animation and the style must share it.
  const progress = useRef(new Animated.Value(0)).current;
  // Taken out as plain strings, so an equal transition in a new object doesn't start the run
  // again.
  const type = transition?.type;
  const speed = transition?.speed;

  // Before the first painting, so that the box never flashes at the place it is coming to.
  useLayoutEffect(() => {
    if (!type || !speed) return;
    // The value still stands at 1 after an earlier run; without the reset the next one would have
    // nowhere to go.
    progress.setValue(0);
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: transitionMilliseconds[speed],
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    });
    animation.start();
    // Stops the old run before a new one starts, or when the box goes away.
    return () => animation.stop();
  }, [progress, type, speed]);

  return (
    <Animated.View style={[style, type && speed ? animate(type, progress, { width, height }) : undefined]}>
      {children}
    </Animated.View>
  );
}

function animate(type: string, progress: Animated.Value, window: { width: number; height: number }) {
  // In a window 400 wide, SlideRight goes from -400 through -200 at half progress to 0.
  const along = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  switch (type) {
    case 'SlideRight':
      return { transform: [{ translateX: along(-window.width, 0) }] };
    case 'SlideRightOut':
      return { transform: [{ translateX: along(0, -window.width) }] };
    case 'SlideTop':
      return { transform: [{ translateY: along(window.height, 0) }] };
    case 'SlideTopOut':
      return { transform: [{ translateY: along(0, window.height) }] };
    case 'FadeOut':
      return { opacity: along(1, 0) };
    // FadeIn ends up here, as does any type not named above.
    default:
      return { opacity: along(0, 1) };
  }
}
