import type { FunctionType } from '../contract';

/** Shows an advertisement over the whole screen. */
export const interstitialAds: FunctionType<never, 'onLoaded' | 'onOpened' | 'onClicked' | 'onClosed'> = ({
  callbacks,
  executeProcesses,
  processor: { root },
}) => {
  root.openAdMobInterstitialAds({
    isOpened: true,
    onLoaded: () => void executeProcesses(undefined, callbacks.onLoaded),
    onOpened: () => void executeProcesses(undefined, callbacks.onOpened),
    onClicked: () => void executeProcesses(undefined, callbacks.onClicked),
    onClosed: () => {
      root.openAdMobInterstitialAds({ isOpened: false });
      void executeProcesses(undefined, callbacks.onClosed);
    },
  });
};
