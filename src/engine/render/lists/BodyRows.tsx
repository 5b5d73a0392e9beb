import { Fragment, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { FlatListItem } from './FlatListItem';
import type { ListRow } from './listRows';
import { getRowWindow, groupSize, sumHeights } from './rowWindow';
import type { BodyScroll } from './ScrollBody';
import type { MeasureTop } from './useBodyStart';

interface Props {
  rows: ListRow[];
  body: BodyScroll;
  rowStyle: ViewStyle;
  isInColumns: boolean;
  /** The last of the rows has come near the screen. */
  onEndNear: () => void;
}

/**
 * Rows that scroll with the page around them. The toolkit's list draws only
 * what is near the screen when it scrolls by itself; here this has to be done by hand.
 */
export function BodyRows({ rows, body, rowStyle, isInColumns, onEndNear }: Props) {
  const { height: windowHeight } = useWindowDimensions();
  const start = useRef<View>(null);
  const heights = useRef<number[]>([]);
  const [drawn, setDrawn] = useState({ first: 0, last: 0 });
  const look = useRef(() => {});
  const reportedCount = useRef(0);
  const count = Math.ceil(rows.length / groupSize);

  look.current = () =>
    start.current?.measureInWindow((_x, top) => {
      const next = getRowWindow(heights.current, count, top, windowHeight);
      if (next.first !== drawn.first || next.last !== drawn.last) setDrawn(next);
      // Once for each number of rows: the page moves on while the next ones are on their way.
      if (next.last < count - 1 || rows.length === reportedCount.current) return;
      reportedCount.current = rows.length;
      onEndNear();
    });
  useEffect(() => body.subscribe(() => look.current()), [body]);

  const focused = rows.findIndex(({ control }) => control.focus);
  const focusedRow = useRef<View>(null);
  const measureFocused = useRef<MeasureTop>(() => {});
  measureFocused.current = (report) =>
    focusedRow.current
      ? focusedRow.current.measureInWindow((_x, y) => report(y))
      : // Not drawn yet: it comes as soon as the page has moved near it.
        start.current?.measureInWindow((_x, y) =>
          report(y + sumHeights(heights.current.slice(0, Math.floor(focused / groupSize)))),
        );
  useEffect(
    () => (focused < 0 ? undefined : body.startAt((report) => measureFocused.current(report))),
    [body, focused],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: looks again when there is more to draw
  useEffect(() => look.current(), [rows.length, drawn, windowHeight]);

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
          style={isInColumns && styles.columns}
          onLayout={({ nativeEvent }) => {
            heights.current[group] = nativeEvent.layout.height;
            look.current();
          }}
        >
          {rows.slice(group * groupSize, (group + 1) * groupSize).map(({ control, key }, position) => (
            <Fragment key={key}>
              {group * groupSize + position === focused && <View ref={focusedRow} collapsable={false} />}
              <FlatListItem control={control} style={rowStyle} />
            </Fragment>
          ))}
        </View>
      ))}
      <View style={{ height: sumHeights(heights.current.slice(drawn.last + 1, count)) }} />
    </>
  );
}

const styles = StyleSheet.create({ columns: { flexDirection: 'row', flexWrap: 'wrap' } });
