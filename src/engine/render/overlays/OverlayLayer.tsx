/*
 * Turns the overlay records of the store into a stack of layers, one for each overlay that is
 * open. Each record's isOpened flag decides whether its renderer is drawn, and overlayOrder alone
 * decides what lies over what. Every drawn overlay is wrapped in a Layer, which hides it from the
 * screen reader while another is on top. The three dialogs also get a key from their record, so
 * that a new record means a new dialog.
 */
import type { ReactNode } from 'react';
import type {
  AdMobInterstitialAdsContext,
  AlertContext,
  CameraContext,
  ConfirmAlertContext,
  ImageViewerContext,
  InputDialogContext,
  LoadingPageContext,
} from '../../core/model';
import { type OverlayName, overlayOrder } from '../../core/store/layers';
import { Layer } from '../page/Layer';
import { AdMobInterstitialAdsRenderer } from './AdMobInterstitialAdsRenderer';
import { AlertRenderer } from './AlertRenderer';
import { CameraQRender } from './CameraQRender';
import { ConfirmAlertRenderer, InputDialogRenderer } from './dialogs';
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
  /**
   * Used when the loader's record has no lottieUrl of its own; an empty text counts as none.
   */
  loadingLottieSrc?: string;
}

/** What steps have opened in front of the pages. */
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
  // A closed overlay leaves a falsy value here. The Record type makes the compiler ask for an
  // entry for each name in OverlayName.
  const drawn: Record<OverlayName, ReactNode> = {
    camera: cameraContext?.isOpened && <CameraQRender cameraContext={cameraContext} />,
    inputDialog: inputDialogContext?.isOpened && (
      <InputDialogRenderer key={keyOf(inputDialogContext)} inputDialogContext={inputDialogContext} />
    ),
    alert: alertContext?.isOpened && <AlertRenderer key={keyOf(alertContext)} alertContext={alertContext} />,
    question: confirmAlertContext?.isOpened && (
      <ConfirmAlertRenderer key={keyOf(confirmAlertContext)} confirmAlertContext={confirmAlertContext} />
    ),
    loader: loadingPageContext?.isOpened && (
      <LoadingPageRenderer src={loadingPageContext.lottieUrl || loadingLottieSrc} />
    ),
    advertisement: adMobInterstitialAdsContext?.isOpened && (
      <AdMobInterstitialAdsRenderer adMobInterstitialAdsContext={adMobInterstitialAdsContext} />
    ),
    imageViewer: imageViewerContext?.isOpened && (
      <ImageViewerRenderer imageViewerContext={imageViewerContext} />
    ),
  };
  // Later siblings are painted over earlier ones, so the order comes from overlayOrder and not
  // from the object above.
  return overlayOrder
    .filter((name) => drawn[name])
    .map((name) => (
      <Layer key={name} name={name}>
        {drawn[name]}
      </Layer>
    ));
}

/**
 * Held weakly: a record that nothing else uses can be collected along with its number.
 */
const keys = new WeakMap<object, number>();
let lastKey = 0;

/** A dialog that takes another's place starts afresh: nothing typed, and shielded from a second press. */
function keyOf(record: object) {
  // Goes by identity, not content. The same object keeps its number through redraws, while a copy
  // with equal fields gets the next one and mounts the dialog anew.
  if (!keys.has(record)) keys.set(record, ++lastKey);
  return keys.get(record);
}
