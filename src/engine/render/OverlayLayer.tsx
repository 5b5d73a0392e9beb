/*
 * Draws the layers that lie in front of the pages, each from its own context passed in as a prop.
 * A layer is mounted only while its context has `isOpened` set, so closing it unmounts it and
 * drops the state it held.
 */
import { AdMobInterstitialAdsRenderer } from './AdMobInterstitialAdsRenderer';
import type { AppRendererProps } from './AppRenderer';
import { CameraQRender } from './CameraQRender';
import { AlertRenderer, ConfirmAlertRenderer, InputDialogRenderer } from './dialogs';
import { ImageViewerRenderer } from './ImageViewerRenderer';
import { LoadingPageRenderer } from './LoadingPageRenderer';

/**
 * Picked from the app renderer's props, so the types of the contexts follow that declaration. Only
 * the animation to fall back on is added here.
 */
type Props = Pick<
  AppRendererProps,
  | 'cameraContext'
  | 'inputDialogContext'
  | 'alertContext'
  | 'confirmAlertContext'
  | 'loadingPageContext'
  | 'adMobInterstitialAdsContext'
  | 'imageViewerContext'
> & { loadingLottieSrc?: string };

/** What steps have opened in front of the pages; the later ones lie above the earlier ones. */
export function OverlayLayer({
  cameraContext,
  inputDialogContext,
  alertContext,
  confirmAlertContext,
  loadingPageContext,
  adMobInterstitialAdsContext,
  imageViewerContext,
  loadingLottieSrc,
}: Props) {
  // Sibling order decides the stacking: with the camera and an alert both open, the alert covers
  // the camera. An absent context draws nothing. The loading page uses `||`, so an empty
  // `lottieUrl` also falls back to `loadingLottieSrc`.
  return (
    <>
      {cameraContext?.isOpened && <CameraQRender cameraContext={cameraContext} />}
      {inputDialogContext?.isOpened && <InputDialogRenderer inputDialogContext={inputDialogContext} />}
      {alertContext?.isOpened && <AlertRenderer alertContext={alertContext} />}
      {confirmAlertContext?.isOpened && <ConfirmAlertRenderer confirmAlertContext={confirmAlertContext} />}
      {loadingPageContext?.isOpened && (
        <LoadingPageRenderer src={loadingPageContext.lottieUrl || loadingLottieSrc} />
      )}
      {adMobInterstitialAdsContext?.isOpened && (
        <AdMobInterstitialAdsRenderer adMobInterstitialAdsContext={adMobInterstitialAdsContext} />
      )}
      {imageViewerContext?.isOpened && <ImageViewerRenderer imageViewerContext={imageViewerContext} />}
    </>
  );
}
