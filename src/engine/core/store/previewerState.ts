/*
 * Two reducers, one for the current user and one for what the previewer remembers about opened
 * apps. Both receive the app's own actions as well as the ones defined here, and return the same
 * state object for an action they do not handle.
 */
import type { AuthUser } from '../../../platform/contracts';
import { type AppAction, appActionTypes } from './actions';

/** The parts of the store that only the build which previews apps changes. */

export interface AuthState {
  rendererCurrentUser?: AuthUser;
}

export interface PreviewerState {
  lastApplicationOpenedId?: string;
  /** App id -> address of its splash image. */
  preloadedSplashScreens: Record<string, string>;
  isAppNotUpdatedOpened: boolean;
}

/**
 * These values are compared in one switch with the app's action types, so they must differ from
 * all of those; otherwise the earlier case would take the action.
 */
export const previewerActionTypes = {
  SET_RENDERER_CURRENT_USER: '0',
  UPDATE_APPLICATION_PRELOADED_SPLASH_SCREENS: '1',
  SET_APPLICATION_IS_APP_NOT_UPDATED: '2',
} as const;

export type PreviewerAction =
  | { type: typeof previewerActionTypes.SET_RENDERER_CURRENT_USER; payload?: AuthUser }
  | {
      type: typeof previewerActionTypes.UPDATE_APPLICATION_PRELOADED_SPLASH_SCREENS;
      payload: Record<string, { splashScreenUrl: string }>;
    }
  | { type: typeof previewerActionTypes.SET_APPLICATION_IS_APP_NOT_UPDATED };

/**
 * An action without a payload clears the user.
 */
export function reduceAuth(state: AuthState = {}, action: AppAction | PreviewerAction): AuthState {
  return action.type === previewerActionTypes.SET_RENDERER_CURRENT_USER
    ? { rendererCurrentUser: action.payload }
    : state;
}

export const buildPreviewerReducer = (appId: string) => {
  const firstState: PreviewerState = {
    lastApplicationOpenedId: appId,
    preloadedSplashScreens: {},
    isAppNotUpdatedOpened: false,
  };
  return (state = firstState, action: AppAction | PreviewerAction): PreviewerState => {
    switch (action.type) {
      // The last app id and the splash addresses outlive a reset; only the flag goes back.
      case appActionTypes.RESET:
        return { ...state, isAppNotUpdatedOpened: false };
      case appActionTypes.BOOT:
        return { ...state, lastApplicationOpenedId: action.payload.appId };
      case previewerActionTypes.UPDATE_APPLICATION_PRELOADED_SPLASH_SCREENS: {
        // The copy keeps the former state unchanged. New addresses are merged in: { a: 'x' } with
        // { a: { splashScreenUrl: 'y' }, b: { splashScreenUrl: 'z' } } gives { a: 'y', b: 'z' },
        // and ids that the payload leaves out keep theirs.
        const preloadedSplashScreens = { ...state.preloadedSplashScreens };
        for (const [id, { splashScreenUrl }] of Object.entries(action.payload)) {
          preloadedSplashScreens[id] = splashScreenUrl;
        }
        return { ...state, preloadedSplashScreens };
      }
      case previewerActionTypes.SET_APPLICATION_IS_APP_NOT_UPDATED:
        return { ...state, isAppNotUpdatedOpened: true };
      default:
        return state;
    }
  };
};
