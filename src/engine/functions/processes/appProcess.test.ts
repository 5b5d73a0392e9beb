/*
 * Runs appProcess steps in a small app, with the local process check and the cloud process cloud.
 * Steps of the type note record what they are given in app.seen, and the tests compare that list
 * with the expected answers. The cloud is a function that each test can replace, and base inputs
 * that would be stored are collected in stored. As the step doesn't wait for its process, most
 * results are polled with until.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { prepareSteps } from '../../../../test/engine/steps';
import { until } from '../../../../test/until';
import type { EntryVar, UnknownRecord } from '../../core/model';
import type { FunctionDefinitions } from '../contract';
import { appProcessBuilder } from './appProcess';

const text = (value: string): EntryVar => ({ source: 'string', value });
/**
 * Reads the output of the step with this id, as far as the reading step can see it.
 */
const outputOf = (functionId: string): EntryVar => ({ source: 'outVar', subPath: { functionId } });
const note = (value: EntryVar) => ({ function: 'note', entryVars: { value } });
/**
 * The step's function name is the outcome that the process answers with, such as Success.
 */
const answer = (name: string, returnData: EntryVar) => ({ function: name, entryVars: { returnData } });

/**
 * Just the fields that may reach the cloud. The session test compares with this object, so one
 * more field in the request would fail it.
 */
const cloudUser = {
  uid: 'u1',
  email: 'ana@example.com',
  emailVerified: true,
  displayName: 'Ana',
  phoneNumber: null,
  photoURL: null,
};

/**
 * Without an argument the cloud replies undefined, which reports no outcome at all.
 */
function startApp(cloud: (payload: UnknownRecord) => Promise<unknown> = async () => undefined) {
  const stored: UnknownRecord[] = [];
  const types: FunctionDefinitions = {
    appProcess: appProcessBuilder({
      // A function, because types has no value yet while its own initializer runs.
      functionDefinitions: () => types,
      getApiBaseInputs: async () => ({ token: 'old' }),
      setApiBaseInputs: async (_appId, values) => void stored.push(values),
    }),
  };
  const app = prepareSteps({
    types,
    appProcesses: {
      check: { name: 'Revisar', functions: ['quietAnswer', 'wiredAnswer', 'lastAnswer'] },
      cloud: { name: 'Indice', functions: [], runingOnCloud: true },
    },
    steps: {
      before: note(text('before')),
      call: {
        function: 'appProcess',
        appProcessDetails: { id: 'check' },
        entryVars: { phone: text('55') },
        callback: { Success: ['answered'] },
      },
      quietAnswer: answer('Error', text('nobody listens')),
      wiredAnswer: answer('Success', { source: 'pageInputData', subPath: 'phone' }),
      lastAnswer: answer('Success', outputOf('before')),
      answered: note(outputOf('call')),
      compute: note({ source: 'computeFunction', process: ['callInside'] }),
      callInside: {
        function: 'appProcess',
        appProcessDetails: { id: 'check' },
        entryVars: { phone: text('66') },
        callback: { Success: ['return'] },
      },
      return: { function: 'onComputeCallback', entryVars: { returnValue: outputOf('callInside') } },
      callCloud: {
        function: 'appProcess',
        appProcessDetails: { id: 'cloud' },
        callback: { Exito: ['cloudDone'], error: ['cloudFailed'] },
      },
      cloudDone: note({ source: 'tagsString', joiner: ' ', subPath: [text('done'), outputOf('callCloud')] }),
      cloudFailed: note({
        source: 'tagsString',
        joiner: ' ',
        subPath: [text('failed'), outputOf('callCloud')],
      }),
      callMissing: { function: 'appProcess', appProcessDetails: { id: 'gone' } },
    },
    root: {
      cloud: { executeAppProcessCloud: cloud },
      firebase: {
        // The token manager is added to show that it gets left out of the request.
        auth: () => ({ currentUser: { ...cloudUser, stsTokenManager: { refreshToken: 'secret' } } }),
      },
    } as never,
  });
  return { ...app, stored };
}

// Gives console.error back after the test that silences it.
afterEach(() => vi.restoreAllMocks());

test('a process reads its inputs, answers what the caller listens to, and sees none of its outputs', async () => {
  const app = startApp();
  await app.run(['before', 'call']);
  // quietAnswer answers Error, which call doesn't wire, so it leaves no trace. wiredAnswer returns
  // the input phone, 55. lastAnswer asks for the output of before, which is hidden inside the
  // process, so the caller notes undefined.
  await until(() => expect(app.seen).toEqual(['before', '55', undefined]));
});

test('a value can be computed by a process that answers after its step has returned', async () => {
  const app = startApp();
  // To get its value, compute runs callInside; the process answers Success with 66, and the step
  // return hands that to onComputeCallback.
  await app.run(['compute']);
  expect(app.seen).toEqual(['66']);
});

test.each([
  {
    what: 'stores the new base inputs, then answers',
    // Exito is wired to cloudDone, which joins done and the returned v.
    cloud: async () => ({ callbackKey: 'Exito', returnData: 'v', newApiBaseInputs: { token: 'new' } }),
    seen: ['done v'],
    stored: [{ token: 'new' }],
  },
  {
    what: 'answers a failed run as an error',
    // callCloud wires error in lower case and has no Error, so the failure arrives at cloudFailed
    // with its message.
    cloud: async () => Promise.reject(new Error('Sin conexión')),
    seen: ['failed Sin conexión'],
    stored: [],
  },
])('the cloud $what', async ({ cloud, seen, stored }) => {
  const app = startApp(cloud);
  await app.run(['callCloud']);
  await until(() => expect(app.seen).toEqual(seen));
  // Needs no polling: the inputs are stored before the outcome is reported.
  expect(app.stored).toEqual(stored);
});

test('the cloud gets to know the user, never the session', async () => {
  const cloud = vi.fn(async () => undefined);
  await startApp(cloud).run(['callCloud']);
  await until(() => expect(cloud).toHaveBeenCalled());
  expect(cloud).toHaveBeenCalledWith(expect.objectContaining({ appId: 'app_1', currentUser: cloudUser }));
});

test('a process that the definition lacks is reported by name', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  await startApp().run(['callMissing']);
  expect(String(log.mock.calls[0])).toContain('No app process found with id gone');
});
