/*
 * Runs one API operation as a step: it finds the API and its module by id, reads the inputs stored
 * for the app, sends the request and reports the answer as `success` or the fault as `error`. An
 * answer may also carry new shared inputs, which are stored before the step reports, so that the
 * next call finds them. Faults travel as exceptions from `callModule` up to the one place that
 * reports them.
 */
import type { KeyValueStore } from '../../../platform/contracts';
import type { ApiDefinition, ApiModuleDefinition } from '../../core/model';
import { getValueByPathFromUnknown, objectIsEmpty } from '../../core/values';
import type { FunctionCallContext, FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor } from '../ids';
import { getApiBaseInputs, setApiBaseInputs } from './baseInputs';
import { ApiError, executeRequest } from './executeRequest';

/**
 * Calls one operation of an outside API. Its inputs are those of the module.
 * `error` gets the API's own answer, or nothing when no answer came.
 */
export const apiModule =
  (secureStore: KeyValueStore): FunctionType<string, 'success' | 'error'> =>
  async (context) => {
    const { report } = context;
    let answer: unknown;
    try {
      answer = await callModule(context, secureStore);
    } catch (error) {
      // Just these two kinds of fault hand on a value; an unknown API id also ends in `error`, but
      // with undefined.
      const reason = error instanceof ApiError ? error.response.data : undefined;
      const value = error instanceof ModuleError ? error.message : reason;
      return report('error', value);
    }
    return report('success', answer);
  };

/** A fault of the definition, whose text the step hands on. */
class ModuleError extends Error {}

async function callModule(
  { moduleDefinition, entryVars, processor }: FunctionCallContext<string, never>,
  secureStore: KeyValueStore,
): Promise<unknown> {
  const apiId = moduleDefinition?.apiId ?? '';
  const api = processor.root.getAPIInformationById(apiId);
  if (!moduleDefinition || !api) throw new Error(`The api with id ${apiId} was not found`);
  const module = findCurrentModule(api, moduleDefinition.moduleId) ?? moduleDefinition;
  const appId = getEnsuredAppIdFromProcessor('apiModuleBuilder', processor);
  const storedInputs = await getApiBaseInputs(secureStore)(appId);
  if (!module.requestType) {
    throw new ModuleError(`Request type should be defined on module ${module.name}`);
  }

  // Stored inputs are spread last, so they win over those of the API with the same name.
  const { response, rawResponse } = await executeRequest({
    baseDefinition: api.definition.baseDefinition ?? {},
    baseInputValues: { ...api.baseInputValues, ...storedInputs },
    baseInputFields: api.definition.configInputs,
    inputValues: entryVars,
    module,
  });
  if (module.baseInputsUpdater) {
    // An empty or missing value is left out here, so the one stored earlier survives: a member
    // absent from the answer can't erase it.
    const newInputs = Object.entries(module.baseInputsUpdater)
      .map(([name, { outputValue }]) => [name, getValueByPathFromUnknown(rawResponse, [outputValue])])
      .filter(([, value]) => value);
    await setApiBaseInputs(secureStore)(appId, { ...storedInputs, ...Object.fromEntries(newInputs) });
  }
  // A module without outputs, or with none found in the answer, gives the whole answer with its
  // status.
  return objectIsEmpty(response) ? rawResponse : response;
}

/** The catalogue's module is newer than the copy that a step carries. */
function findCurrentModule(
  { definition }: ApiDefinition,
  moduleId: string | undefined,
): ApiModuleDefinition | undefined {
  if (!moduleId) return undefined;
  return Object.values(definition.modulesCategories ?? {}).find(({ modules }) => modules?.[moduleId])
    ?.modules?.[moduleId];
}
