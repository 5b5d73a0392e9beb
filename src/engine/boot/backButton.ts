import type { RootProcessor } from '../core/processor/processorTypes';
import { type LayerName, selectTopLayer } from '../core/store/layers';
import { answerAlert } from '../core/store/messages';
import { closeBottomMenu, closedDialog, closeSideMenu } from '../core/store/overlays';
import { selectTopAlert } from '../core/store/selectors';
import type { AppStore } from '../core/store/store';

/**
 * The back button closes what stands on top, and goes back a page only when
 * nothing does. A closed dialog runs none of its outcomes.
 */
export function pressBack(root: RootProcessor, store: AppStore): void {
  const state = store.getState();
  const { openCameraParams, openAdMobInterstitialAds } = state.appState;
  const close: Record<LayerName, () => void> = {
    page: () => root.routing.goBack(),
    sheet: () => closeBottomMenu(root),
    sideMenu: () => closeSideMenu(root),
    // As the camera's own close button.
    camera: openCameraParams?.onClose ?? (() => root.openCamera({ isOpened: false })),
    inputDialog: () => root.openInputDialog(closedDialog),
    alert: () => root.openAlert(closedDialog),
    question: () => root.openConfirmAlert(closedDialog),
    // While the loader is up, steps are under way that count on this page.
    loader: () => {},
    advertisement: () => openAdMobInterstitialAds?.onClosed?.(),
    imageViewer: () => root.openImageViewer({ isOpened: false }),
    message: () => answerAlert(store.dispatch, selectTopAlert(state)!.key),
  };
  close[selectTopLayer(state)]();
}
