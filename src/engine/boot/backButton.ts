import type { CameraContext } from '../core/model';
import type { RootProcessor } from '../core/processor/processorTypes';
import type { AppState } from '../core/store/appState';
import { closeBottomMenu, closedDialog } from '../core/store/overlays';

/** What can stand above a page, as the store holds it. */
export type Layers = Partial<
  Pick<
    AppState,
    | 'loadingPageContext'
    | 'openImageViewer'
    | 'openAdMobInterstitialAds'
    | 'openConfirmAlert'
    | 'openAlert'
    | 'openInputDialog'
    | 'openCameraParams'
    | 'bottomMenuContext'
    | 'sideMenuContext'
  >
>;

/**
 * The hardware back button, or Escape: closes what stands on top, and goes back
 * a page only when nothing does. A closed dialog runs none of its outcomes.
 */
export function pressBack(root: RootProcessor, layers: Layers, dismissTopMessage: () => boolean): void {
  if (dismissTopMessage()) return;

  const pageId = root.routing.getCurrentPageId();
  const { pages, menus } = root.getBuildOrders() ?? {};
  const page = pageId === undefined ? undefined : pages?.[pageId];
  const topmostFirst: [layer: { isOpened: boolean } | undefined, close: () => void][] = [
    // While the loader is up, steps are under way that count on this page.
    [layers.loadingPageContext, () => {}],
    [layers.openImageViewer, () => root.openImageViewer({ isOpened: false })],
    [layers.openAdMobInterstitialAds, () => layers.openAdMobInterstitialAds?.onClosed?.()],
    [layers.openConfirmAlert, () => root.openConfirmAlert(closedDialog)],
    [layers.openAlert, () => root.openAlert(closedDialog)],
    [layers.openInputDialog, () => root.openInputDialog(closedDialog)],
    [layers.openCameraParams, () => closeCamera(root, layers.openCameraParams)],
    // Both menus stay open in the store when a page without them comes up.
    [page?.bottomMenuSheet?.active ? layers.bottomMenuContext : undefined, () => closeBottomMenu(root)],
    [page?.sideMenu && menus?.sideMenu ? layers.sideMenuContext : undefined, () => closeSideMenu(root)],
  ];
  const top = topmostFirst.find(([layer]) => layer?.isOpened);
  if (top) top[1]();
  else root.routing.goBack();
}

/** As the camera's own close button. */
function closeCamera(root: RootProcessor, camera: CameraContext | undefined): void {
  if (typeof camera?.onClose === 'function') camera.onClose();
  else root.openCamera({ isOpened: false });
}

function closeSideMenu(root: RootProcessor): void {
  root.setIsSideMenuOpened(false);
  root.isSideMenuOpened = false;
}
