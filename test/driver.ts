import { expect, onTestFinished, vi } from 'vitest';
import { password } from '../local-backend/demo';
import type { Fault } from '../local-backend/faults';
import { peerOf } from '../local-backend/peer';
import { type Backend, startBackend } from '../local-backend/server';
import { buildOrders } from '../src/app/definition';
import { type PageName, pages } from '../src/app/definition/names';
import { findTheFirstPage } from '../src/app/definition/steps/account/signIn';
import { signOutToStart } from '../src/app/definition/steps/account/signOut';
import type { ProcessSignature } from '../src/app/definition/vocabulary';
import { type ControlName, text } from '../src/app/definition/vocabulary/bindings';
import { pressBack } from '../src/engine/boot/backButton';
import { buildBootProcessor } from '../src/engine/boot/bootProcessor';
import { enterAsMember } from '../src/engine/boot/enterAsMember';
import type { ControlRecord } from '../src/engine/core/model';
import type { AlertButton } from '../src/engine/core/processor/processorTypes';
import { createAppStore } from '../src/engine/core/store/store';
import { textOf } from '../src/engine/core/values';
import type { Device } from '../src/engine/functions/device';
import { GenerateControlEventsFactory } from '../src/engine/functions/events';
import { executeAppProcess } from '../src/engine/functions/processes/executeAppProcess';
import { buildFunctionDefinitions } from '../src/engine/functions/registry';
import type { MessagingService, Position } from '../src/platform/contracts';
import { connectFirebase, noMessaging } from '../src/platform/firebase/connectFirebase';
import { dataRoot, settings } from '../src/settings';
import { openLine, watchWrites } from './line';
import { buildMemoryStore } from './memoryStore';
import { setTimeLimits } from './timeLimits';
import { until } from './until';

/**
 * The whole app without a screen: the real engine and definition on a backend
 * of its own, and a device that notes down what it is asked. Tests press, type
 * and look as a person would.
 */

interface Options {
  /** A demo account's address. */
  signedInAs?: string;
  /** The day on which the test takes place; the demo data is made for it. */
  now?: Date;
  /** Where the device is; without it the position is refused. */
  position?: Position;
  /** The addresses of the files that the user picks or takes. */
  pictures?: string[];
  /** What strikes from the start on. */
  faults?: TestFault[];
  timeLimits?: Parameters<typeof setTimeLimits>[0];
}

type TestFault = Omit<Fault, 'mode'> & Partial<Fault>;

const addFault = ({ url }: Backend, fault: TestFault) =>
  fetch(`${url}/faults`, { method: 'POST', body: JSON.stringify({ mode: 'refuse', ...fault }) });

/** What outlives a start of the app. */
interface World extends Options {
  backend: Backend;
  stores: Pick<Device, 'keyValueStore' | 'secureStore'>;
}

/** The start page shows the logo for two seconds. Tests need not look at it so long. */
const wait = findTheFirstPage.id!;
const definition = {
  ...buildOrders,
  functions: {
    ...buildOrders.functions,
    [wait]: { ...buildOrders.functions![wait], entryVars: { delay: text('0') } },
  },
};

let apps = 0;

export async function startApp(options: Options = {}) {
  const { now, timeLimits, faults = [] } = options;
  if (timeLimits) setTimeLimits(timeLimits);
  if (now) {
    vi.useFakeTimers({ toFake: ['Date'], now });
    onTestFinished(() => void vi.useRealTimers());
  }
  const backend = await startBackend({ port: 0 });
  onTestFinished(backend.stop);
  for (const fault of faults) await addFault(backend, fault);
  return launch({ ...options, backend, stores: emptyStores() });
}

const emptyStores = () => ({ keyValueStore: buildMemoryStore(), secureStore: buildMemoryStore() });

async function launch(world: World): Promise<TestApp> {
  const { close, ...app } = await runApp(world);
  const launchAgain = async (stores: World['stores']) => {
    const signedInAs = app.processor.root.firebase.auth().currentUser?.email ?? undefined;
    const next = await launch({ ...world, stores, signedInAs });
    await until(() => expect(next.openPages()).not.toEqual(['start']));
    await next.loaded();
    return next;
  };
  return {
    ...app,
    restart: async () => {
      await close();
      return launchAgain(world.stores);
    },
    startOtherDevice: () => launchAgain(emptyStores()),
  };
}

async function runApp({ signedInAs, position, pictures = [], backend, stores }: World) {
  const line = await openLine(backend.port);
  const { services: firebase, writes } = watchWrites(
    connectFirebase({ name: `test-${++apps}`, backendUrl: line.url, messaging: quietMessaging }),
  );
  const notes = {
    alerts: [] as Alert[],
    toasts: [] as string[],
    toastPlaces: [] as string[],
    links: [] as string[],
  };
  const device = fakeDevice({ firebase, stores, backendUrl: line.url, position, pictures, notes });
  const functionDefinitions = buildFunctionDefinitions(device);
  const { appId, projectId } = settings;
  const store = createAppStore({
    appId,
    projectId,
    buildOrders: definition,
    storage: device.keyValueStore,
  });
  const state = () => store.getState().appState;

  if (signedInAs) await firebase.auth().signInWithEmailAndPassword(signedInAs, password);
  const processor = await buildBootProcessor({
    ...device,
    store,
    functionDefinitions,
    getLanguageLocale: () => 'es-MX',
    alert: (title, message, buttons, until) => {
      const alert = { title, message, buttons };
      notes.alerts.push(alert);
      const close = () => {
        notes.alerts = notes.alerts.filter((other) => other !== alert);
      };
      until?.then(close, close);
    },
  })(appId);
  await enterAsMember({ ...device, appId, projectId, processor });

  const fire = (control: ControlRecord, event: string, value?: unknown) =>
    GenerateControlEventsFactory(functionDefinitions)({
      processor,
      functions: state().buildOrders?.functions,
      enabledFunctions: true,
    })(control)[event]?.(value);

  // As the page renderer does: each page on top runs its load, a new one its first load too.
  const met = new Set<string>();
  let top: string | undefined;
  const followPages = () => {
    const route = state().routeStack?.at(-1);
    if (!route || route.key === top) return;
    top = route.key;
    const isNew = !met.has(route.key);
    met.add(route.key);
    queueMicrotask(() => {
      const page = state().buildOrders?.pages?.[route.pageId];
      if (!page) return;
      void fire(page, 'onLoad');
      if (isNew) void fire(page, 'onFirstLoad');
    });
  };
  store.subscribe(followPages);
  processor.root.routing.boot(pages.start);

  let isClosed = false;
  const close = async () => {
    if (isClosed) return;
    isClosed = true;
    line.close();
    processor.destroy();
    await firebase.close();
  };
  onTestFinished(close);

  const controlOf = ({ id }: Pick<ControlName, 'id'>) => {
    const control = processor.root.getControlById(id);
    if (!control) throw new Error(`The control ${id} is not there`);
    return control;
  };

  /**
   * What the page on top shows, hidden controls left out, the front first: the open side menu, which
   * covers all else, then the page with its open sheet. Beside a sheet, tests press without closing it.
   */
  const layers = (): ControlRecord[][] => {
    const { buildOrders: now, routeStack, sideMenuContext, bottomMenuContext } = state();
    const page = now?.pages?.[routeStack?.at(-1)?.pageId ?? ''];
    const roots = [
      ...(sideMenuContext.isOpened && page?.sideMenu && now?.menus?.sideMenu ? [[now.menus.sideMenu]] : []),
      [
        ...(bottomMenuContext.isOpened && page?.bottomMenuSheet?.active ? [page.bottomMenuSheet] : []),
        ...(page?.controls ?? []),
      ],
    ];
    const visible = (control: ControlRecord): ControlRecord[] =>
      control.isHidden ? [] : [control, ...(control.controls ?? []).flatMap(visible)];
    return roots.map((controls) => controls.flatMap(visible));
  };
  const wordsOf = (control: ControlRecord) => textOf(control.text ?? control.label ?? '');
  const texts = () => layers().flat().map(wordsOf).filter(Boolean);

  /** The control that says or is called so or, where the box around them takes the press, that box. */
  const pressable = (words: string) => {
    const reacts = (control?: ControlRecord) => control?.events?.some(({ type }) => type === 'onPress');
    const [front] = layers();
    for (const control of front.filter((one) => [wordsOf(one), one.accessibilityLabel].includes(words))) {
      let candidate: ControlRecord | undefined = control;
      while (candidate && !reacts(candidate)) {
        const parent: string | undefined = processor.root.getControlInfoById(candidate.id)?.parentControlId;
        candidate = parent ? (processor.root.getControlById(parent) ?? undefined) : undefined;
      }
      if (candidate) return candidate;
    }
    throw new Error(
      `Nothing to press says "${words}". There is: ${front.map(wordsOf).filter(Boolean).join(' | ')}`,
    );
  };

  const owner = async (path: string, method = 'GET', value?: unknown) => {
    const response = await fetch(`${backend.url}/${encodeURI(path)}.json`, {
      method,
      headers: { Authorization: 'Bearer owner' },
      body: value === undefined ? undefined : JSON.stringify(value),
    });
    return response.json();
  };

  const isConnected = async () => (await firebase.database().ref('.info/connected').once('value')).val();
  const isLoading = () => state().loadingPageContext.isOpened;

  return {
    processor,
    close,
    notes,
    texts,
    openPages: () =>
      (state().routeStack ?? []).map(
        ({ pageId }) => Object.keys(pages).find((name) => pages[name as PageName] === pageId) as PageName,
      ),
    isLoading,
    press: async (words: string | Pick<ControlName, 'id'>) => {
      await fire(typeof words === 'string' ? pressable(words) : controlOf(words), 'onPress');
    },
    type: async (field: Pick<ControlName, 'id'>, value: string) => {
      processor.root.updateControlById({ control: field, dataToUpdate: { value } });
      await fire(controlOf(field), 'onChange', value);
    },
    /** Chooses an entry of a picker by its label. */
    choose: async (picker: Pick<ControlName, 'id'>, value: unknown, label: string) => {
      processor.root.updateControlById({ control: picker, dataToUpdate: { value, label } });
      await fire(controlOf(picker), 'onChange', value);
    },
    fire: (control: Pick<ControlName, 'id'>, event: string, value?: unknown) =>
      fire(controlOf(control), event, value),
    /** A property of a control as it is now. */
    property: (control: Pick<ControlName, 'id'>, name = 'value') => controlOf(control)[name],
    /** The open question, if any. */
    question: () => {
      const question = state().openConfirmAlert;
      return question?.isOpened ? question : undefined;
    },
    answer: (words: string) => {
      const question = state().openConfirmAlert;
      if (question?.isOpened && question.onOkText === words) return question.onOk?.();
      if (question?.isOpened && question.onCancelText === words) return question.onCancel?.();
      throw new Error(`No question offers "${words}"`);
    },
    back: () => pressBack(processor.root, store),
    until,
    /** Before a test looks at what has not happened. The database answers in order: this outlasts a chain of five requests. */
    settled: async () => {
      for (let turn = 0; turn < 6; turn++)
        await firebase.database().ref(`${dataRoot}/Horarios/nobody`).once('value');
    },
    /** Waits until no loader covers the page. */
    loaded: () => until(() => expect(isLoading()).toBe(false)),
    /** A node below the app's data, as its owner sees it. */
    database: {
      read: (path: string) => owner(`${dataRoot}/${path}`),
      write: (path: string, value: unknown) => owner(`${dataRoot}/${path}`, 'PUT', value),
    },
    member: (uid: string) => owner(`projects/${projectId}/apps/${appId}/members/${uid}`),
    messages: async (): Promise<Record<string, unknown>[]> => (await fetch(`${backend.url}/messages`)).json(),
    mails: async (): Promise<Record<string, unknown>[]> => (await fetch(`${backend.url}/mails`)).json(),
    /** What clients' search holds of each professional, by uid. */
    searchIndex: async (): Promise<Record<string, Record<string, unknown>>> =>
      (await fetch(`${backend.url}/search-index`)).json(),
    /** Makes the backend refuse, delay, hold or drop what matches. */
    fault: (fault: TestFault) => addFault(backend, fault),
    noFaults: () => fetch(`${backend.url}/faults`, { method: 'DELETE' }),
    /** How many requests the faults of the mode "hold" keep waiting. */
    heldRequests: async (): Promise<number> => (await (await fetch(`${backend.url}/faults`)).json()).held,
    /** Each ends when the app knows of it. */
    connection: {
      cut: () => {
        line.cut();
        return until(async () => expect(await isConnected()).toBe(false));
      },
      restore: () => {
        line.restore();
        return firebase.database().whenConnected();
      },
    },
    writes,
    /** As the side menu does, whichever page is on top. */
    signOut: async () => {
      await fire(
        {
          id: 'signOut',
          tag: 'View',
          events: [{ id: 'press', type: 'onPress', process: [signOutToStart.id!] }],
        },
        'onPress',
      );
      await until(() => expect(state().routeStack?.at(-1)?.pageId).toBe(pages.landing));
    },
    peer: peerOf(backend.url),
    /** The process that a message names, as it runs when the message is tapped. */
    tapMessage: async ({ id }: ProcessSignature, inputs: Record<string, unknown> = {}) => {
      const work: Promise<unknown>[] = [];
      await executeAppProcess(functionDefinitions)({
        appProcessId: id,
        processor: processor.beginRun({ cause: 'message' }),
        entryVars: inputs,
        trackWork: (answer) => void work.push(answer),
      });
      while (work.length > 0) await work.shift();
    },
  };
}

export interface TestApp extends Omit<Awaited<ReturnType<typeof runApp>>, 'close'> {
  /** Ends the app with all that it had not sent yet, and starts it on the same device, up to its first page. */
  restart(): Promise<TestApp>;
  /** The same person signs in on a second device too. */
  startOtherDevice(): Promise<TestApp>;
}

/** An approved professional on the dashboard, everything loaded. */
export async function startWork(options: Omit<Options, 'signedInAs'> = {}) {
  const app = await startApp({ ...options, signedInAs: 'activo@example.com' });
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  await app.loaded();
  return app;
}

/** A picture's address, for `pictures`. */
export const picture =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

interface Alert {
  title: string;
  message?: string;
  buttons?: AlertButton[];
}

const quietMessaging: MessagingService = {
  ...noMessaging,
  getToken: async () => 'test-device',
};

const missing = () => Promise.reject(new Error('This device has no such thing'));

interface DeviceParts extends Required<Pick<Options, 'pictures'>>, Pick<World, 'position' | 'stores'> {
  firebase: Device['firebase'];
  backendUrl: string;
  notes: { toasts: string[]; toastPlaces: string[]; links: string[] };
}

const fakeDevice = ({ firebase, stores, backendUrl, position, pictures, notes }: DeviceParts): Device => ({
  platformOS: 'android',
  firebase,
  ...stores,
  links: {
    open: async (url) => void notes.links.push(url),
    openSettings: missing,
  },
  clipboard: { copy: async () => {} },
  location: { getPosition: async () => position ?? missing() },
  files: {
    pickImages: async () => (pictures.length > 0 ? pictures : missing()),
    pickDocuments: async () => (pictures.length > 0 ? pictures : missing()),
    isPicking: () => false,
    getInfo: async (uri) => ({ uri, bytes: 1000, contentType: 'image/png' }),
    download: missing,
    resizeImage: async ({ uri }) => ({ uri }),
    requestAccess: async () => true,
  },
  printer: { printPdf: missing },
  notifications: {
    createChannel: async () => {},
    requestPermission: async () => {},
    show: async () => {},
    onOpened: () => () => {},
    cancelAll: async () => {},
  },
  deviceInfo: { getters: {} },
  network: { getConnection: async () => 'wifi' },
  digests: { md5: String, sha256: String, hmacSha256: missing },
  keepAwake: { activate: async () => {}, deactivate: async () => {} },
  socialSignIn: { google: missing, facebook: missing, signOut: async () => {} },
  phoneServices: {
    listenForSms: missing,
    vibrate: () => {},
    share: missing,
    dismissKeyboard: () => {},
  } as Device['phoneServices'],
  google: { url: backendUrl, key: 'local' },
  getWindowDimensions: () => ({ width: 390, height: 844 }),
  showToast: (message, { position = 'bottom' } = {}) => {
    notes.toasts.push(message);
    notes.toastPlaces.push(position);
  },
});
