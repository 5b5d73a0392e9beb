/*
 * Turns the record and the search text into rows, lets paging decide how many are visible, and
 * draws these in one of two ways. Inside a page that scrolls they become plain rows driven by the
 * page's scrolling; elsewhere a native list scrolls by itself. Both ways share the row style, the
 * events and the end-of-list callback, so they must be kept in step.
 */
import { useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { type FlatList, StyleSheet } from 'react-native';
import { pickPaddings } from '../../../components/atoms/stylePicks';
import { useScrollGestures } from '../../../components/atoms/useScrollGestures';
import { valueIsRecord } from '../../core/values';
import { RenderContext } from '../contexts';
import { useEvents, withoutValue } from '../events';
import { BodyRows } from '../lists/BodyRows';
import { FlatListItem } from '../lists/FlatListItem';
import { getListBoxStyle } from '../lists/listBoxStyle';
import { getColumnCount, getRows, type ListRow } from '../lists/listRows';
import { BodyScrollContext } from '../lists/ScrollBody';
import { SearchInput } from '../lists/SearchInput';
import { useFlatListItemWrapperStyle } from '../lists/useFlatListItemWrapperStyle';
import { usePaging } from '../lists/usePaging';
import type { RendererProps } from '../RendererProps';

const noPercentages = 'Horizontal list do not allow dimensions in percentages';

/** Tag "flatList": the rows that a step has made, a window full at a time. */
export function FlatListRenderer({ control, parent, style }: RendererProps) {
  const { Render, dimentions, functions } = useContext(RenderContext);
  const body = useContext(BodyScrollContext);
  const handlers = useEvents(control);
  const [search, setSearch] = useState('');

  const isHorizontal = Boolean(control.isHorizontal);
  // A native list doesn't support several columns when it is horizontal, so the record's number is
  // ignored there.
  const columns = isHorizontal ? 1 : getColumnCount(control.numColumns);
  const { processor } = functions;
  // Filtering happens here, before paging, so a search covers all rows and not just the visible
  // ones.
  const rows = useMemo(() => getRows(control, search, processor), [control, search, processor]);
  const { visible, reachEnd } = usePaging(rows, dimentions.window.height, handlers.onReachEnd);

  const { onScroll, onScrollBeginDrag, onScrollEndDrag, onRefresh } = handlers;
  const gestureEvents = { onScrollBeginDrag, onScrollEndDrag, onRefresh: withoutValue(onRefresh) };
  const gestures = useScrollGestures(gestureEvents);

  // In a conversation, what one has just written comes into view, however far one has scrolled.
  const list = useRef<FlatList>(null);
  // The newest row comes first in an inverted list, which puts it at the bottom, at offset 0. The
  // effect hangs on the row's key, so later renders with the same row don't pull the user back
  // down. When the page does the scrolling, the ref is empty and nothing happens.
  const newest = control.inverted && rows[0]?.control.focus ? rows[0].key : undefined;
  useEffect(() => {
    if (newest) list.current?.scrollToOffset({ offset: 0 });
  }, [newest]);

  const { contentContainerStyle } = control;
  const box = getListBoxStyle(style, parent);
  const rowStyle = useFlatListItemWrapperStyle(control, columns);
  // Keeps its identity until the row style changes, so a render of the list alone gives the native
  // list no new row function.
  const renderRow = useCallback(
    ({ item }: { item: ListRow }) => <FlatListItem control={item.control} style={rowStyle} />,
    [rowStyle],
  );

  const draw = () => {
    // Only the first row is checked, and an empty list passes. A percentage has no fixed width to
    // refer to along the scrolling direction, so a notice is drawn instead of the rows.
    const firstWidth = rows[0]?.control.style?.width;
    if (isHorizontal && valueIsRecord(firstWidth) && firstWidth.unit === '%') {
      return (
        <Render.View style={styles.notice}>
          <Render.Text>{noPercentages}</Render.Text>
        </Render.View>
      );
    }
    // In a scrolling page it is the page that scrolls; a list of fixed height has a scrolling of its own.
    if (body && !isHorizontal && typeof box.height !== 'number') {
      // These rows run from top to bottom, so an inverted list has to be turned round: newest,
      // older becomes older, newest. `toReversed` makes a copy and leaves `visible` as it was.
      return (
        <BodyRows
          rows={control.inverted ? visible.toReversed() : visible}
          body={body}
          rowStyle={rowStyle}
          columns={columns}
          events={{ ...gestureEvents, onScroll }}
          onEndReached={reachEnd}
        />
      );
    }
    // React Native refuses a change of `numColumns` on a mounted list. With the column count as
    // key, a change mounts a new list, which starts again at its first offset.
    return (
      <Render.FlatList
        ref={list}
        key={columns}
        contentContainerStyle={
          valueIsRecord(contentContainerStyle) ? pickPaddings(contentContainerStyle) : undefined
        }
        data={visible}
        renderItem={renderRow}
        horizontal={isHorizontal}
        inverted={Boolean(control.inverted)}
        numColumns={columns}
        onEndReachedThreshold={1}
        onEndReached={reachEnd}
        // Android would scroll only the page around the list.
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        onScroll={onScroll}
        {...gestures}
      />
    );
  };

  // The search field stands outside the list, so it neither scrolls away nor is remounted when the
  // column count changes.
  return (
    <Render.View style={box} testID={control.id}>
      {Boolean(control.filterEnabled) && (
        <SearchInput list={control} value={search} onChangeText={setSearch} />
      )}
      {draw()}
    </Render.View>
  );
}

const styles = StyleSheet.create({ notice: { backgroundColor: 'white' } });
