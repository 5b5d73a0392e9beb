/*
 * Puts a pulsing shape in place of the children while loading lasts. The children aren't mounted
 * during that time, and without a `layout` nothing is drawn at all.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, StyleSheet, type ViewStyle } from 'react-native';
import { useNativeDriver } from '../animationDriver';

interface ControlSkeletonContentProps {
  isLoading: boolean;
  /** The shape that stands in for the content. */
  layout?: ViewStyle;
  children?: ReactNode;
}

export function ControlSkeletonContent({ isLoading, layout, children }: ControlSkeletonContentProps) {
  return isLoading ? layout && <PulsingShape layout={layout} /> : children;
}

function PulsingShape({ layout }: { layout: ViewStyle }) {
  const opacity = useRef(new Animated.Value(1)).current;
  useEffect(() => {
    // Lists wait for the end of an interaction before they draw further rows.
    const to = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 700, useNativeDriver, isInteraction: false });
    // One beat takes 1400 ms, 700 down to 0.45 and 700 back. It ends at 1, where the next one
    // starts, so the loop has no visible jump.
    const pulse = Animated.loop(Animated.sequence([to(0.45), to(1)]));
    pulse.start();
    // Without this the endless loop would outlive the shape.
    return () => pulse.stop();
  }, [opacity]);
  return <Animated.View aria-hidden style={[styles.shape, layout, { opacity }]} />;
}

const styles = StyleSheet.create({ shape: { backgroundColor: '#e4e7ec', borderRadius: 6 } });
