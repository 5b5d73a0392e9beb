import { applyMiddleware, legacy_createStore as createStore, type Middleware, type Store } from 'redux';
import type { AuthUser, KeyValueStore } from '../../../platform/contracts';
import type { BuildOrders } from '../model';
import {
  type AppAction,
  buildAppBootAction,
  buildAppResetAction,
  buildAppSetCustomFontNameAction,
} from './actions';
import { type AppState, buildApplicationStateReducer } from './appState';
import { flatBuildOrdersControls } from './controlIndex';
import {
  type AuthState,
  buildPreviewerReducer,
  type PreviewerAction,
  type PreviewerState,
  previewerActionTypes,
  reduceAuth,
} from './previewerState';
import { syncApplicationDbCache, syncApplicationLocalStorage } from './storeEffects';

export interface RootState {
  auth: AuthState;
  previewer: PreviewerState;
  appState: AppState;
}

export interface AppStore extends Omit<Store<RootState>, 'dispatch'> {
  /** Applies the action before it returns. What a reducer throws reaches the caller and changes nothing. */
  dispatch<Action extends { type: unknown; payload?: unknown }>(action: Action): Action;
}

/** The one store of an app run. It starts with the embedded definition. */
export function createAppStore({
  appId,
  projectId,
  buildOrders,
  storage,
}: {
  appId: string;
  projectId: string;
  buildOrders: BuildOrders;
  storage: KeyValueStore;
}): AppStore {
  const flattedControls = flatBuildOrdersControls(buildOrders);
  const reduceApp = buildApplicationStateReducer({ appId, projectId, buildOrders, flattedControls });
  const reducePreviewer = buildPreviewerReducer(appId);

  const reduce = (state: RootState | undefined, { action }: Parcel): RootState => {
    const auth = reduceAuth(state?.auth, action);
    const previewer = reducePreviewer(state?.previewer, action);
    const appState = reduceApp(state?.appState, action as AppAction | undefined);
    const isSame = auth === state?.auth && previewer === state.previewer && appState === state.appState;
    return isSame ? state : { auth, previewer, appState };
  };
  // The local data's effect stands outside: its listeners hear of a change last.
  const effects = applyMiddleware(
    syncApplicationLocalStorage(storage),
    syncApplicationDbCache(storage),
    packAction,
  );
  return createStore(reduce, effects) as unknown as AppStore;
}

/** Redux takes only texts as types, and some of ours are numbers: our actions travel inside one of its own. */
interface Parcel {
  type: 'parcel';
  action?: AppAction | PreviewerAction;
}

const packAction: Middleware = () => (next) => (action) => {
  next({ type: 'parcel', action });
  return action;
};

const buildDispatcher =
  <Arguments extends unknown[]>(build: (...payload: Arguments) => AppAction | PreviewerAction) =>
  (store: AppStore) =>
  (...payload: Arguments): void => {
    store.dispatch(build(...payload));
  };

export const appBootAction = buildDispatcher(buildAppBootAction);
export const appResetAction = buildDispatcher(buildAppResetAction);
export const appSetCustomFontName = buildDispatcher(buildAppSetCustomFontNameAction);
export const setRendererCurrentUser = buildDispatcher((payload?: AuthUser) => ({
  type: previewerActionTypes.SET_RENDERER_CURRENT_USER,
  payload,
}));
export const updateApplicationPreloadedSplashScreens = buildDispatcher(
  (payload: Record<string, { splashScreenUrl: string }>) => ({
    type: previewerActionTypes.UPDATE_APPLICATION_PRELOADED_SPLASH_SCREENS,
    payload,
  }),
);
export const updateApplicationAppNotUpdated = buildDispatcher(() => ({
  type: previewerActionTypes.SET_APPLICATION_IS_APP_NOT_UPDATED,
}));
