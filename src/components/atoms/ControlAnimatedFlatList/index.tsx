import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

interface ControlAnimatedFlatListProps {
  /** The pages, each as wide as the list. */
  data: { id: string; page: ReactNode }[];
  /** The page to show. The list moves there whenever this changes. */
  index: number;
  /** The page on which the user's own scrolling came to rest, once for each gesture. */
  onPageSelected: (index: number) => void;
  style?: ViewStyle;
}

/**
 * Browsers don't report the end of a swipe, so the list counts as settled once it
 * has stood still this long. A slow device may pause longer while the list moves by itself.
 */
const settledAfter = { swipe: 100, ownMove: 700 };

export function ControlAnimatedFlatList({
  data,
  index,
  onPageSelected,
  style,
}: ControlAnimatedFlatListProps) {
  const list = useRef<FlatList>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const shown = useRef(index);
  const isDragged = useRef(false);
  const movesByItself = useRef(false);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(settling.current), []);

  useEffect(() => {
    if (index === shown.current || !size.width) return;
    shown.current = index;
    movesByItself.current = true;
    list.current?.scrollToOffset({ offset: index * size.width, animated: true });
  }, [index, size.width]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width !== size.width || layout.height !== size.height) setSize(layout);
  };

  const settle = (offset: number) => {
    clearTimeout(settling.current);
    settling.current = setTimeout(
      () => {
        movesByItself.current = false;
        const position = Math.round(offset / size.width);
        if (isDragged.current || position === shown.current) return;
        shown.current = position;
        onPageSelected(position);
      },
      movesByItself.current ? settledAfter.ownMove : settledAfter.swipe,
    );
  };
  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    settle(nativeEvent.contentOffset.x);

  return (
    <View style={[styles.frame, style]} onLayout={measure}>
      {size.width > 0 && (
        <FlatList
          ref={list}
          // A list of another width starts anew on the same page: offsets of the old width lead nowhere.
          key={size.width}
          data={data}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <View style={{ width: size.width, height: size.height }}>{item.page}</View>
          )}
          getItemLayout={(_, position) => ({
            length: size.width,
            offset: position * size.width,
            index: position,
          })}
          initialScrollIndex={Math.min(index, Math.max(0, data.length - 1))}
          horizontal
          pagingEnabled
          bounces={false}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={followScroll}
          onScrollBeginDrag={() => {
            isDragged.current = true;
          }}
          onScrollEndDrag={(event) => {
            isDragged.current = false;
            followScroll(event);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
