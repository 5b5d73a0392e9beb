import type { Ads } from '../contracts';

/** For builds without an ad service: an ad is over at once. */
export const noAds: Ads = {
  showInterstitial: ({ onClosed }) => {
    onClosed?.();
    return () => {};
  },
};
