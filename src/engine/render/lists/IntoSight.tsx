import { createContext, type RefObject, useContext, useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import type { ControlRecord } from '../../core/model';
import { useUpdateControl } from '../controls/parts/useUpdateControl';

/** The view of the nearest box that scrolls up and down. */
export const ScrollerContext = createContext<RefObject<ScrollView | null> | undefined>(undefined);

/** Room for the frame and the caption around a field. */
const margin = 32;

/**
 * As it appears, the view drawn just before it is scrolled into sight.
 * It shows nothing, and spares every other control a ref.
 */
export function IntoSight() {
  const scroller = useContext(ScrollerContext);
  const mark = useRef<View>(null);
  useEffect(() => {
    const box = mark.current?.previousElementSibling?.getBoundingClientRect();
    if (box && scroller?.current) scrollToBox(scroller.current, box);
  }, [scroller]);
  return <View ref={mark} style={styles.mark} />;
}

/** A step has set the control's `scrollIntoSight`. Like `focus`, that request is met once. */
export function IntoSightOnRequest({ control }: { control: ControlRecord }) {
  const updateControl = useUpdateControl(control);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each request draws this anew
  useEffect(() => {
    updateControl({ scrollIntoSight: false });
  }, []);
  return <IntoSight />;
}

/** No further than it takes. Of a box that is higher than the room, the top shows. */
function scrollToBox(scroller: ScrollView, box: { y: number; height: number }) {
  const view = scroller.getNativeScrollRef();
  const room = view?.getBoundingClientRect();
  const content = view?.lastElementChild?.getBoundingClientRect();
  if (!room || !content) return;

  const offset = room.y - content.y;
  const top = box.y - content.y;
  const free = room.height - box.height;
  const gap = Math.max(0, Math.min(margin, free / 2));
  const wanted = Math.min(Math.max(offset, top + gap - free), top - gap);
  const y = Math.max(0, Math.min(wanted, content.height - room.height));
  if (y !== offset) scroller.scrollTo({ y });
}

const styles = StyleSheet.create({ mark: { position: 'absolute' } });
