import type { ComponentType, Ref } from 'react';
import {
  FlatList,
  type FlatListProps,
  InteractionManager,
  KeyboardAvoidingView,
  type KeyboardAvoidingViewProps,
  Modal,
  type ModalProps,
  Platform,
  ScrollView,
  type ScrollViewProps,
  View,
  type ViewProps,
} from 'react-native';
import type { AccessibilityProps } from './accessibility';

/**
 * Elements that are drawn as the toolkit has them. The types say which inputs
 * the renderers may hand in; no further component stands in between, since a
 * page draws hundreds of them.
 */

type ControlViewProps = Pick<ViewProps, 'style' | 'onLayout' | 'children' | 'pointerEvents'> &
  AccessibilityProps;
export const ControlView: ComponentType<ControlViewProps> = View;

export const ControlKeyboardAvoidingView: ComponentType<
  Pick<KeyboardAvoidingViewProps, 'behavior' | 'enabled' | 'keyboardVerticalOffset' | 'style' | 'children'>
> = KeyboardAvoidingView;

type ControlFlatListProps = Pick<
  // biome-ignore lint/suspicious/noExplicitAny: each list has rows of its own kind
  FlatListProps<any>,
  | 'contentContainerStyle'
  | 'data'
  | 'renderItem'
  | 'horizontal'
  | 'inverted'
  | 'numColumns'
  | 'style'
  | 'onEndReached'
  | 'onEndReachedThreshold'
  | 'refreshControl'
  | 'onScroll'
  | 'onScrollBeginDrag'
  | 'onScrollEndDrag'
  | 'nestedScrollEnabled'
  | 'keyboardShouldPersistTaps'
> & { ref?: Ref<FlatList> };
export const ControlFlatList: ComponentType<ControlFlatListProps> = FlatList;

export const ControlModal: ComponentType<
  Pick<ModalProps, 'animationType' | 'transparent' | 'visible' | 'onRequestClose' | 'children'>
> = Modal;

export const ControlScrollView: ComponentType<
  Pick<
    ScrollViewProps,
    'contentContainerStyle' | 'horizontal' | 'style' | 'onScrollBeginDrag' | 'onScrollEndDrag' | 'children'
  > & {
    /** Without it, a press on a button only closes the keyboard. */
    keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  }
> = ScrollView;

// In a browser the lists draw further rows only when it says that it is idle, which it may never do.
// With a deadline (in milliseconds) they go by a timer.
if (Platform.OS === 'web') InteractionManager.setDeadline(50);
