/*
 * Checks the data and the instructions, orders the entries and hands them to an updater that
 * builds the pages. A failed check ends the step with an alert and without an outcome. `onDone` is
 * reported by the updater, so it does not depend on when this function returns.
 */
import {
  getValueByPathFromUnknown,
  textOf,
  valueIsObject,
  valueIsRecord,
  valueIsString,
} from '../../core/values';
import type { FunctionType } from '../contract';
import { buildProgresiveUpdater } from './buildProgresiveUpdater';
import { valueIsListInstructions } from './listInstructions';
import { orderListItems } from './orderListItems';

/** Fills a swiper with one page for each entry of a collection. It has no failure outcome, so it shows an alert. */
export const generateSwiperContent: FunctionType<'data' | 'swiperGenerationInstruction', 'onDone'> = ({
  entryVars: { data, swiperGenerationInstruction: instructions },
  report,
  processor,
  lastFunctionsOutputs,
  extraFunctionDefinitions,
  controlCallerId,
}) => {
  const { alert, registerListUpdater } = processor.root;
  if (!valueIsObject(data)) return alert('Invalid list of data', textOf(data));
  if (!valueIsListInstructions(instructions)) return alert('Invalid list instructions', textOf(instructions));
  const { listControlId, listOptions = {} } = instructions;
  if (typeof listControlId !== 'string') return alert('Invalid list control id', textOf(instructions));
  // Unlike the checks above, a refusal here ends the step without an alert.
  if (!processor.run.mayChange(listControlId)) return;

  const { orderByEnabled, orderByField } = listOptions;
  const orderField = valueIsString(orderByField) ? orderByField : '';
  // With `orderByField` "Time" an entry {Time: 9} sorts by 9. An entry that is no record has no
  // such field and gives undefined.
  const getOrderValue = (key: string, value: unknown) => {
    if (!orderByEnabled) return key;
    return valueIsRecord(value) ? getValueByPathFromUnknown(value, [orderField]) : undefined;
  };
  const updater = buildProgresiveUpdater({
    listControlId,
    listInstructions: instructions,
    itemContexts: orderListItems(data, getOrderValue).map(([id, item]) => ({ id, data: item })),
    runContext: { processor, lastFunctionsOutputs, extraFunctionDefinitions },
    controlCallerId,
    isSwiper: true,
    onDone: () => report('onDone'),
    onError: (message) => alert('Invalid list instructions', message),
  });
  // Registered ahead of its first iteration, so the root already holds the updater when pages
  // begin to come.
  registerListUpdater(listControlId, updater);
  updater.makeIteration?.();
};
