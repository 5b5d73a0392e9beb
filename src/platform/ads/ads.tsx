/*
 * Connects the ad library to the Ads contract, or uses noAds where there is no library. The choice
 * is made once, when the module loads, and for each kind of ad it also depends on a unit for the
 * platform. An interstitial is shown as soon as it has loaded.
 */
import { Platform } from 'react-native';
import { settings } from '../../settings';
import type { Ads } from '../contracts';
import { adsLibrary } from '../optionalLibraries';
import { noAds } from './noAds';

const interstitialUnit = Platform.select(settings.interstitialAdUnit);
const bannerUnit = Platform.select(settings.bannerAdUnit);

type Library = NonNullable<typeof adsLibrary>;

const interstitialsOf =
  ({ InterstitialAd, AdEventType }: Library, unit: string): Ads['showInterstitial'] =>
  ({ onLoaded, onOpened, onClicked, onClosed }) => {
    const ad = InterstitialAd.createForAdRequest(unit);
    // Set by the first ending, whether the ad closes, fails or is given up, so onClosed is called
    // at most once.
    let isOver = false;
    const giveUp = () => {
      isOver = true;
      ad.destroy();
    };
    // An ad that can't be shown may tell so twice: by an event and by its answer.
    const close = () => {
      if (isOver) return;
      giveUp();
      onClosed?.();
    };
    ad.addAdEventListener(AdEventType.LOADED, () => {
      // A rejected show() ends in `close`, so whoever waits for onClosed goes on.
      ad.show().catch(close);
      onLoaded?.();
    });
    ad.addAdEventListener(AdEventType.OPENED, () => onOpened?.());
    ad.addAdEventListener(AdEventType.CLICKED, () => onClicked?.());
    ad.addAdEventListener(AdEventType.CLOSED, close);
    ad.addAdEventListener(AdEventType.ERROR, close);
    ad.load();
    // Giving up goes past `close`: the caller ends the ad itself and gets no onClosed for it.
    return giveUp;
  };

function bannerOf({ BannerAd, BannerAdSize }: Library, unit: string): Ads['Banner'] {
  const sizes = new Map([
    ['ADAPTIVE_BANNER', BannerAdSize.ANCHORED_ADAPTIVE_BANNER],
    ['MEDIUM_RECTANGLE', BannerAdSize.MEDIUM_RECTANGLE],
    ['LARGE_BANNER', BannerAdSize.LARGE_BANNER],
  ]);
  // A size that the map doesn't know gets the plain BANNER.
  return ({ size }) => <BannerAd unitId={unit} size={sizes.get(size) ?? BannerAdSize.BANNER} />;
}

function connect(library: Library): Ads {
  // Where this fails, each ad fails by itself.
  library
    .MobileAds()
    .initialize()
    .catch(() => {});
  return {
    showInterstitial: interstitialUnit ? interstitialsOf(library, interstitialUnit) : noAds.showInterstitial,
    Banner: bannerUnit ? bannerOf(library, bannerUnit) : undefined,
  };
}

export const ads: Ads = adsLibrary ? connect(adsLibrary) : noAds;
