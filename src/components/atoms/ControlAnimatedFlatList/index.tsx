import { type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, type LayoutChangeEvent, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { useScrollGestures } from '../useScrollGestures';

interface ControlAnimatedFlatListProps {
  /** The pages, each as wide as the list. */
  data: { id: string; page: ReactNode }[];
  /** The page to show. The list moves there whenever this changes. */
  index: number;
  /** The page on which the user's own scrolling came to rest, once for each gesture. */
  onPageSelected: (index: number) => void;
  /** The user has swiped back from the first page, or on from the last. */
  onSwipeOverEnd?: (step: 1 | -1) => void;
  /** The list takes the height of its highest page. Otherwise it fills its box, and so do the pages. */
  heightAuto?: boolean;
  pageStyle?: ViewStyle;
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
  onSwipeOverEnd,
  heightAuto,
  pageStyle,
}: ControlAnimatedFlatListProps) {
  const list = useRef<FlatList>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const shown = useRef(index);
  const offset = useRef(0);
  const drag = useRef<{ hasScrolled: boolean }>(undefined);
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

  const settle = (then: () => void) => {
    clearTimeout(settling.current);
    settling.current = setTimeout(
      () => {
        movesByItself.current = false;
        if (!drag.current) then();
      },
      movesByItself.current ? settledAfter.ownMove : settledAfter.swipe,
    );
  };
  const reportPage = () => {
    const position = Math.round(offset.current / size.width);
    if (position === shown.current) return;
    shown.current = position;
    onPageSelected(position);
  };
  const reportEnd = () => {
    if (shown.current === 0) onSwipeOverEnd?.(-1);
    else if (shown.current === data.length - 1) onSwipeOverEnd?.(1);
  };

  const gestures = useScrollGestures(
    {
      onScrollBeginDrag: () => {
        drag.current = { hasScrolled: false };
      },
      onScrollEndDrag: () => {
        // A drag that the list has not followed went to where there is no page.
        settle(drag.current?.hasScrolled ? reportPage : reportEnd);
        drag.current = undefined;
      },
    },
    { isSideways: true },
  );

  return (
    <View style={[styles.frame, !heightAuto && styles.filling]} onLayout={measure}>
      {size.width > 0 && (
        <FlatList
          ref={list}
          // A list of another width starts anew on the same page: offsets of the old width lead nowhere.
          key={size.width}
          data={data}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <View style={[pageStyle, { width: size.width, height: heightAuto ? undefined : size.height }]}>
              {item.page}
            </View>
          )}
          getItemLayout={(_, position) => ({
            length: size.width,
            offset: position * size.width,
            index: position,
          })}
          initialScrollIndex={Math.min(index, Math.max(0, data.length - 1))}
          style={getBrowserSwipes(index, data.length)}
          horizontal
          pagingEnabled
          bounces={false}
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          {...gestures}
          onScroll={({ nativeEvent }) => {
            offset.current = nativeEvent.contentOffset.x;
            if (drag.current) drag.current.hasScrolled = true;
            settle(reportPage);
          }}
        />
      )}
    </View>
  );
}

/** A browser would take a swipe over the end for its own "back": it gets only the swipes that have a page to go to. */
function getBrowserSwipes(index: number, count: number) {
  const sideways = index === 0 ? 'pan-right' : index === count - 1 ? 'pan-left' : 'pan-x';
  return Platform.select({ web: { touchAction: `${sideways} pan-y` } as ViewStyle });
}

const styles = StyleSheet.create({
  frame: { width: '100%', overflow: 'hidden' },
  filling: { height: '100%' },
});
