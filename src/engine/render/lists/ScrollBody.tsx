/*
 * Draws a box that scrolls down, sideways or both ways, and passes its scrolling on to the lists
 * inside. Drags, refreshes and vertical scrolling go through one body object, which lists reach by
 * context and subscribe to. A vertical box also shares its scroll view, so that a field inside can
 * be brought into sight. A box that only scrolls sideways provides neither context.
 */
import { createContext, type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import type { ScrollGestures } from '../../../components/atoms/scrollGestures';
import { useScrollGestures } from '../../../components/atoms/useScrollGestures';
import type { ControlRecord } from '../../core/model';
import { childrenOf } from '../../core/store/controlIndex';
import type { ScrollDirections } from '../contexts';
import { ScrollerContext } from './IntoSight';

export type ScrollEvents = ScrollGestures & { onScroll?: (event?: unknown) => void };

/** A list inside a scrolling body doesn't scroll by itself: it hears from the body what happens. */
export interface BodyScroll {
  /**
   * Returns the function that ends the subscription, so an effect can return it as its cleanup.
   */
  subscribe(listener: (name: keyof ScrollEvents, event?: unknown) => void): () => void;
}

export const BodyScrollContext = createContext<BodyScroll | undefined>(undefined);

interface Props {
  control: ControlRecord;
  scroll: ScrollDirections;
  style: ViewStyle;
  onPress?: () => void;
  onScrollBeginDrag?: () => void;
  onScrollEndDrag?: () => void;
  children: ReactNode;
}

/** A box whose content scrolls. */
export function ScrollBody({ control, scroll, style, onPress, children, ...own }: Props) {
  // One body for the life of the box: lists subscribe to this object, and a new one on each render
  // would make them subscribe again.
  const [body] = useState(buildBodyScroll);
  const scroller = useRef<ScrollView>(null);
  // Decided once: a scrolling view that gains or loses the gesture draws its content anew.
  const [isRefreshable] = useState(() => childrenOf(control).some(awaitsRefresh));
  // The box's own handler runs first and gets no event; the subscribed lists then get the event
  // too.
  const tellOfDrag = (name: keyof typeof own) => (event?: unknown) => {
    own[name]?.();
    body.tell(name, event);
  };
  const gestures = useScrollGestures({
    onScrollBeginDrag: tellOfDrag('onScrollBeginDrag'),
    onScrollEndDrag: tellOfDrag('onScrollEndDrag'),
    onRefresh: isRefreshable && scroll.vertical ? () => body.tell('onRefresh') : undefined,
  });

  const [box, content] = splitStyle(style);
  const inside = onPress ? (
    <TouchableOpacity accessibilityRole="button" style={[styles.content, content]} onPress={onPress}>
      {children}
    </TouchableOpacity>
  ) : (
    children
  );
  // The layout of the children goes to their direct parent: the touchable when the box can be
  // pressed, otherwise the content container.
  const contentStyle = [styles.content, onPress ? undefined : content];
  const common = { testID: control.id, style: [styles.box, box], ...gestures };

  if (!scroll.vertical) {
    return (
      <ScrollView
        horizontal
        contentContainerStyle={contentStyle}
        keyboardShouldPersistTaps="handled"
        {...common}
      >
        {inside}
      </ScrollView>
    );
  }
  // For both directions a sideways view sits inside the vertical one and takes over the content's
  // layout.
  return (
    <ScrollView
      ref={scroller}
      // An iPhone would stop short of a field while the keyboard is still on its way up.
      scrollToOverflowEnabled
      contentContainerStyle={scroll.horizontal ? styles.content : contentStyle}
      // Otherwise the first press on a button only closes the keyboard.
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={100}
      onScroll={(event) => body.tell('onScroll', event)}
      {...common}
    >
      <BodyScrollContext value={body}>
        <ScrollerContext value={scroller}>
          {scroll.horizontal ? (
            <ScrollView horizontal contentContainerStyle={contentStyle} keyboardShouldPersistTaps="handled">
              {inside}
            </ScrollView>
          ) : (
            inside
          )}
        </ScrollerContext>
      </BodyScrollContext>
    </ScrollView>
  );
}

function buildBodyScroll() {
  type Listener = Parameters<BodyScroll['subscribe']>[0];
  const listeners = new Set<Listener>();
  return {
    subscribe(listener: Listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell(...what: Parameters<Listener>) {
      for (const listener of listeners) listener(...what);
    },
  };
}

/**
 * Searches the whole tree below the control, since the list that refreshes may lie several boxes
 * deep.
 */
const awaitsRefresh = (control: ControlRecord): boolean =>
  (Array.isArray(control.events) && control.events.some((event) => event?.type === 'onRefresh')) ||
  childrenOf(control).some(awaitsRefresh);

/** What lays out the children belongs to the content, the rest to the box. */
function splitStyle({
  flexDirection,
  justifyContent,
  alignItems,
  paddingTop,
  paddingRight,
  paddingBottom,
  paddingLeft,
  ...box
}: ViewStyle): [box: ViewStyle, content: ViewStyle] {
  const paddings = { paddingTop, paddingRight, paddingBottom, paddingLeft };
  return [box, { flexDirection, justifyContent, alignItems, ...paddings }];
}

/**
 * The content fills at least the box, which gives justifyContent room to work when there is little
 * to show. The box itself doesn't grow unless the control's style, applied after this one, says
 * so.
 */
const styles = StyleSheet.create({ box: { flexGrow: 0 }, content: { flexGrow: 1 } });
