/*
 * Checks the inputs, puts the collection's entries into display order and hands them to an updater
 * that builds the rows. The updater is registered with the root processor under the list's id
 * before its first iteration is started. A malformed input ends in `onError`, while a list that
 * may not be changed ends the step without any outcome. In both cases no updater is registered.
 */
import { getValueByPathFromUnknown, valueIsNumber, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';
import { buildProgresiveUpdater } from './buildProgresiveUpdater';
import { valueIsListInstructions } from './listInstructions';
import { orderListItems } from './orderListItems';

/**
 * Fills a list with one row for each entry of a collection. The steps after it
 * do not wait; `onDone` runs when the last row stands.
 */
export const pushCollectionDOM: FunctionType<
  'listData' | 'listInstructions' | 'listReverse' | 'scrollInverted' | 'isHorizontal',
  'onDone' | 'onError'
> = async ({ entryVars, report, ...run }) => {
  const fail = (message: string) => report('onError', message);

  const { listData, listInstructions, listReverse } = entryVars;
  // `null` passes as well, because its `typeof` is "object". `orderListItems` turns null and
  // undefined into no entries, so the updater is still registered, with nothing to show.
  if (listData !== undefined && typeof listData !== 'object') return fail('Invalid list of data');
  if (!valueIsListInstructions(listInstructions)) return fail('Invalid list instructions');
  const { listControlId, listOptions = {} } = listInstructions;
  if (typeof listControlId !== 'string') return fail('Invalid listControlId, should be a string');
  if (!run.processor.run.mayChange(listControlId)) return;

  const { orderByEnabled, orderByField, numColumnsEnabled, numColumnsField } = listOptions;
  const orderField =
    orderByEnabled && (valueIsString(orderByField) || valueIsNumber(orderByField)) ? orderByField : undefined;
  // Without a usable order field the entries are sorted by their keys.
  const itemContexts = orderListItems(listData, (key, value) =>
    orderField === undefined ? key : getValueByPathFromUnknown(value, [orderField]),
  ).map(([id, data]) => ({ id, data }));
  // Reversed after sorting, so entries that compare as equal swap places too.
  if (listReverse) itemContexts.reverse();

  const { processor, lastFunctionsOutputs, extraFunctionDefinitions, controlCallerId } = run;
  const updater = buildProgresiveUpdater({
    listControlId,
    listInstructions,
    itemContexts,
    runContext: { processor, lastFunctionsOutputs, extraFunctionDefinitions },
    controlCallerId,
    scrollInverted: Boolean(entryVars.scrollInverted),
    isHorizontal: Boolean(entryVars.isHorizontal),
    numColumns: (numColumnsEnabled && numColumnsField) || 1,
    onDone: () => report('onDone'),
    onError: fail,
  });
  processor.root.registerListUpdater(listControlId, updater);
  updater.makeIteration?.();
};
