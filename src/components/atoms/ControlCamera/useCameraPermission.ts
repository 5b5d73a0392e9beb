/*
 * Asks for the camera when first mounted and returns false until the answer is yes. A no, or a
 * question that fails, calls onRejected instead.
 */
import { useEffect, useRef, useState } from 'react';
import type { Rationale } from 'react-native';
import { askPermission } from './askPermission';

/** Asks once, when the camera is first drawn. */
export function useCameraPermission(words: Rationale, onRejected?: () => void): boolean {
  const [isGranted, setGranted] = useState(false);
  const latest = useRef({ words, onRejected });
  // Renewed at each render, so a late answer reaches the newest handler although the effect runs
  // once.
  latest.current = { words, onRejected };

  useEffect(() => {
    let isGone = false;
    const settle = (answer: boolean) => {
      if (isGone) return;
      if (answer) setGranted(true);
      else latest.current.onRejected?.();
    };
    askPermission(latest.current.words).then(settle, () => settle(false));
    return () => {
      isGone = true;
    };
  }, []);
  return isGranted;
}
