import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { FlatListItem } from './FlatListItem';
import type { ListRow } from './listRows';
import { getRowWindow, groupSize, sumHeights } from './rowWindow';
import type { BodyScroll, ScrollEvents } from './ScrollBody';

interface Props {
  rows: ListRow[];
  body: BodyScroll;
  rowStyle: ViewStyle;
  columns: number;
  events: ScrollEvents;
  /** The last row has come near the screen. Told once for each number of rows, as the toolkit's list does. */
  onEndReached: () => void;
}

/**
 * Rows that scroll with the page around them. The toolkit's list draws only
 * what is near the screen when it scrolls by itself; here this has to be done by hand.
 */
export function BodyRows({ rows, body, rowStyle, columns, events, onEndReached }: Props) {
  const { height: windowHeight } = useWindowDimensions();
  const start = useRef<View>(null);
  const heights = useRef<number[]>([]);
  const [drawn, setDrawn] = useState({ first: 0, last: 0 });
  const reportedCount = useRef(0);
  // Whole lines: a row alone on the last one would leave the places beside it empty.
  const size = Math.ceil(groupSize / columns) * columns;
  const count = Math.ceil(rows.length / size);

  const look = () => {
    const lookFrom = (top: number) => {
      const next = getRowWindow(heights.current, count, top, windowHeight);
      if (next.first !== drawn.first || next.last !== drawn.last) setDrawn(next);
      if (next.last < count - 1 || rows.length === reportedCount.current) return;
      reportedCount.current = rows.length;
      onEndReached();
    };
    // A single group is drawn wherever it stands. The rows after it needn't wait until that is measured.
    if (count <= 1) lookFrom(0);
    else start.current?.measureInWindow((_x, top) => lookFrom(top));
  };
  const hear = useEffectEvent((name: keyof ScrollEvents, event?: unknown) => {
    if (name === 'onScroll') look();
    events[name]?.(event);
  });
  useEffect(() => body.subscribe(hear), [body]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: looks again when there is more to draw
  useEffect(() => look(), [rows.length, drawn, windowHeight]);

  const groups = Array.from({ length: count }, (_, group) => group).slice(drawn.first, drawn.last + 1);
  return (
    <>
      <View
        ref={start}
        collapsable={false}
        style={{ height: sumHeights(heights.current.slice(0, drawn.first)) }}
      />
      {groups.map((group) => (
        <View
          key={group}
          style={columns > 1 && styles.columns}
          onLayout={({ nativeEvent }) => {
            heights.current[group] = nativeEvent.layout.height;
            look();
          }}
        >
          {rows.slice(group * size, (group + 1) * size).map(({ control, key }) => (
            <FlatListItem key={key} control={control} style={rowStyle} />
          ))}
        </View>
      ))}
      <View style={{ height: sumHeights(heights.current.slice(drawn.last + 1, count)) }} />
    </>
  );
}

const styles = StyleSheet.create({ columns: { flexDirection: 'row', flexWrap: 'wrap' } });
