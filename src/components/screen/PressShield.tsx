import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Longer than the second press of a double one takes, shorter than it takes to read a button. */
const shieldMilliseconds = 300;

/**
 * Lies over a page or dialog that has just come on top: the second of two quick presses
 * was meant for what was there before, and would press or close whatever now stands there.
 */
export function PressShield({ onGone }: { onGone?: () => void }) {
  const [isUp, setUp] = useState(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it goes once
  useEffect(() => {
    const timer = setTimeout(() => {
      setUp(false);
      onGone?.();
    }, shieldMilliseconds);
    return () => clearTimeout(timer);
  }, []);
  // Phones leave out a view that shows nothing, unless they are told to keep it.
  return isUp && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
