/*
 * Connects Firebase, creates the app store in memory and builds the real processor over both. The
 * result lets a test call single steps against that processor and read the state they leave. One
 * alerts array lives as long as the engine and is emptied at each call, so calls should be awaited
 * one after another. `stop` has to be called at the end to release the processor and the
 * connection.
 */
import type { BuildOrders, PageRecord, UnknownRecord } from '../../src/engine/core/model';
import { buildQuorvexProcessor } from '../../src/engine/core/processor/processor';
import { createAppStore } from '../../src/engine/core/store/store';
import type { FunctionCallContext, FunctionType } from '../../src/engine/functions/contract';
import { evaluateVarFactoryWithProcessor } from '../../src/engine/functions/entryVars';
import type { MessagingService } from '../../src/platform/contracts';
import { connectFirebase } from '../../src/platform/firebase/connectFirebase';
import { settings } from '../../src/settings';
import { buildMemoryStore } from '../memoryStore';
import { callStep } from './steps';

/**
 * Gives each engine of this module its own connection name: "engine 1", then "engine 2".
 */
let count = 0;

/** The real store and processor over a small definition. Without a backend nothing may ask for one. */
export async function startEngine({
  backendUrl = 'http://127.0.0.1:9',
  messaging,
  isInDevelopment = false,
  pages = {},
  ...buildOrders
}: Omit<BuildOrders, 'pages'> & {
  backendUrl?: string;
  messaging?: MessagingService;
  isInDevelopment?: boolean;
  pages?: Record<string, Partial<PageRecord>>;
} = {}) {
  const { appId, projectId } = settings;
  count += 1;
  const firebase = connectFirebase({ backendUrl, messaging, name: `engine ${count}` });
  const store = createAppStore({
    appId,
    projectId,
    storage: buildMemoryStore(),
    buildOrders: {
      ...buildOrders,
      pages: Object.fromEntries(
        Object.entries(pages).map(([id, page]) => [id, { id, tag: 'page', ...page } as PageRecord]),
      ),
    },
  });
  const alerts: string[][] = [];
  const processor = await buildQuorvexProcessor({
    // An alert without a message is recorded as one word, not as a title followed by undefined.
    alert: (title, message) => alerts.push(message === undefined ? [title] : [title, message]),
    dispatch: store.dispatch,
    // Reads the store on each call, so the processor sees the current state and not the one from
    // its creation.
    getApplicationState: () => store.getState().appState,
    isInDevelopment,
    firebase,
    platformOS: 'web',
    getLanguageLocale: () => 'es-MX',
    buildEvaluator: evaluateVarFactoryWithProcessor({}),
  });
  return {
    firebase,
    processor,
    root: processor.root,
    store,
    getState: () => store.getState().appState,
    /** Runs one step; gives its outcomes and the alerts that it showed. */
    call: async (
      type: FunctionType,
      inputs: UnknownRecord = {},
      context: Partial<FunctionCallContext> = {},
    ) => {
      // Emptied in place because the processor's alert function holds this very array.
      alerts.length = 0;
      const { outcomes } = await callStep(type, inputs, { processor, ...context });
      // The alerts are copied so that the next call's clearing doesn't empty a result already
      // handed out. `outcomes` is new for each call and stays live.
      return { outcomes, alerts: [...alerts] };
    },
    stop: async () => {
      // The processor goes first, while the connection it was built with is still open.
      processor.destroy();
      await firebase.close();
    },
  };
}
