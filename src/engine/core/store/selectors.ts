/*
 * Picks single values out of the root state, so that callers need not know which slice holds them.
 * The functions take the whole state, read one slice and keep nothing between calls. They build no
 * objects or lists of their own; one that did would give a new reference at each call and break
 * the rule below.
 */
import type { RootState } from './store';

/** What components read of the store. Each gives the stored value itself, so an equal result means no new drawing. */

export const selectApplicationId = ({ appState }: RootState) => appState.appId;
export const selectProjectId = ({ appState }: RootState) => appState.projectId;
export const selectApplicationBuildOrders = ({ appState }: RootState) => appState.buildOrders;
export const selectApplicationRouteStack = ({ appState }: RootState) => appState.routeStack;
export const selectApplicationIsLoadingPageContext = ({ appState }: RootState) => appState.loadingPageContext;
export const selectApplicationSideMenuContext = ({ appState }: RootState) => appState.sideMenuContext;
export const selectApplicationBottomMenuContext = ({ appState }: RootState) => appState.bottomMenuContext;
export const selectApplicationCameraContext = ({ appState }: RootState) => appState.openCameraParams;
export const selectApplicationInputDialogContext = ({ appState }: RootState) => appState.openInputDialog;
export const selectApplicationAlertContext = ({ appState }: RootState) => appState.openAlert;
export const selectApplicationConfirmAlertContext = ({ appState }: RootState) => appState.openConfirmAlert;
export const selectApplicationAdMobInterstitialAdsContext = ({ appState }: RootState) =>
  appState.openAdMobInterstitialAds;
export const selectApplicationImageViewer = ({ appState }: RootState) => appState.openImageViewer;
export const selectApplicationCustomFontName = ({ appState }: RootState) => appState.customFontName;
/**
 * Gives undefined while there is no definition, or one without configurations.
 */
export const selectApplicationCustomFontUrl = ({ appState }: RootState) =>
  appState.buildOrders?.configurations?.customFontUrl;
/**
 * The || makes an empty name count as missing too, which ?? would let through.
 */
export const selectApplicationFontFamily = ({ appState }: RootState) =>
  appState.buildOrders?.fontFamily || 'Arial';

/**
 * The last alert in the list is the top one; an empty list gives undefined.
 */
export const selectTopAlert = ({ messages }: RootState) => messages.alerts.at(-1);
export const selectToast = ({ messages }: RootState) => messages.toast;

export const selectCurrentRendererUser = ({ auth }: RootState) => auth.rendererCurrentUser;
/**
 * The screens are keyed by app id. Before an app has been opened there is no id to look up, and
 * the result is undefined, as it is for an id without a screen.
 */
export const selectPreloadedSplashScreenById = ({ previewer }: RootState) =>
  previewer.lastApplicationOpenedId
    ? previewer.preloadedSplashScreens[previewer.lastApplicationOpenedId]
    : undefined;
export const selectApplicationIsAppNotUpdatedOpened = ({ previewer }: RootState) =>
  previewer.isAppNotUpdatedOpened;
