import { useEffect } from 'react';
import { ads } from '../../../platform/ads/ads';
import type { AdMobInterstitialAdsContext } from '../../core/model';

interface Props {
  adMobInterstitialAdsContext: AdMobInterstitialAdsContext;
}

/** The ad service draws over the whole screen by itself. A new record gives up the ad of the old one. */
export function AdMobInterstitialAdsRenderer({ adMobInterstitialAdsContext }: Props) {
  useEffect(() => ads.showInterstitial(adMobInterstitialAdsContext), [adMobInterstitialAdsContext]);
  return null;
}
