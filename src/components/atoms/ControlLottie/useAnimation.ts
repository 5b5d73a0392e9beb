import { useEffect, useState } from 'react';
import loaderAnimation from '../../../assets/animations/loader.json';

/** A vector animation as its file holds it. */
export type AnimationData = Record<string, unknown>;

/**
 * What to play: the animation at the address once it has arrived, until then
 * the one given as data. Without either it is the app's own. A file that can't
 * be had changes nothing.
 */
export function useAnimation(src?: string, source?: AnimationData): AnimationData | undefined {
  const [loaded, setLoaded] = useState<AnimationData>();
  useEffect(() => {
    if (!src) return;
    let isGone = false;
    loadAnimation(src).then(
      (animation) => !isGone && setLoaded(animation),
      () => {},
    );
    return () => {
      isGone = true;
    };
  }, [src]);
  return src ? (loaded ?? source) : (source ?? loaderAnimation);
}

async function loadAnimation(src: string): Promise<AnimationData> {
  const response = await fetch(src);
  const animation: unknown = await response.json();
  if (!response.ok || !isAnimation(animation)) throw new Error('This is no animation');
  return animation;
}

const isAnimation = (value: unknown): value is AnimationData =>
  typeof value === 'object' && value !== null && 'layers' in value;
