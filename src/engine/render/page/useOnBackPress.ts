import { useEffect, useRef } from 'react';
import type { ControlEventHandlers } from '../../core/model';
import type { RenderContextValue } from '../contexts';

/**
 * In a host that hands out the back button, a page's onBackPress runs before the app goes back.
 * This app's own start hands out none, so here it never runs.
 */
export function useOnBackPress(
  handlers: ControlEventHandlers,
  listenerBackHandler: RenderContextValue['functions']['listenerBackHandler'],
) {
  const latest = useRef(handlers);
  latest.current = handlers;
  useEffect(() => {
    const subscription = listenerBackHandler?.('hardwareBackPress', () => {
      const { onBackPress } = latest.current;
      onBackPress?.();
      return !onBackPress;
    });
    return () => subscription?.remove();
  }, [listenerBackHandler]);
}
