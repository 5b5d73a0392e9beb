import { useEffect } from 'react';
import type { AdMobInterstitialAdsContext } from '../../core/model';

interface Props {
  adMobInterstitialAdsContext: AdMobInterstitialAdsContext;
}

/** This build has no ad service: the ad is over at once, and the steps that wait for its end go on. */
export function AdMobInterstitialAdsRenderer({ adMobInterstitialAdsContext: { onClosed } }: Props) {
  useEffect(() => onClosed?.(), [onClosed]);
  return null;
}
