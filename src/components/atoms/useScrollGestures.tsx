import { RefreshControl, type ScrollViewProps } from 'react-native';
import type { ScrollGestures } from './scrollGestures';

/** What a scrolling view needs in order to tell of the user's gestures. Browsers have a sibling of their own. */
export const useScrollGestures = ({
  onScrollBeginDrag,
  onScrollEndDrag,
  onRefresh,
}: ScrollGestures): ScrollViewProps => ({
  onScrollBeginDrag,
  onScrollEndDrag,
  refreshControl: onRefresh && <RefreshControl refreshing={false} onRefresh={onRefresh} />,
});
