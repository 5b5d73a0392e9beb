import { forbiddenInKeys } from '../core/backend/databaseAccess';
import type { DbPathSegment, DbUpdate, EntryVar, UnknownRecord } from '../core/model';
import type { EvaluateVar, Processor, RunContext } from '../core/processor/processorTypes';
import { getPageValues } from '../core/processor/runs';
import { makeTimeUuid } from '../core/timeUuid';
import { getValueByPathFromUnknown, textOf, valueIsObject, valueIsRecord } from '../core/values';
import { getControlsColorSpecificationByString } from './colors';
import type { FunctionDefinitions } from './contract';
import { evaluateObject, withValues } from './evaluateObject';
import { buildFunctionRunners, executeProcessesFactory } from './runner';

/** Turns the stored inputs of steps into values, just before each step runs. */

/** Gives a processor its `evaluateVarFactory`. */
export const evaluateVarFactoryWithProcessor =
  (functionDefinitions: FunctionDefinitions) =>
  (processor: Omit<Processor, 'evaluateVarFactory'>): Processor['evaluateVarFactory'] => {
    const { root } = processor;
    const evaluateVarFactory = (run: RunContext): EvaluateVar => {
      const evaluate: EvaluateVar = (binding) => {
        switch (binding.source) {
          case 'string':
          case 'self':
            return binding.value;
          case 'text':
            return binding.subPath;
          case 'tagsString':
            return withValues(binding.subPath.map(evaluate), (texts) =>
              texts.map(textOf).join(binding.joiner),
            );

          case 'elements': {
            const control = processor.run.getControl(binding.subPath);
            return binding.property ? control?.[binding.property] : control;
          }
          case 'selfElement':
            return run.controlCallerId === undefined
              ? undefined
              : processor.run.getControl(run.controlCallerId);
          case 'pageInputData': {
            const params = getPageValues(processor);
            const { subPath } = binding;
            return typeof subPath === 'string'
              ? getValueByPathFromUnknown(params, [subPath])
              : valueInside(getValueByPathFromUnknown(params, [subPath.value]), subPath.subAtribute);
          }
          case 'routeKey':
            return processor.run.getRoute()?.key;
          case 'routeOpening':
            return processor.run.getOpening();
          case 'appValue': {
            const { key, entry } = binding;
            return withValues(entry ? [evaluate(entry)] : [], (entries) =>
              getValueByPathFromUnknown(root.appParams, [key, ...entries.map(textOf)]),
            );
          }

          case 'outVar':
            return valueInside(
              run.lastFunctionsOutputs.get(binding.subPath.functionId),
              binding.subPath.subAtribute,
            );
          case 'listItemData':
            return valueInside(run.itemContext.data, binding.subPath?.subAtribute);
          case 'listItemId':
            return run.itemContext.id;
          case 'eventOutputs':
            return valueInside(run.eventOutputs, binding.subPath?.subAtribute);
          case 'computeFunction':
            return buildFunctionEvaluator({
              ...run,
              processor: { ...processor, evaluateVarFactory },
              functionEntryVar: binding,
              functionDefinitions,
            });

          case 'objectOfEntryVars':
            return evaluateObject({ evaluator: evaluate, entryVarsObject: binding.subPath });
          case 'dbWritePath':
            return evaluatePath(binding.path);
          case 'updatesDB':
            return withValues(binding.updates.map(evaluateUpdate), (instructions) => instructions.flat());
          case 'pageTransition': {
            const { pageId, transition, dataToSend = {} } = binding.subPath;
            const values = evaluateObject({ evaluator: evaluate, entryVarsObject: dataToSend });
            return withValues([values], ([params]) => ({ pageId, transition, params }));
          }
          case 'listInstructions': {
            const { listOptions } = binding.subPath;
            return listOptions
              ? evaluateOptions(listOptions).then((options) => ({ ...binding.subPath, listOptions: options }))
              : binding.subPath;
          }
          case 'colorValue':
            return getControlsColorSpecificationByString(binding.value);

          case 'currentUserId':
            return root.firebase.auth().currentUser?.uid;
          case 'email':
            return root.userInfo?.email;
          case 'name':
            return root.userInfo?.name;
          case 'userPhone':
            return root.userInfo?.phone;
          case 'currentUserProfilePicUrl':
            return root.userInfo?.photoURL;
          case 'userCustomData':
            return getValueByPathFromUnknown(root.userInfo?.customData, [binding.value]);
          case 'isProfileLoaded':
            return withValues([binding.waits && root.waitForUserInfo()], () =>
              Boolean(root.userInfo && root.firebase.auth().currentUser),
            );
          case 'currentTimestamp':
            return Date.now();
          case 'uuidv1':
            return makeTimeUuid();
        }
      };

      /** The value at a dotted path, such as "location.latitude"; the whole value without one. */
      const valueInside = (value: unknown, subAtribute: '' | EntryVar | undefined): unknown =>
        subAtribute
          ? withValues([evaluate(subAtribute)], ([path]) =>
              path === '' ? value : getValueByPathFromUnknown(value, textOf(path).split('.')),
            )
          : value;

      const evaluatePath = (path: DbPathSegment[]) =>
        withValues(
          path.map(({ itemId }) => itemId && evaluate(itemId)),
          (ids) =>
            path.flatMap(({ collectionName, itemId }, index) =>
              itemId ? [collectionName, asOneKey(ids[index])] : [collectionName],
            ),
        );

      /** Its instructions. Each has the segments of a path, then the value. */
      const evaluateUpdate = async ({ forEach, ...update }: DbUpdate): Promise<unknown[]> => {
        if (forEach) return evaluateForEach(await evaluate(forEach), update);
        const { path, data, onlyWith } = update;
        if (onlyWith && !(await evaluate(onlyWith))) return [];
        const [segments, value] = await Promise.all([evaluatePath(path), evaluate(data)]);
        return [[...segments, value]];
      };

      const evaluateForEach = async (collection: unknown, update: DbUpdate): Promise<unknown[]> => {
        const instructions = Object.entries(valueIsObject(collection) ? collection : {}).map(([id, data]) =>
          evaluateVarFactory({ ...run, itemContext: { id, data } })({
            source: 'updatesDB',
            updates: [update],
          }),
        );
        return (await Promise.all(instructions)).flat();
      };

      const evaluateOptions = async (options: UnknownRecord): Promise<UnknownRecord> =>
        Object.fromEntries(
          await Promise.all(
            Object.entries(options).map(async ([name, value]) => [
              name,
              valueIsBinding(value) ? await evaluate(value) : value,
            ]),
          ),
        );

      return evaluate;
    };
    return evaluateVarFactory;
  };

/**
 * Runs a list of steps for the value that its `onComputeCallback` step hands
 * over. Once everything has ended without one, the value is missing.
 */
export function buildFunctionEvaluator({
  functionEntryVar,
  functionDefinitions,
  ...run
}: RunContext & {
  processor: Processor;
  functionEntryVar: { process: string[] };
  functionDefinitions: FunctionDefinitions;
}): Promise<unknown> {
  return new Promise((resolve) => {
    let unfinished = 0;
    const trackWork = (work: Promise<unknown>): void => {
      unfinished += 1;
      const finish = (): void => {
        unfinished -= 1;
        if (unfinished === 0) resolve(undefined);
      };
      work.then(finish, finish);
    };
    const list = buildFunctionRunners(functionEntryVar.process, {
      functions: run.processor.root.getBuildOrders()?.functions,
      functionDefinitions,
      extraFunctionDefinitions: {
        ...run.extraFunctionDefinitions,
        onComputeCallback: ({ entryVars }) => resolve(entryVars.returnValue),
      },
    });
    executeProcessesFactory({ ...run, trackWork })(undefined, list);
  });
}

/**
 * The id of a record in a database path. One that the database would read as
 * several keys (typed text can hold "/") is dropped, so that the path is
 * refused and never reaches another record.
 */
const asOneKey = (id: unknown): unknown => (forbiddenInKeys.test(textOf(id)) ? undefined : id);

const valueIsBinding = (value: unknown): value is EntryVar =>
  valueIsRecord(value) && typeof value.source === 'string';
