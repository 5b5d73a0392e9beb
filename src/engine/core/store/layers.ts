import type { AppState } from './appState';
import type { RootState } from './store';

/**
 * What can stand on the screen, the lowest first. Drawing, the keyboard's focus
 * and the back button all follow this order. Toasts cover nothing and lie above it all.
 */

/** Steps open these over all pages. */
export const overlayOrder = [
  'camera',
  'inputDialog',
  'alert',
  'question',
  'loader',
  'advertisement',
  'imageViewer',
] as const;

const layerOrder = ['page', 'sheet', 'sideMenu', ...overlayOrder, 'message'] as const;

export type OverlayName = (typeof overlayOrder)[number];
export type LayerName = (typeof layerOrder)[number];

const pageOnTop = ({ buildOrders, routeStack }: AppState) =>
  buildOrders?.pages?.[routeStack?.at(-1)?.pageId ?? ''];

const isOpen: Record<LayerName, (state: RootState) => unknown> = {
  page: () => true,
  // "Open" holds for the whole app, but not every page has a sheet or shows the menu.
  sheet: ({ appState }) =>
    appState.bottomMenuContext.isOpened && pageOnTop(appState)?.bottomMenuSheet?.active,
  sideMenu: ({ appState }) =>
    appState.sideMenuContext.isOpened &&
    pageOnTop(appState)?.sideMenu &&
    appState.buildOrders?.menus?.sideMenu,
  camera: ({ appState }) => appState.openCameraParams?.isOpened,
  inputDialog: ({ appState }) => appState.openInputDialog?.isOpened,
  alert: ({ appState }) => appState.openAlert?.isOpened,
  question: ({ appState }) => appState.openConfirmAlert?.isOpened,
  loader: ({ appState }) => appState.loadingPageContext.isOpened,
  advertisement: ({ appState }) => appState.openAdMobInterstitialAds?.isOpened,
  imageViewer: ({ appState }) => appState.openImageViewer.isOpened,
  message: ({ messages }) => messages.alerts.length > 0,
};

/** The one layer that takes touches, keys and the back button. */
export const selectTopLayer = (state: RootState): LayerName =>
  layerOrder.findLast((layer) => isOpen[layer](state)) ?? 'page';
