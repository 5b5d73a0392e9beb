/*
 * Starts a process of the definition on behalf of a step and brings its answer back as one of the
 * step's outcomes. findProcess looks up the step's record and the process that it names, and tells
 * where that process runs. A local one goes to executeAppProcess with callers made from the step's
 * callbacks. A cloud one goes to runOnCloud, which sends a JSON copy of the call, stores new base
 * inputs if the reply has some, and then reports the outcome that the reply names.
 */
import type { FunctionRecord, UnknownRecord } from '../../core/model';
import type { Processor } from '../../core/processor/processorTypes';
import { messageOf, valueIsRecord } from '../../core/values';
import type { FunctionCallContext, FunctionDefinitions, FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { waitForAnswer } from '../waiting';
import { buildFunctionCallerFromCallbacks } from './callbackCallers';
import { executeAppProcess } from './executeAppProcess';

interface Options {
  getApiBaseInputs: (appId: string) => Promise<unknown>;
  /**
   * Called when a cloud reply carries a record of new base inputs.
   */
  setApiBaseInputs: (appId: string, values: UnknownRecord) => Promise<void>;
  /**
   * Asked for at each local call, so the definitions may include the very step that is built with
   * these options.
   */
  functionDefinitions: () => FunctionDefinitions;
  /** Takes the place of the call to the cloud. */
  overwriteExecuteOnCloud?: (request: UnknownRecord) => Promise<unknown>;
}

/**
 * Calls a process of the definition with the step's inputs. It does not wait:
 * the process answers through the outcomes that the step wires.
 */
export const appProcessBuilder =
  ({ functionDefinitions, ...options }: Options): FunctionType =>
  (call): void => {
    const { functionId, callbacks, processor, trackWork } = call;
    // Throws before anything is started, so a faulty definition surfaces as an error of the step,
    // not as an outcome.
    const { appProcessId, runsOnCloud } = findProcess(functionId, processor);
    const projectId = getEnsuredProjectIdFromProcessor('appProcess', processor);
    const appId = getEnsuredAppIdFromProcessor('appProcess', processor);

    if (runsOnCloud) {
      const run = runOnCloud({ ...options, call, projectId, appId, appProcessId });
      // The step returns at once; whoever passes trackWork can still follow the run to its end.
      trackWork?.(run);
      return;
    }
    void executeAppProcess(functionDefinitions())({
      ...call,
      appProcessId,
      functionsFromAppProcessCallbacksCallbacks: buildFunctionCallerFromCallbacks(
        functionId,
        callbacks,
        call,
      ),
    });
  };

export const functionIsAppProcessFunction = (record: FunctionRecord): boolean =>
  record.function === 'appProcess';

/**
 * Each missing part of the definition has its own message, so the error tells which one to look
 * at.
 */
function findProcess(functionId: string, processor: Processor) {
  const buildOrders = processor.root.getBuildOrders();
  if (!buildOrders) throw new Error('A build orders is required to run app processes');
  const { functions, appProcesses } = buildOrders;
  if (!functions) throw new Error('Execute an app process requires functions to be declared');
  const record = functions[functionId];
  if (!record) throw new Error('No process function found');
  if (!functionIsAppProcessFunction(record)) {
    throw new Error('The app process function should be of type appProcess');
  }
  if (!appProcesses) {
    throw new Error('To execute an app process, buildOrders require appProcesses object');
  }
  const appProcessId = record.appProcessDetails?.id;
  const process = appProcessId === undefined ? undefined : appProcesses[appProcessId];
  if (appProcessId === undefined || !process) {
    throw new Error(`No app process found with id ${appProcessId}`);
  }
  // Anything but true, a missing value included, keeps the process local.
  return { appProcessId, runsOnCloud: process.runingOnCloud === true };
}

async function runOnCloud({
  call,
  projectId,
  appId,
  appProcessId,
  getApiBaseInputs,
  setApiBaseInputs,
  overwriteExecuteOnCloud,
}: Omit<Options, 'functionDefinitions'> & {
  call: FunctionCallContext;
  projectId: string;
  appId: string;
  appProcessId: string;
}): Promise<void> {
  const { functionId, callbacks, report, processor } = call;
  const executeOnCloud = overwriteExecuteOnCloud ?? processor.root.cloud.executeAppProcessCloud;
  let reply: unknown;
  try {
    // The base inputs are awaited while the request is put together. If reading them fails, the
    // cloud isn't called and the catch below reports the error.
    const request = executeOnCloud(
      asJson({
        projectId,
        appId,
        functionId,
        lastFunctionsOutputs: Object.fromEntries(call.lastFunctionsOutputs),
        itemContext: call.itemContext,
        controlCallerId: call.controlCallerId,
        entryVars: call.entryVars,
        appProcessId,
        apiBaseInputs: await getApiBaseInputs(appId),
        isDevelopment: processor.root.isInDevelopment,
        currentUser: getUserForCloud(processor),
      }),
    );
    reply = await waitForAnswer(call, request);
    if (valueIsRecord(reply) && valueIsRecord(reply.newApiBaseInputs)) {
      // Awaited before the report, so that steps started by the answer come after the storing. If
      // storing fails, the step is answered as an error although the cloud has replied.
      await setApiBaseInputs(appId, reply.newApiBaseInputs);
    }
  } catch (error) {
    if (processor.root.isInDevelopment) processor.root.alert('Error calling cloud', messageOf(error));
    // Processes name this answer either way. Without it the caller's loader would stay.
    return report(callbacks.Error ? 'Error' : 'error', messageOf(error));
  }
  // A reply without a text as callbackKey reports nothing. This stands outside the try, so an
  // error thrown by report isn't taken for a failed cloud call.
  if (valueIsRecord(reply) && typeof reply.callbackKey === 'string') {
    await report(reply.callbackKey, reply.returnData);
  }
}

/** The cloud is told who the user is, not how they signed in. */
function getUserForCloud(processor: Processor) {
  const user = processor.root.firebase.auth().currentUser;
  if (!user) return null;
  // Picked one by one, so that anything else the user object holds, such as tokens, stays out of
  // the request.
  const { uid, email, emailVerified, displayName, phoneNumber, photoURL } = user;
  return { uid, email, emailVerified, displayName, phoneNumber, photoURL };
}

/** Drops what the request can't carry, such as missing members and functions. */
const asJson = (request: UnknownRecord): UnknownRecord => JSON.parse(JSON.stringify(request));
