/*
 * Builds the pages of lists: one with short lists of people, and several with numbered rows that
 * outgrow their place. A list starts with a row template whose name is blank, and its buttons run
 * the steps that bring the items. Template and steps meet in the id `<list>:name`, so that id must
 * stay the same in both.
 */
import type { ListInstructions } from '../../../src/engine/core/model';
import { box, constant, control, exhibit, log, logOf, page, step, text } from '../kit';

/**
 * Two of the three share a town, so the list with `categoryField` 'town' has one category of two
 * rows and one of a single row.
 */
const people = [
  { name: 'Ana', town: 'León' },
  { name: 'Beto', town: 'León' },
  { name: 'Carla', town: 'Mérida' },
];

/**
 * The name starts blank because `fill` sets its text from each item. Further controls of the row
 * go into `more`.
 */
const sampleRow = (id: string, height: number, ...more: ReturnType<typeof text>[]) =>
  box(`${id}:row`, { width: '100%', height }, [text(`${id}:name`, ''), ...more]);

/** The steps that give the list one row for each item. */
const fill = (id: string, items: { name: string }[], listOptions: ListInstructions['listOptions'] = {}) => [
  step('pushCollectionDOM', {
    listData: constant(items),
    listInstructions: {
      source: 'listInstructions',
      subPath: {
        listControlId: id,
        listOptions,
        modifications: {
          [`${id}:name`]: {
            props: { text: { source: 'listItemData', subPath: { subAtribute: constant('name') } } },
          },
        },
      },
    },
  }),
];

/**
 * Emptying is the same step with no items. A list without options passes undefined on to `fill`,
 * whose default turns it into {}.
 */
const list = (tag: string, id: string, listOptions?: ListInstructions['listOptions']) =>
  exhibit(
    tag,
    id,
    {
      listItemControlTemplate: sampleRow(
        id,
        40,
        control('slider', `${id}:slider`, { style: { width: '100%', height: 20 } }),
      ),
      style: { width: '100%', height: 260 },
    },
    { buttons: { [`Llenar ${id}`]: fill(id, people, listOptions), [`Vaciar ${id}`]: fill(id, []) } },
  );

export const listsPage = page('Listas', [
  list('flatList', 'rows'),
  list('sectionList', 'sections', {
    categorytabsEnabled: true,
    categoryField: 'town',
    filterListEnabled: true,
    filterProperty: constant('name'),
  }),
]);

/**
 * numbered(2) gives 'Fila 1' with index 0 and 'Fila 2' with index 1. The index is a number, so
 * ordering by it puts row 10 after row 9, which the names as text would not.
 */
const numbered = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ name: `Fila ${index + 1}`, index }));
const byIndex = { orderByEnabled: true, orderByField: constant('index') };

/**
 * Body and list both log these two, so it can be seen which of them a drag reaches.
 */
const drags = ['onScrollBeginDrag', 'onScrollEndDrag'];
const listEvents = [...drags, 'onRefresh', 'onScroll'];

/** One log for each event: several come in the same moment, and in one log each would overwrite the other. */
const logEach = (owner: string, events: string[]) => ({
  on: Object.fromEntries(events.map((event) => [event, [log(`${owner} ${event}`, event)]])),
  logs: events.map((event) => text(logOf(`${owner} ${event}`), '', { fontSize: 11 })),
});

/**
 * `isInBody` makes the surrounding body scroll vertically and gives the list an automatic height;
 * otherwise the body stands still. Without `columns` the column option is off.
 */
interface LongList {
  rowHeight: number;
  isInBody: boolean;
  columns?: number;
}

/** A list that is longer than its place. Of rows of 100 px, a window of 844 px takes 11 at first. */
function longList(name: string, { rowHeight, isInBody, columns }: LongList) {
  // Body and list need owners of different names, or their equal events would share a log.
  const ofBody = logEach(`${name}:body`, drags);
  const ofList = logEach(`${name}:list`, listEvents);
  const rows = control('flatList', `${name}:list`, {
    listItemControlTemplate: sampleRow(`${name}:list`, rowHeight),
    style: { width: '100%', height: '100%', heightAuto: isInBody },
    on: ofList.on,
  });
  // The body is 500 px high, so 11 rows of 100 px, or a single one of 1100 px, already exceed it.
  const body = {
    containerType: 'wrapper',
    scroll: { vertical: isInBody },
    style: { width: '100%', height: 500 } as const,
    controls: [box(`${name}:column`, { width: '100%', height: '100%' }, [rows], { containerType: 'inner' })],
    on: ofBody.on,
  };
  const options = { ...byIndex, numColumnsEnabled: Boolean(columns), numColumnsField: columns };
  // 11 is the number of rows taken at first, 14 goes beyond it. In three columns both counts leave
  // two items for the last line.
  const buttons = Object.fromEntries(
    [11, 14].map((count) => [`${count} filas`, fill(rows.id, numbered(count), options)]),
  );
  return page(name, [exhibit('View', `${name}:body`, body, { buttons }), ...ofBody.logs, ...ofList.logs]);
}

export const longListPages = [
  longList('Lista larga', { rowHeight: 100, isInBody: false }),
  longList('Lista en cuerpo', { rowHeight: 100, isInBody: true }),
  longList('Filas altas', { rowHeight: 1100, isInBody: false }),
  longList('Tres columnas', { rowHeight: 100, isInBody: true, columns: 3 }),
  longList('Altas en cuerpo', { rowHeight: 1100, isInBody: true }),
];
