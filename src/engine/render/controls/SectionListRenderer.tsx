/*
 * Shows rows grouped under category headers, with an optional search field and a strip of tabs
 * above them. The sections are built from the record and the search text, and the tabs, the
 * headers and the scroll target all derive from them, so they stay in step. A pressed tab doesn't
 * scroll the list itself: it writes scrollToCategory to the record, and the next render turns that
 * name into a section index. Heights measured from drawn rows and headers feed the layout
 * calculation.
 */
import { useContext, useMemo, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, type TextStyle, View } from 'react-native';
import { RenderContext } from '../contexts';
import { useEvents } from '../events';
import { FlatListItem } from '../lists/FlatListItem';
import { getListBoxStyle } from '../lists/listBoxStyle';
import { buildControlsByCategory } from '../lists/listRows';
import { SearchInput } from '../lists/SearchInput';
import { getSectionItemLayout } from '../lists/sectionLayout';
import { useFlatListItemWrapperStyle } from '../lists/useFlatListItemWrapperStyle';
import type { RendererProps } from '../RendererProps';
import { useUpdateControl } from './parts/useUpdateControl';

/** Tag "sectionList": rows by category, with a tab for each category. */
export function SectionListRenderer({ control, parent, style }: RendererProps) {
  const { Render, functions } = useContext(RenderContext);
  const { onScroll } = useEvents(control);
  const updateControl = useUpdateControl(control);
  const [search, setSearch] = useState('');
  // One height stands for all headers and one for all rows. Both are 0 until the first layout
  // event arrives, and the latest differing measurement replaces the earlier one.
  const [heights, setHeights] = useState({ header: 0, item: 0 });
  const { scrollToCategory } = control;

  const { processor } = functions;
  const sections = useMemo(
    () => buildControlsByCategory(control, search, processor),
    [control, search, processor],
  );
  const categories = sections.map(({ title }) => title);
  // With the categories A, B and C, a scrollToCategory of B gives 1. A name that is not among the
  // current sections, or a value that is not text, gives -1 and so no scroll target.
  const target = typeof scrollToCategory === 'string' ? categories.indexOf(scrollToCategory) : -1;
  // The object is renewed only when the index changes. A render caused by a measurement or by
  // typing would otherwise hand the list a new target each time.
  const scrollToLocation = useMemo(
    () => (target < 0 ? undefined : { animated: true, itemIndex: 0, sectionIndex: target }),
    [target],
  );

  // Made once, so each row and header gets the same handler on every render.
  const [measureHeader, measureItem] = useMemo(() => {
    const measure = (kind: 'header' | 'item') => (event: LayoutChangeEvent) => {
      const { height } = event.nativeEvent.layout;
      // Many rows report the same height. Returning the known object unchanged lets React skip the
      // update, where a fresh copy would draw the list again for each report.
      setHeights((known) => (known[kind] === height ? known : { ...known, [kind]: height }));
    };
    return [measure('header'), measure('item')];
  }, []);

  const rowStyle = useFlatListItemWrapperStyle(control);
  const ground = { backgroundColor: style.sectionListTabBackground, justifyContent: 'center' } as const;
  // The style's colour and size replace the usual ones only when filled; a size of 0 counts as
  // absent.
  const getTextStyle = (usual: TextStyle, fontSize?: number) => ({
    ...usual,
    color: style.sectionListColor || usual.color,
    fontSize: fontSize || usual.fontSize,
  });

  return (
    <Render.View style={getListBoxStyle(style, parent)} testID={control.id}>
      {Boolean(control.filterEnabled) && (
        <SearchInput list={control} value={search} onChangeText={setSearch} />
      )}
      {!control.noCategoriesTab && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.tabs}
          role="tablist"
        >
          {categories.map((category) => (
            <Render.TouchableOpacity
              key={category}
              style={[styles.tabContainer, ground, { height: style.sectionListHeightTB }]}
              accessibilityRole="tab"
              accessibilityLabel={category}
              aria-selected={category === scrollToCategory}
              onPress={() => updateControl({ scrollToCategory: category })}
            >
              <Render.Text style={getTextStyle(styles.tabText, style.sectionListFontSizeTB)}>
                {category}
              </Render.Text>
            </Render.TouchableOpacity>
          ))}
        </ScrollView>
      )}
      <Render.SectionList
        sections={sections}
        keyExtractor={({ key }) => key}
        stickySectionHeadersEnabled={false}
        horizontal={Boolean(control.isHorizontal)}
        onScroll={onScroll}
        scrollToLocation={scrollToLocation}
        ItemSeparatorComponent={ItemSeparatorComponent}
        getItemLayout={(_, index) => getSectionItemLayout(sections, heights, index)}
        renderItem={({ item }) => (
          <FlatListItem control={item.control} style={rowStyle} onLayout={measureItem} />
        )}
        renderSectionHeader={({ section }) => (
          <Render.View style={[ground, { height: style.sectionListHeightS }]} onLayout={measureHeader}>
            <Render.Text
              accessibilityRole="header"
              style={getTextStyle(styles.sectionHeaderText, style.sectionListFontSizeS)}
            >
              {section.title}
            </Render.Text>
          </Render.View>
        )}
      />
    </Render.View>
  );
}

/**
 * Kept outside the component so that its identity is stable. A function made during render would
 * be a new component type each time, and React would mount every separator anew.
 */
const ItemSeparatorComponent = () => <View style={styles.separator} />;

/**
 * A ScrollView grows and shrinks by default. The zeros in tabs keep the strip at the height of its
 * content, leaving the rest to the list.
 */
const styles = StyleSheet.create({
  tabs: { flexGrow: 0, flexShrink: 0 },
  tabContainer: {
    marginLeft: 2.5,
    marginRight: 2.5,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    paddingLeft: 5,
    paddingRight: 5,
  },
  tabText: { color: '#9e9e9e', fontSize: 18, fontWeight: '500' },
  sectionHeaderText: { color: '#010101', fontSize: 23, fontWeight: 'bold', paddingHorizontal: 5 },
  separator: { height: 0.5, backgroundColor: '#e4e7ec' },
});
