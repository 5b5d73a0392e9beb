import { logFailure } from '../../core/logFailure';
import type { ControlRecord, EntryVar, ListItemModification } from '../../core/model';
import type { EvaluateVar } from '../../core/processor/processorTypes';
import { makeShortId } from '../../core/shortId';
import { childrenOf } from '../../core/store/controlIndex';
import { getValueByPathFromUnknown, setObjectPropByPath } from '../../core/values';
import type { ControlRunContext, ItemContext } from '../contract';
import { withValues } from '../evaluateObject';
import { type EvaluatedListInstructions, isMultipleListModification } from './listInstructions';

export type ListTemplate = ControlRecord | ControlRecord[];
type Modifications = Record<string, ListItemModification>;

/** A property that its definition leaves for after the drawing. */
export interface LateValue {
  controlId: string;
  propPath: string[];
  computeValue: () => unknown;
}

/** What all rows of a fill share. */
export interface RowSource {
  listControlId: string;
  template: ListTemplate;
  listInstructions: EvaluatedListInstructions;
  /** The rows of the fill before; their controls are used again. */
  previousRows?: Map<string, ControlRecord>;
  runContext: Omit<ControlRunContext, 'itemContext'>;
  controlCallerId?: string;
}

/** Keys are chosen by whoever writes the data. As an id of its own, one could stand for any control of the app. */
export const getRowId = (listControlId: string, key: string) => `${listControlId}/${key}`;

/** One row: a copy of the template, changed as the list says for this item. */
export async function buildListItemControl(
  {
    listControlId,
    template: templates,
    listInstructions,
    previousRows,
    runContext,
    controlCallerId,
  }: RowSource,
  itemContext: ItemContext & { id: string },
  lateValues: LateValue[],
): Promise<ControlRecord> {
  const { template, modifications } = chooseTemplate(templates, listInstructions, itemContext.data);
  const { processor, ...run } = runContext;
  const id = getRowId(listControlId, itemContext.id);
  processor.root.setControlRunContext(id, { ...runContext, itemContext });
  const itemControl = await applyListItemModifications({
    listItemControlTemplate: template,
    itemControl: previousRows?.get(id) ?? { ...reasignIdsToControl(template), id },
    modifications,
    evaluate: processor.evaluateVarFactory({ ...run, controlCallerId, itemContext }),
    asyncControlUpdates: lateValues,
  });
  return itemControl.isDynamicLoadingEnabled
    ? { ...itemControl, isDynamicLoadingEnabled: false }
    : itemControl;
}

/** A list can hold several templates; then a field of the item says which one is meant. */
function chooseTemplate(
  templates: ListTemplate,
  { listOptions, modifications = {} }: EvaluatedListInstructions,
  data: unknown,
): { template: ControlRecord; modifications: Modifications } {
  let choice: { template?: ListTemplate; modifications: Modifications } = {
    template: templates,
    modifications,
  };
  const selectorProp = listOptions?.selectorProp;
  if (selectorProp !== undefined) {
    const selected = getValueByPathFromUnknown(data, [selectorProp]);
    for (const [id, modification] of Object.entries(modifications)) {
      if (!isMultipleListModification(modification) || modification.selectorValue !== selected) continue;
      if (!Array.isArray(templates)) {
        throw new Error('When using a selector, the list must have more than one list');
      }
      choice = {
        template: templates.find((control) => control.id === id),
        modifications: modification.itemModifications,
      };
    }
  }
  const { template } = choice;
  if (!template || Array.isArray(template)) throw new Error('List item should be a control');
  return { template, modifications: choice.modifications };
}

export const reasignIdsToControl = (control: ControlRecord): ControlRecord => ({
  ...control,
  id: makeShortId(),
  controls: childrenOf(control).map(reasignIdsToControl),
});

/**
 * The changes name the template's controls, and the row holds copies with ids
 * of their own. What they share is their place in the tree.
 */
function applyListItemModifications({
  listItemControlTemplate,
  itemControl,
  modifications,
  evaluate,
  asyncControlUpdates,
}: {
  listItemControlTemplate: ControlRecord;
  itemControl: ControlRecord;
  modifications: Modifications;
  evaluate: EvaluateVar;
  asyncControlUpdates: LateValue[];
}): ControlRecord | Promise<ControlRecord> {
  const changes: { keys: string[]; value: unknown }[] = [];
  for (const [place, { id }] of listPlaces(listItemControlTemplate)) {
    const control = getValueByPathFromUnknown(itemControl, place) as ControlRecord | undefined;
    if (!control || !Object.hasOwn(modifications, id)) continue;
    const { events, props = {} } = modifications[id];
    if (events) changes.push({ keys: [...place, 'events'], value: events });
    for (const [path, binding] of Object.entries(props)) {
      const propPath = path.split('|');
      const computeValue = () => evaluateOrLog(evaluate, binding, path);
      if ('executeAfterRender' in binding && binding.executeAfterRender) {
        asyncControlUpdates.push({ controlId: control.id, propPath, computeValue });
      } else {
        changes.push({ keys: [...place, ...propPath], value: computeValue() });
      }
    }
  }
  return withValues(
    changes.map(({ value }) => value),
    (values) =>
      changes.reduce(
        (control, { keys }, index) => setObjectPropByPath(control, keys, values[index]),
        itemControl,
      ),
  );
}

/** Each control of the tree with the keys that lead to it. */
const listPlaces = (
  control: ControlRecord,
  place: string[] = [],
): [place: string[], control: ControlRecord][] => [
  [place, control],
  ...childrenOf(control).flatMap((child, position) =>
    listPlaces(child, [...place, 'controls', String(position)]),
  ),
];

/** A value that can't be had leaves its place in the row empty; the row and the rest of the list still show. */
function evaluateOrLog(evaluate: EvaluateVar, binding: EntryVar, path: string): unknown {
  const fail = (error: unknown) => logFailure(`A list row has no value for "${path}"`, error);
  try {
    const value = evaluate(binding);
    return value instanceof Promise ? value.catch(fail) : value;
  } catch (error) {
    return fail(error);
  }
}
