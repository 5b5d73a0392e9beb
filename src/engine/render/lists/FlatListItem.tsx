/*
 * Draws a list row as a styled view around its control. The memo skips a redraw only while
 * control, style and onLayout are the same objects, so a style built anew on each render defeats
 * it.
 */
import { memo, useContext } from 'react';
import type { LayoutChangeEvent, ViewStyle } from 'react-native';
import type { ControlRecord } from '../../core/model';
import { ControlRenderer } from '../ControlRenderer';
import { RenderContext } from '../contexts';

interface Props {
  control: ControlRecord;
  style: ViewStyle;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** One row of a list. */
export const FlatListItem = memo(function FlatListItem({ control, style, onLayout }: Props) {
  const { Render } = useContext(RenderContext);
  return (
    <Render.View style={style} onLayout={onLayout}>
      <ControlRenderer control={control} />
    </Render.View>
  );
});
