/*
 * Builds the Redux store from four slices and offers ready-made dispatchers for it. An action
 * passes through the two storage effects to the reducers; once the state has changed, the effects
 * compare it with the one before and write to the device. The dispatchers take the store as an
 * argument, so nothing here holds a store globally.
 */
import { applyMiddleware, combineReducers, legacy_createStore as createStore, type Store } from 'redux';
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
import { type Messages, reduceMessages } from './messages';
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
  messages: Messages;
}

/**
 * Redux's own dispatch type asks for a string as the action's type; this one lets any type through
 * and gives the same action back.
 */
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
  // Indexed before the store exists, so the very first state already finds its controls.
  const flattedControls = flatBuildOrdersControls(buildOrders);
  // The keys here must be those of RootState, since the cast at the end hides a mismatch from the
  // compiler.
  const reduce = combineReducers({
    auth: reduceAuth,
    previewer: buildPreviewerReducer(appId),
    appState: buildApplicationStateReducer({ appId, projectId, buildOrders, flattedControls }),
    messages: reduceMessages,
  });
  // The local data's effect stands outside: its listeners hear of a change last.
  const effects = applyMiddleware(syncApplicationLocalStorage(storage), syncApplicationDbCache(storage));
  // The empty start state makes the reducers supply their own defaults, among them the embedded
  // definition.
  return createStore(reduce, {}, effects) as AppStore;
}

/**
 * Works in three steps: an action builder, then the store, then the builder's own arguments. So
 * appBootAction(store)(app) dispatches buildAppBootAction(app), and the parameter types follow
 * from the builder.
 */
const buildDispatcher =
  <Arguments extends unknown[]>(build: (...payload: Arguments) => AppAction | PreviewerAction) =>
  (store: AppStore) =>
  (...payload: Arguments): void => {
    store.dispatch(build(...payload));
  };

export const appBootAction = buildDispatcher(buildAppBootAction);
export const appResetAction = buildDispatcher(buildAppResetAction);
export const appSetCustomFontName = buildDispatcher(buildAppSetCustomFontNameAction);
/**
 * Called without a user, it dispatches an undefined payload.
 */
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
