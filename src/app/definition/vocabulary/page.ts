import type { ControlRecord, PageRecord } from '../../../engine/core/model';
import { type Control, controlOf, type Events, type StyleWords, styleRecord } from './controls';

/** Stored ids that no step names: "0.1" is the second control of the first, "0.1:onPress" its event. */
export type IdTable = Record<string, string>;

function withIds(
  { events, controls, ...control }: Control,
  place: string,
  ids: IdTable,
  prefix: string,
): ControlRecord {
  return {
    ...control,
    id: control.id ?? ids[place] ?? `${prefix}:${place}`,
    ...(events && {
      events: events.map((event) => ({
        ...event,
        id: ids[`${place}:${event.type}`] ?? `evn_${prefix}:${place}:${event.type}`,
      })),
    }),
    ...(controls && { controls: tree(controls, ids, prefix, `${place}.`) }),
  };
}

const tree = (controls: Control[], ids: IdTable, prefix: string, below = '') =>
  controls.map((child, index) => withIds(child, `${below}${index}`, ids, prefix));

interface PageOptions extends Events {
  name: string;
  controls: Control[];
  initialPage?: boolean;
  sideMenu?: boolean;
  inputs?: string[];
  style?: StyleWords;
  /** Places in the bottom sheet start with "sheet.", those in the top bar with "bar.". */
  ids?: IdTable;
  bottomSheet?: { id?: string; active?: boolean; style?: StyleWords; controls?: Control[] };
  topNavigationBar?: Control;
  [field: string]: unknown;
}

export function page(
  id: string,
  { name, controls, inputs, style = {}, ids = {}, bottomSheet, topNavigationBar, ...options }: PageOptions,
): PageRecord {
  const { events = [], ...record } = controlOf('page', name, style, options);
  return {
    initialPage: false,
    sideMenu: false,
    ...record,
    id,
    tag: 'page',
    ...(inputs && { inputData: Object.fromEntries(inputs.map((input) => [input, { type: 'string' }])) }),
    events: events.map((event) => ({ ...event, id: ids[event.type] ?? `evn_${id}:${event.type}` })),
    controls: tree(controls, ids, id),
    ...(topNavigationBar && { topNavigationBar: withIds(topNavigationBar, 'bar', ids, id) }),
    ...(bottomSheet && {
      bottomMenuSheet: {
        id: bottomSheet.id ?? `${id}:sheet`,
        tag: 'bottomMenuSheet',
        name: 'bottomMenu',
        style: styleRecord(bottomSheet.style ?? {}),
        ...(bottomSheet.active !== undefined && { active: bottomSheet.active }),
        controls: tree(bottomSheet.controls ?? [], ids, id, 'sheet.'),
      },
    }),
  };
}

export const sideMenuRecord = (style: StyleWords, controls: Control[]): ControlRecord => ({
  id: 'sideMenu',
  tag: 'sideMenu',
  style: styleRecord(style),
  controls: tree(controls, {}, 'sideMenu'),
});
