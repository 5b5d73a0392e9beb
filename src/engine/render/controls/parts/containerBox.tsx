/*
 * Turns a container record into its box and draws each child record inside through
 * `ControlRenderer`. Scrolling is decided first, then pressing, and what remains is a plain view.
 * `Render` and the events come in as arguments, so the function calls no hooks itself and can be
 * used in the middle of a caller's drawing.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import type { RenderComponents } from '../../../../components/atoms';
import { pickCorners } from '../../../../components/atoms/stylePicks';
import type { ControlEventHandlers, ControlRecord } from '../../../core/model';
import { childrenOf } from '../../../core/store/controlIndex';
import { ControlRenderer } from '../../ControlRenderer';
import type { ScrollFlag } from '../../contexts';
import { withoutValue } from '../../events';
import { ScrollBody } from '../../lists/ScrollBody';
import { getAccessibleName } from './accessibleName';
import { BackgroundImage } from './BackgroundImage';
import { readOneOf } from './recordFields';

interface Box {
  Render: RenderComponents;
  control: ControlRecord;
  style: ViewStyle;
  isContainerViewScroll?: ScrollFlag;
  events?: ControlEventHandlers;
}

/**
 * A box with the controls in it: plain, pressable or scrolling. A function and
 * not a component, since most of every page is containers.
 */
export function drawContainerBox({ Render, control, style, isContainerViewScroll, events = {} }: Box) {
  const { onPress, onScrollBeginDrag, onScrollEndDrag } = events;
  const testID = control.id;
  // The tag 'ScrollView' wins over the flag handed in and scrolls vertically; other tags scroll
  // only if the flag says so.
  const scroll = control.tag === 'ScrollView' ? { vertical: true } : isContainerViewScroll?.scroll;
  // The id as key keeps each child's state with its record when the order of the children changes.
  const children = childrenOf(control).map((child) => (
    <ControlRenderer
      key={child.id}
      control={child}
      parent={control}
      isContainerViewScroll={isContainerViewScroll}
    />
  ));
  // The image comes first because later siblings are painted over earlier ones; after the children
  // it would cover them.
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

  // Checked before `onPress`, since a box can have both: the press handler then goes to
  // `ScrollBody`, and no touchable is drawn.
  if (scroll) {
    return (
      <ScrollBody
        control={control}
        scroll={scroll}
        style={style}
        onPress={withoutValue(onPress)}
        onScrollBeginDrag={withoutValue(onScrollBeginDrag)}
        onScrollEndDrag={withoutValue(onScrollEndDrag)}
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
        isSelected={readOneOf(control.isSelected, [true, false])}
        onPress={withoutValue(onPress)}
      >
        {content}
      </Render.TouchableOpacity>
    );
  }
  // A box that shows nothing leaves presses to what lies behind it, such as the way out of a sheet.
  const isSeen = style.backgroundColor && style.backgroundColor !== 'transparent';
  // With 'box-none' the box itself takes no touches while its children still do. It comes last in
  // the array, so it wins over a `pointerEvents` in the style.
  return (
    <Render.View style={isSeen ? style : [style, styles.unseen]} testID={testID}>
      {content}
    </Render.View>
  );
}

const styles = StyleSheet.create({ unseen: { pointerEvents: 'box-none' } });
