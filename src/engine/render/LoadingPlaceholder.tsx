/*
 * Swaps a control's drawing for a pulsing grey block while its record asks for it; the flag must
 * be exactly `true`, so an absent one shows the control. Only the formatted style is passed on,
 * from which the block takes its size, vertical margins and corners.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { ControlRecord } from '../core/model';
import { useNativeDriver } from './animationDriver';
import type { FormattedStyle } from './style';

/** The control itself, or a grey shape of its size until the first step has written something into it. */
export const drawOrPlaceholder = (
  control: ControlRecord,
  style: FormattedStyle,
  drawn: ReactNode,
): ReactNode => (control.isDynamicLoadingEnabled === true ? <LoadingPlaceholder style={style} /> : drawn);

function LoadingPlaceholder({ style }: { style: FormattedStyle }) {
  const opacity = useRef(new Animated.Value(1)).current;
  // The animated value lives in a ref, so the loop starts once per mount and later renders don't
  // restart it. Without the cleanup it would run on after the block has gone.
  useEffect(() => {
    const to = (toValue: number) => Animated.timing(opacity, { toValue, duration: 700, useNativeDriver });
    const pulse = Animated.loop(Animated.sequence([to(0.45), to(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);

  // A style without sizes gives a bar 20 high over the full width. The top left radius serves for
  // all four corners.
  const { width = '100%', height = 20, marginTop, marginBottom, borderTopLeftRadius = 6 } = style;
  const shape = { width, height, marginTop, marginBottom, borderRadius: borderTopLeftRadius, opacity };
  return <Animated.View aria-hidden style={[styles.shape, shape]} />;
}

const styles = StyleSheet.create({ shape: { backgroundColor: '#e4e7ec' } });
