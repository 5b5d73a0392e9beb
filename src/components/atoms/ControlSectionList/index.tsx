import { useEffect, useRef } from 'react';
import { SectionList, type SectionListProps, type SectionListScrollParams } from 'react-native';

type ControlSectionListProps<Item, Section> = Pick<
  SectionListProps<Item, Section>,
  | 'sections'
  | 'renderItem'
  | 'renderSectionHeader'
  | 'keyExtractor'
  | 'getItemLayout'
  | 'ItemSeparatorComponent'
  | 'horizontal'
  | 'stickySectionHeadersEnabled'
  | 'onScroll'
  | 'style'
> & {
  /** Each new record scrolls once. */
  scrollToLocation?: SectionListScrollParams;
};

export function ControlSectionList<Item, Section>({
  scrollToLocation,
  ...props
}: ControlSectionListProps<Item, Section>) {
  const list = useRef<SectionList<Item, Section>>(null);
  useEffect(() => {
    if (scrollToLocation) list.current?.scrollToLocation(scrollToLocation);
  }, [scrollToLocation]);
  // Rows that aren't drawn yet have no place to scroll to; the list then stays where it is.
  return (
    <SectionList
      {...props}
      ref={list}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      onScrollToIndexFailed={stay}
    />
  );
}

const stay = () => {};
