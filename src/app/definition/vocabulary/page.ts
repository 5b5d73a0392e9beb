/*
 * Turns a page's options into its record. The controls, top bar and bottom sheet are first joined
 * in one tree, so that a single outline can give ids to all of them, and are then taken apart
 * again. Only after that does `withIds` fill the gaps by position, because it keeps the ids that
 * it finds.
 */
import type { ControlRecord, PageRecord } from '../../../engine/core/model';
import { type Control, controlOf, type Events, type StyleWords, styleRecord } from './controls';
import { withOutlineIds } from './outline';

/** Gives an id to what has none: "<page>:0.1" is the second control in the page's first. */
function withIds(
  { events, controls, ...control }: Control,
  place: string,
  below = `${place}.`,
): ControlRecord {
  // Events arrive with the id '', which `??` would keep, hence `||`. An unnamed press on
  // "page_a:0.1" becomes "evn_page_a:0.1:onPress".
  return {
    ...control,
    id: control.id ?? place,
    ...(events && {
      events: events.map((event) => ({ ...event, id: event.id || `evn_${place}:${event.type}` })),
    }),
    ...(controls && { controls: controls.map((child, index) => withIds(child, below + index)) }),
  };
}

interface PageOptions extends Events {
  name: string;
  controls: Control[];
  initialPage?: boolean;
  sideMenu?: boolean;
  inputs?: string[];
  style?: StyleWords;
  /** The outline with the ids that no step names: see `outline.ts`. */
  ids?: string;
  bottomSheet?: Sheet;
  topNavigationBar?: Control;
  [field: string]: unknown;
}

interface Sheet {
  id?: string;
  active?: boolean;
  style?: StyleWords;
  controls?: Control[];
}

const sheetOf = ({ style = {}, controls = [], ...options }: Sheet) =>
  controlOf('bottomMenuSheet', 'bottomMenu', style, options, { controls });

/**
 * Without `ids` the outline is the single line "page", which lists no controls and so fits
 * whatever the page holds.
 */
export function page(
  id: string,
  {
    name,
    controls,
    inputs,
    style = {},
    ids = 'page',
    bottomSheet,
    topNavigationBar,
    ...options
  }: PageOptions,
): PageRecord {
  // In the outline, the top bar and the bottom sheet follow the page's controls.
  const extras = [topNavigationBar, bottomSheet && sheetOf(bottomSheet)].filter(
    (extra) => extra !== undefined,
  );
  const { controls: all = [], ...record } = withOutlineIds(
    controlOf('page', name, style, options, { controls: [...controls, ...extras] }),
    ids,
  );
  // With two controls, the bar is at index 2 and the sheet at 3, or at 2 if there is no bar.
  const bar = topNavigationBar && all[controls.length];
  const sheet = bottomSheet && all.at(-1);
  return {
    initialPage: false,
    sideMenu: false,
    events: [],
    ...withIds({ ...record, controls: all.slice(0, controls.length) }, id, `${id}:`),
    ...(inputs && { inputData: Object.fromEntries(inputs.map((input) => [input, { type: 'string' }])) }),
    ...(bar && { topNavigationBar: withIds(bar, `${id}:bar`) }),
    ...(sheet && { bottomMenuSheet: withIds(sheet, `${id}:sheet`) }),
  } as PageRecord;
}

/**
 * No outline is applied here: a control without an id gets one by position, such as
 * "sideMenu:0.1".
 */
export const sideMenuRecord = (style: StyleWords, controls: Control[]): ControlRecord => ({
  id: 'sideMenu',
  tag: 'sideMenu',
  style: styleRecord(style),
  controls: controls.map((child, index) => withIds(child, `sideMenu:${index}`)),
});
