/*
 * Draws a container by settling which drag events belong to it, turning its record's events into
 * handlers, and passing these with a row or column style to the box. The adjusted record serves
 * the events alone; the box itself is drawn from the original one.
 */
import { useContext, useMemo } from 'react';
import type { ControlEvent, ControlEventHandlers, ControlRecord } from '../../core/model';
import { RenderContext } from '../contexts';
import { drawWithEvents } from '../events';
import type { RendererProps } from '../RendererProps';
import { getContainerStyle, isContainerViewScroll, isRow } from '../style/containerStyle';
import { cacheStyles } from '../style/styleCache';
import { drawContainerBox } from './parts/containerBox';
import { drawOrPlaceholder } from './parts/LoadingPlaceholder';

const getBoxStyle = cacheStyles(getContainerStyle);
/**
 * The direction is set after the spread, so it overrides the style's own. It is kept apart from
 * `getBoxStyle` because the same style has another result in a row.
 */
const getRowStyle = cacheStyles((style, parent) =>
  getContainerStyle({ ...style, flexDirection: 'row' }, parent),
);

const isDragEvent = ({ type }: ControlEvent) => type === 'onScrollBeginDrag' || type === 'onScrollEndDrag';

/** The drag events are stored with the wrapper, but it is the boxes in it that the user drags. */
function moveDragEvents(control: ControlRecord, parent?: ControlRecord): ControlRecord {
  const { tag, containerType } = control;
  // Outside an inner "View", a container loses its own drag events: press and begin-drag leave
  // just press. The record itself is returned when there is nothing to remove, so its identity
  // holds.
  const events = control.events ?? [];
  if (tag !== 'View' || containerType !== 'inner') {
    return events.some(isDragEvent)
      ? { ...control, events: events.filter((event) => !isDragEvent(event)) }
      : control;
  }
  // The parent's drag events are added after the box's own: a box with press, under a wrapper with
  // begin-drag, gets both.
  const inherited = parent?.events?.filter(isDragEvent) ?? [];
  return inherited.length > 0 ? { ...control, events: [...events, ...inherited] } : control;
}

/** Tags "View", "parallax", "ScrollView" and "topNavBar": a box with the controls in it. */
export function ContainerRenderer({ control, parent, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const draw = (events: ControlEventHandlers) =>
    drawOrPlaceholder(
      control,
      style,
      drawContainerBox({
        Render,
        control,
        style: isRow(control) ? getRowStyle(style, parent) : getBoxStyle(style, parent),
        isContainerViewScroll: isContainerViewScroll(control, parent),
        events,
      }),
    );
  // Memoized because moving events makes a new record, which would otherwise differ on every
  // render.
  return drawWithEvents(
    useMemo(() => moveDragEvents(control, parent), [control, parent]),
    draw,
  );
}
