import { RefreshControl, type ScrollViewProps } from 'react-native';
import type { ScrollDirection, ScrollGestures } from './scrollGestures';

/** What a scrolling view needs in order to tell of the user's gestures. Browsers have a sibling of their own. */
export const useScrollGestures = (
  { onRefresh, ...dragEvents }: ScrollGestures,
  _direction?: ScrollDirection,
): ScrollViewProps => ({
  ...dragEvents,
  refreshControl: onRefresh && <RefreshControl refreshing={false} onRefresh={onRefresh} />,
});
