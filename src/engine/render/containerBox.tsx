/*
 * Wraps a container's children, with its background image behind them if it has one, in one of
 * three boxes. Scrolling is tested first, then pressing, and a plain view is what remains. No
 * hooks are used, so the caller must pass in `Render` and the handlers, and may call this from
 * inside a callback.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { ControlRecord } from '../core/model';
import { getAccessibleName } from './accessibleName';
import { BackgroundImage } from './BackgroundImage';
import type { ControlEventHandlers, RenderContextValue, ScrollFlag } from './contexts';
import { ScrollBody } from './ScrollBody';
import { pickCorners } from './stylePicks';

interface Box {
  Render: RenderContextValue['Render'];
  control: ControlRecord;
  isContainerViewScroll: ScrollFlag;
  style: ViewStyle;
  events: ControlEventHandlers;
  children?: ReactNode;
}

/**
 * The container's box: plain, pressable or scrolling. A function and not a
 * component, since most of every page is containers.
 */
export function drawContainerBox({ Render, control, isContainerViewScroll, style, events, children }: Box) {
  const { onPress, onScrollBeginDrag, onScrollEndDrag } = events;
  const testID = control.id;
  // The tag "ScrollView" scrolls vertically whatever the flag holds. For other tags an absent
  // `scroll` means that the box doesn't scroll.
  const scroll = control.tag === 'ScrollView' ? { vertical: true } : isContainerViewScroll.scroll;
  const content = control.backgroundImage ? (
    <>
      <BackgroundImage
        image={control.backgroundImage}
        resizeMode={control.resizeMode}
        corners={pickCorners(style)}
      />
      {children}
    </>
  ) : (
    children
  );

  // Comes before the press test, so a box that both scrolls and is pressable keeps its press
  // through the scroll body. The arrows keep the native event from reaching the handlers as a
  // value, and a missing handler stays undefined.
  if (scroll) {
    return (
      <ScrollBody
        scroll={scroll}
        style={style}
        testID={testID}
        onPress={onPress && (() => onPress())}
        onScrollBeginDrag={onScrollBeginDrag && (() => onScrollBeginDrag())}
        onScrollEndDrag={onScrollEndDrag && (() => onScrollEndDrag())}
      >
        {content}
      </ScrollBody>
    );
  }
  if (onPress) {
    return (
      <Render.TouchableOpacity
        style={style}
        testID={testID}
        accessibilityLabel={getAccessibleName(control)}
        onPress={() => onPress()}
      >
        {content}
      </Render.TouchableOpacity>
    );
  }
  // A box that shows nothing leaves presses to what lies behind it, such as the way out of a sheet.
  const isSeen = style.backgroundColor && style.backgroundColor !== 'transparent';
  // With `box-none` the view itself takes no touches, but the controls in it still do. Only the
  // background colour decides this; the children are not looked at.
  return (
    <Render.View style={isSeen ? style : [style, styles.unseen]} testID={testID}>
      {content}
    </Render.View>
  );
}

const styles = StyleSheet.create({ unseen: { pointerEvents: 'box-none' } });
