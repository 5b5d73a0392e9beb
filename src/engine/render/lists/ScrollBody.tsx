import { createContext, type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import type { ScrollDirections } from '../contexts';
import { type MeasureTop, useBodyStart } from './useBodyStart';

/** Tells the lists inside a scrolling body that it has moved; they then draw their next rows. */
export interface BodyScroll {
  subscribe(listener: () => void): () => void;
  /** Begins there, until the user scrolls. Gives the way to take the wish back. */
  startAt(measureTop: MeasureTop): () => void;
}

export const BodyScrollContext = createContext<BodyScroll | undefined>(undefined);

interface Props {
  scroll: ScrollDirections;
  style: ViewStyle;
  testID: string;
  onPress?: () => void;
  onScrollBeginDrag?: () => void;
  onScrollEndDrag?: () => void;
  children: ReactNode;
}

/** A box whose content scrolls. */
export function ScrollBody({ scroll, style, testID, onPress, children, ...dragEvents }: Props) {
  const listeners = useRef(new Set<() => void>()).current;
  const start = useBodyStart();
  const [body] = useState<BodyScroll>(() => ({
    subscribe(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    startAt: start.startAt,
  }));
  const tellLists = () => {
    start.noticeScroll();
    for (const listener of listeners) listener();
  };

  const [box, content] = splitStyle(style);
  const inside = onPress ? (
    <TouchableOpacity accessibilityRole="button" style={[styles.content, content]} onPress={onPress}>
      {children}
    </TouchableOpacity>
  ) : (
    children
  );
  const contentStyle = [styles.content, onPress ? undefined : content];
  const common = { testID, style: [styles.box, box], ...dragEvents };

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
  return (
    <ScrollView
      ref={start.box}
      contentContainerStyle={scroll.horizontal ? styles.content : contentStyle}
      // Otherwise the first press on a button only closes the keyboard.
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={100}
      onScroll={tellLists}
      onContentSizeChange={start.goThere}
      {...common}
    >
      <View ref={start.top} collapsable={false} />
      <BodyScrollContext value={body}>
        {scroll.horizontal ? (
          <ScrollView horizontal contentContainerStyle={contentStyle} keyboardShouldPersistTaps="handled">
            {inside}
          </ScrollView>
        ) : (
          inside
        )}
      </BodyScrollContext>
    </ScrollView>
  );
}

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

const styles = StyleSheet.create({ box: { flexGrow: 0 }, content: { flexGrow: 1 } });
