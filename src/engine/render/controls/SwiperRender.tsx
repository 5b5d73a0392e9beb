/*
 * Shows child controls as pages to swipe through, with optional points, arrows and automatic
 * turning. The page in view is local state that follows currentIndex in the record. Swipes and
 * arrows go through goTo, which writes both, whereas the timer sets only the local state. Points,
 * arrows and list all work from the same corrected index.
 */
import { useContext, useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { childrenOf } from '../../core/store/controlIndex';
import { readInteger } from '../../core/values';
import { ControlRenderer } from '../ControlRenderer';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { getContainerStyle } from '../style/containerStyle';
import { drawOrPlaceholder } from './parts/LoadingPlaceholder';
import { getAutoPlayInterval, getNeighbour } from './parts/swiperPages';
import { useUpdateControl } from './parts/useUpdateControl';

/** Tag "Swiper": its child controls as pages side by side. */
export function SwiperRender({ control, style }: RendererProps) {
  const { Render, functions, wrappers } = useContext(RenderContext);
  useOnLoad(control, useEvents(control));
  const updateControl = useUpdateControl(control);
  const { autoPlay, loop } = control;
  const pages = childrenOf(control);
  const count = pages.length;

  // A currentIndex that can't be read as an integer counts as 0.
  const stored = readInteger(control.currentIndex) ?? 0;
  const [current, setCurrent] = useState(stored);
  // Runs only when the stored index changes, so a page turned by the timer is not set back by the
  // next render.
  useEffect(() => setCurrent(stored), [stored]);
  // The index may point past the pages, for example after some were removed: 5 with three pages
  // shows page 0.
  const shown = current >= 0 && current < count ? current : 0;

  const goTo = (index: number) => {
    // The list may report a page that is already current, as after a turn by the timer. Dropping
    // it here keeps such turns out of the record.
    if (index >= count || index === current) return;
    updateControl({ currentIndex: index });
    setCurrent(index);
  };

  const { root } = functions.processor;
  // biome-ignore lint/correctness/useExhaustiveDependencies: new pages begin to play from the first one
  useEffect(() => {
    const interval = getAutoPlayInterval(autoPlay);
    if (!interval || count === 0) return;
    // The counter belongs to this run of the effect and starts again with it. With three pages the
    // turns go 0, 1, 2, 0.
    let next = 0;
    const turn = () => {
      setCurrent(next);
      next = (next + 1) % count;
    };
    // Whoever comes back to the app finds the page that was open.
    const stay = () => {};
    const handle = root.registerInterval(turn, interval, stay);
    // Without this a changed page list or interval would leave the old timer turning pages beside
    // the new one.
    return () => root.stopInterval(handle);
  }, [root, control.controls, autoPlay]);

  const box = useMemo(() => getContainerStyle(style), [style]);
  // The pages lie inside the list, not directly in the box, so the arrangement of their content
  // has to be handed on to each page.
  const { flexDirection, justifyContent, alignItems } = box;
  const arrowColor = style.arrowsColor ?? '#343d46';
  // Arrows follow the record's loop setting, while a swipe over the end asks for the neighbour
  // with true whatever loop says. Both start from the shown page, so an index out of range doesn't
  // lead them astray.
  const arrow = (label: string, name: string, step: 1 | -1) => (
    <Render.TouchableOpacity
      style={[styles.arrow, step === 1 ? styles.next : styles.previous]}
      accessibilityLabel={label}
      onPress={() => goTo(getNeighbour(shown, step, count, Boolean(loop)))}
    >
      <Render.SvgIcon name={name} family="Feather" size={26} color={arrowColor} />
    </Render.TouchableOpacity>
  );

  const children = pages.map((page) => <ControlRenderer key={page.id} control={page} parent={control} />);
  const renderChildren = control.containerType === 'wrapper' ? undefined : wrappers?.renderChildrenWrapper;
  // A children wrapper, where there is one, receives all pages together and its result becomes the
  // list's single entry. Otherwise each page is an entry of its own. A containerType of wrapper
  // bypasses it.
  const entries = renderChildren
    ? [{ id: '1', page: renderChildren({ control, style, children }) }]
    : children.map((page, index) => ({ id: String(index), page }));

  return drawOrPlaceholder(
    control,
    style,
    <Render.View style={[box, styles.frame]} testID={control.id}>
      <Render.AnimatedFlatList
        heightAuto={style.heightAuto}
        pageStyle={{ flexDirection, justifyContent, alignItems }}
        index={shown}
        onPageSelected={goTo}
        onSwipeOverEnd={(step) => goTo(getNeighbour(shown, step, count, true))}
        data={entries}
      />
      {Boolean(control.showPoints) && (
        <Render.View
          style={styles.points}
          accessibilityRole="image"
          accessibilityLabel={`Página ${shown + 1} de ${count}`}
        >
          {pages.map((page, index) => (
            <Render.View
              key={page.id}
              style={[styles.point, index === shown && { backgroundColor: arrowColor }]}
            />
          ))}
        </Render.View>
      )}
      {/* On a single page they would lead nowhere. */}
      {Boolean(control.showsButtons) && count > 1 && (
        <>
          {arrow('Anterior', 'chevron-left', -1)}
          {arrow('Siguiente', 'chevron-right', 1)}
        </>
      )}
    </Render.View>,
  );
}

/**
 * Top and bottom of 0 stretch each arrow's touch area over the full height, 44 wide. The points
 * let touches through to the page beneath.
 */
const styles = StyleSheet.create({
  frame: { position: 'relative' },
  points: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 12,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    pointerEvents: 'none',
  },
  point: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#c4cad4' },
  arrow: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  previous: { left: 0 },
  next: { right: 0 },
});
