import { logFailure } from '../../core/logFailure';
import type { ControlRecord, FlattedControl } from '../../core/model';
import type { ListUpdater, RootProcessor } from '../../core/processor/processorTypes';
import { childrenOf, flatControlsArray } from '../../core/store/controlIndex';
import type { ControlRunContext, ItemContext } from '../contract';
import type { EvaluatedListInstructions } from './listInstructions';
import {
  buildListItemControl,
  getRowId,
  type LateValue,
  type ListTemplate,
  type RowSource,
} from './listRows';

const batchSize = 150;
/**
 * As many as a screen shows. An empty list gets them ahead of the rest of their
 * batch. One that has rows would shrink under the finger, so it gets the whole first batch at once.
 */
const firstRows = 20;
/** A list draws its first rows in several turns, and each would wait behind a whole batch. */
const firstRowsPause = 50;
const lateValuesDelay = 20;

interface ListFill {
  listControlId: string;
  listInstructions: EvaluatedListInstructions;
  itemContexts: (ItemContext & { id: string })[];
  runContext: Omit<ControlRunContext, 'itemContext'>;
  controlCallerId?: string;
  isSwiper?: boolean;
  scrollInverted?: boolean;
  isHorizontal?: boolean;
  numColumns?: number;
  onDone: () => void;
  onError: (message: string) => void;
}

/**
 * The latest fill of each list. One that is still at work must not write after a
 * newer one. Whoever signs out gets new row contexts for the next person, and
 * no fill from before is among theirs.
 */
const latestFills = new WeakMap<RootProcessor['controlsRunContext'], Map<string, ListFill>>();

/**
 * Fills a list or swiper in batches, so that the first rows show while the rest
 * are made. A page change stops it after the batch at hand, without `onDone`.
 */
export function buildProgresiveUpdater(fill: ListFill): ListUpdater {
  const { listControlId, itemContexts, runContext, onDone, onError } = fill;
  const { root, run } = runContext.processor;
  const fills = latestFills.get(root.controlsRunContext) ?? new Map<string, ListFill>();
  latestFills.set(root.controlsRunContext, fills.set(listControlId, fill));
  const isSuperseded = () =>
    latestFills.get(root.controlsRunContext)?.get(listControlId) !== fill || !run.mayChange(listControlId);
  let isRunning = true;

  const setLateValue = async ({ controlId, propPath, computeValue }: LateValue) => {
    const value = await computeValue();
    if (!isSuperseded()) root.updateControlPropByPathIfExist({ controlId, propPath, value });
  };

  /** The run may count on `onDone` to close its loader, and the `onDone` of another run can't always do that. */
  const giveWay = () => {
    if (fills.get(listControlId)?.runContext.processor.run !== run) run.hideLoader();
  };

  const fillList = async () => {
    const list = root.getControlInfoById(listControlId);
    if (!list) throw new Error(`The list ${listControlId} was not found`);
    const source = buildRowSource(fill, list.control);
    // Without a template it was never filled, and holds only its example.
    const isEmpty = !list.control.listItemControlTemplate || childrenOf(list.control).length === 0;
    let offset = 0;
    do {
      const isFirstScreen = offset === 0 && isEmpty;
      const end = isFirstScreen ? firstRows : offset - (offset % batchSize) + batchSize;
      const lateValues: LateValue[] = [];
      const controls: ControlRecord[] = [];
      for (const item of itemContexts.slice(offset, end)) {
        controls.push(await buildListItemControl(source, item, lateValues));
        if (isSuperseded()) return giveWay();
      }
      handOver(fill, { list, template: source.template, controls, offset });
      if (offset === 0) forgetGoneItems(fill, list.control);
      if (lateValues.length > 0) setTimeout(() => lateValues.forEach(setLateValue), lateValuesDelay);
      offset = end;
      // The next rows wait their turn behind drawing and taps.
      if (offset < itemContexts.length) await pause(isFirstScreen ? firstRowsPause : 0);
      if (isSuperseded()) return giveWay();
    } while (offset < itemContexts.length && (isRunning || offset % batchSize > 0));
    if (offset >= itemContexts.length) onDone();
  };

  return {
    cancel: () => {
      isRunning = false;
    },
    makeIteration: () => {
      fillList().catch((error: Error) => {
        logFailure(`The list ${listControlId} could not be filled`, error);
        if (!isSuperseded()) onError(error.message);
      });
    },
  };
}

function buildRowSource(fill: ListFill, list: ControlRecord): RowSource {
  const earlierTemplate = list.listItemControlTemplate as ListTemplate | undefined;
  const template = earlierTemplate ?? findTemplate(list, fill.isSwiper);
  if (!template) throw new Error('The listItemControl was not found');
  const keepsRows = earlierTemplate && fill.listInstructions.listOptions?.selectorProp === undefined;
  return {
    ...fill,
    template,
    previousRows: keepsRows ? new Map(list.controls?.map((row) => [row.id, row])) : undefined,
  };
}

/** The example that the list was designed with: a swiper's first page, or what stands in a list's first box. */
function findTemplate(list: ControlRecord, isSwiper = false): ListTemplate | undefined {
  const first = list.controls?.[0];
  if (isSwiper) return first;
  return first?.controls?.length === 1 ? first.controls[0] : first?.controls;
}

interface Batch {
  list: FlattedControl;
  template: ListTemplate;
  controls: ControlRecord[];
  offset: number;
}

function handOver(fill: ListFill, { list, template, controls, offset }: Batch): void {
  const { listControlId: controlId, listInstructions, runContext } = fill;
  const { root } = runContext.processor;
  const { listOptions = {}, listStyles } = listInstructions;
  const entries = controls.flatMap((control, position) => {
    const path = [...(list.path ?? []), offset + position];
    const row: FlattedControl = { control, context: list.context, path, parentControlId: controlId };
    return [row, ...flatControlsArray(row)];
  });
  const listControlsInfo = Object.fromEntries(entries.map((entry) => [entry.control.id, entry]));

  if (offset > 0) {
    root.addItemsToFlatList({ controlId, controls, listControlsInfo });
  } else if (fill.isSwiper) {
    root.updateSwiperContent({ controlId, listItemControlTemplate: template, controls });
    root.updateControlById({ control: list.control, dataToUpdate: { isHidden: false } });
  } else {
    root.updateControlToList({
      controlId,
      controls,
      listControlsInfo,
      listItemControlTemplate: template,
      listStyles,
      shouldAddTabsToList: listOptions.categorytabsEnabled === true,
      categoryField: listOptions.categoryField,
      filterEnabled: listOptions.filterListEnabled === true,
      filterProperty: listOptions.filterProperty ?? '',
      filterPlaceholder: listOptions.filterPlaceholder,
      inverted: fill.scrollInverted,
      isHorizontal: fill.isHorizontal,
      numColumns: fill.numColumns,
    });
  }
}

/** A row's context holds all that its fill had read. That of an item that is gone would hold it for ever. */
function forgetGoneItems({ listControlId, itemContexts, runContext }: ListFill, before: ControlRecord): void {
  const staying = new Set(itemContexts.map(({ id }) => getRowId(listControlId, id)));
  for (const { id } of childrenOf(before)) {
    if (!staying.has(id)) delete runContext.processor.root.controlsRunContext[id];
  }
}

const pause = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));
