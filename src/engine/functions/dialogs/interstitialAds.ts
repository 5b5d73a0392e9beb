import type { FunctionType } from '../contract';

/** Shows an advertisement over the whole screen. */
export const interstitialAds: FunctionType<never, 'onLoaded' | 'onOpened' | 'onClicked' | 'onClosed'> = ({
  report,
  processor: { root },
}) => {
  root.openAdMobInterstitialAds({
    isOpened: true,
    onLoaded: () => void report('onLoaded'),
    onOpened: () => void report('onOpened'),
    onClicked: () => void report('onClicked'),
    onClosed: () => {
      root.openAdMobInterstitialAds({ isOpened: false });
      void report('onClosed');
    },
  });
};
