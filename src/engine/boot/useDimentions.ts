import { useMemo } from 'react';
import { StatusBar, useWindowDimensions } from 'react-native';
import type { RenderContextValue } from '../render/contexts';
import { useScreenDimentions } from '../render/page/useScreenDimentions';

/** The sizes that pages are laid out with. The record stays the same until one of them changes. */
export function useDimentions(): RenderContextValue['dimentions'] {
  const { width, height } = useWindowDimensions();
  const screen = useScreenDimentions();
  return useMemo(
    () => ({ window: { width, height }, screen, statusBarHeight: StatusBar.currentHeight ?? 0 }),
    [width, height, screen],
  );
}
