/*
 * Works out drags and pull-to-refresh from raw touch events. Where the finger came down is kept in
 * a ref, so that no touch causes a render, and later events are measured against it.
 */
import { useRef } from 'react';
import type { GestureResponderEvent, ScrollViewProps } from 'react-native';
import type { ScrollDirection, ScrollGestures } from './scrollGestures';

/** A finger that has moved less than this has only pressed. */
const dragDistance = 10;
const pullDistance = 80;

/** Browsers scroll by themselves and report no gesture, so it is read from the touches. */
export function useScrollGestures(
  { onScrollBeginDrag, onScrollEndDrag, onRefresh }: ScrollGestures,
  { isSideways }: ScrollDirection = {},
): ScrollViewProps {
  const touch = useRef({ x: 0, y: 0, beganAtTop: false, isDrag: false });

  const endDrag = () => {
    if (touch.current.isDrag) onScrollEndDrag?.();
    touch.current.isDrag = false;
  };
  return {
    onTouchStart: (event) => {
      const { scrollTop } = event.currentTarget as unknown as HTMLElement;
      // Whether the view is at its top is noted here, before the finger can scroll it.
      touch.current = { ...placeOf(event), beganAtTop: scrollTop <= 0, isDrag: false };
    },
    onTouchMove: (event) => {
      const { x, y } = placeOf(event);
      const [across, down] = [Math.abs(x - touch.current.x), Math.abs(y - touch.current.y)];
      if (touch.current.isDrag || Math.hypot(across, down) < dragDistance) return;
      // Not final: the touch can still become a drag once it has gone further across than down.
      if (isSideways && down > across) return;
      touch.current.isDrag = true;
      onScrollBeginDrag?.();
    },
    onTouchEnd: (event) => {
      endDrag();
      // Comes after the end of the drag; a pull of 81 pixels refreshes, one of 80 does not.
      if (touch.current.beganAtTop && placeOf(event).y - touch.current.y > pullDistance) onRefresh?.();
    },
    onTouchCancel: endDrag,
  };
}

function placeOf({ nativeEvent }: GestureResponderEvent) {
  // A lifted finger is no longer among `touches`, only among the changed ones.
  const [{ pageX, pageY }] = nativeEvent.changedTouches;
  return { x: pageX, y: pageY };
}
