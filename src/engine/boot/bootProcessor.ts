import type { KeyValueStore } from '../../platform/contracts';
import { goOn, withTimeLimit } from '../../platform/timeLimits';
import { getRenderConfig } from '../../settings';
import type { UnknownRecord } from '../core/model';
import { buildQuorvexProcessor } from '../core/processor/processor';
import type { PlatformAlert, Processor, RootProcessor } from '../core/processor/processorTypes';
import { buildAppBootLocalStorageAction } from '../core/store/actions';
import { bootDbCache } from '../core/store/dbCache';
import { getLocalDataKey } from '../core/store/localData';
import type { AppStore } from '../core/store/store';
import { parseJson, valueIsRecord } from '../core/values';
import type { FunctionDefinitions } from '../functions/contract';
import { evaluateVarFactoryWithProcessor } from '../functions/entryVars';
import { hasMemberToken } from '../functions/push/formerToken';
import { leaveDevice, type MemberDevice } from './leaveDevice';
import { bootPerAppSdks } from './payments/perAppSdks';

export interface BootServices extends MemberDevice {
  store: AppStore;
  functionDefinitions: FunctionDefinitions;
  alert: PlatformAlert;
  platformOS: RootProcessor['platformOS'];
  getLanguageLocale: () => string;
}

/**
 * Brings the engine up for one app: the processor with its user, then what the
 * device keeps. Nothing that is refused, damaged or out of reach ends the start.
 */
export const buildBootProcessor =
  ({ store, functionDefinitions, ...services }: BootServices) =>
  async (appId: string): Promise<Processor> => {
    const { firebase, keyValueStore } = services;
    const onLoggedOut = () => leaveDevice(services, appId);
    const processor = await buildQuorvexProcessor({
      ...services,
      dispatch: store.dispatch,
      getApplicationState: () => store.getState().appState,
      isInDevelopment: getRenderConfig().isRenderer,
      onLoggedOut,
      buildEvaluator: evaluateVarFactoryWithProcessor(functionDefinitions),
    });
    // The service may have ended the session while the app was closed.
    if (!firebase.auth().currentUser && (await hasMemberToken(keyValueStore))) onLoggedOut();

    const sdks = bootPerAppSdks(firebase.database(), appId).catch(() => {
      // Only members may read them.
      if (firebase.auth().currentUser) console.warn('The settings of outside SDKs could not be read');
    });
    if (processor.root.userInfo) {
      await withTimeLimit('sdkSettings', sdks, goOn);
    } else {
      services.alert(
        'No pudimos cargar tus datos',
        'Revisa tu conexión a internet. Seguiremos intentándolo.',
      );
    }

    await bootDbCache(store, keyValueStore, appId).catch(() =>
      console.warn('The database cache of this device could not be read'),
    );
    store.dispatch(buildAppBootLocalStorageAction(await readLocalData(keyValueStore, appId)));
    return processor;
  };

/** Nothing where they can't be read, which is not the same as empty. */
async function readLocalData(store: KeyValueStore, appId: string): Promise<UnknownRecord | undefined> {
  try {
    const data = parseJson(await store.get(getLocalDataKey(appId)));
    return valueIsRecord(data) ? data : {};
  } catch {
    return undefined;
  }
}
