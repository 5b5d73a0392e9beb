/*
 * Draws two kinds of menu as a box with the control's children inside. Both renderers turn the
 * record's style into a frame and hand it to `MenuFrame`, which decides from the background
 * whether the box itself takes touches.
 */
import { useContext, useMemo } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { ControlRecord } from '../core/model';
import { ControlRenderer } from './ControlRenderer';
import { getContainerStyle } from './containerStyle';
import { RenderContext } from './contexts';
import type { RendererProps } from './RendererProps';

/** Tag "sideMenu": at the left edge, over the whole height. */
export function SideMenuRenderer({ control, style }: RendererProps) {
  // These entries come after the spread, so they replace what `getContainerStyle` gave. With white
  // as the fallback, a side menu without a background still takes touches over its whole area.
  const frame = useMemo(
    () => ({
      ...getContainerStyle(style),
      width: style.width ?? '80%',
      height: style.height ?? '100%',
      backgroundColor: style.background ?? 'white',
    }),
    [style],
  );
  return <MenuFrame control={control} style={frame} />;
}

/** Tag "bottomMenuSheet": its height is that of the layer that it fills. */
export function BottomMenuSheetRenderer({ control, style }: RendererProps) {
  const frame = useMemo(() => ({ ...getContainerStyle(style), height: '100%' as const }), [style]);
  return <MenuFrame control={control} style={frame} />;
}

function MenuFrame({ control, style }: { control: ControlRecord; style: ViewStyle }) {
  const { Render } = useContext(RenderContext);
  // Without a background, or with exactly the word `transparent`, the box gets `box-none`: touches
  // beside its children reach what lies below.
  const isSeen = style.backgroundColor && style.backgroundColor !== 'transparent';
  return (
    <Render.View style={[style, !isSeen && styles.unseen]} testID={control.id}>
      {control.controls?.map((child) => (
        <ControlRenderer key={child.id} control={child} parent={control} />
      ))}
    </Render.View>
  );
}

const styles = StyleSheet.create({ unseen: { pointerEvents: 'box-none' } });
