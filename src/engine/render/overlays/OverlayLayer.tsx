import type {
  AdMobInterstitialAdsContext,
  AlertContext,
  CameraContext,
  ConfirmAlertContext,
  ImageViewerContext,
  InputDialogContext,
  LoadingPageContext,
} from '../../core/model';
import { AdMobInterstitialAdsRenderer } from './AdMobInterstitialAdsRenderer';
import { CameraQRender } from './CameraQRender';
import { AlertRenderer, ConfirmAlertRenderer, InputDialogRenderer } from './dialogs';
import { ImageViewerRenderer } from './ImageViewerRenderer';
import { LoadingPageRenderer } from './LoadingPageRenderer';

export interface OverlayContexts {
  cameraContext?: CameraContext;
  inputDialogContext?: InputDialogContext;
  alertContext?: AlertContext;
  confirmAlertContext?: ConfirmAlertContext;
  loadingPageContext?: LoadingPageContext;
  adMobInterstitialAdsContext?: AdMobInterstitialAdsContext;
  imageViewerContext?: ImageViewerContext;
}

interface Props extends OverlayContexts {
  loadingLottieSrc?: string;
}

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
