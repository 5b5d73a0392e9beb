/*
 * Answers for Google and Facebook sign-in, for ads and for two modules that exist on Android
 * alone. `playOptionalLibraries` gathers them in a table for one run and then lays `changes` over
 * it, which is where a test can put a method from `failsWith`. Who is signed in is kept in
 * closures, so each run starts from the same state.
 */
import type { App } from '../device/app';
import { constants, idle, type NativeModule, type Play } from './play';

/** A native method that fails with this code. */
export const failsWith = (code: string) => async () => {
  // The function is async, so the caller gets a rejected promise. The script can compare `code`
  // with a module's constants: `failsWith('closed')` matches `SIGN_IN_CANCELLED`.
  throw Object.assign(new Error(`Failed with ${code}`), { code });
};

function playGoogle(): NativeModule {
  // Somebody has signed in before.
  let isSignedIn = true;
  return {
    ...constants({ SIGN_IN_CANCELLED: 'closed', IN_PROGRESS: 'busy', PLAY_SERVICES_NOT_AVAILABLE: 'noPlay' }),
    configure: async () => {},
    playServicesAvailable: async () => true,
    revokeAccess: async () => null,
    hasPreviousSignIn: () => isSignedIn,
    signIn: async () => {
      isSignedIn = true;
      return { idToken: 'token-of-google' };
    },
    signOut: async () => {
      isSignedIn = false;
    },
  };
}

function playFacebook(app: App): Record<string, NativeModule> {
  // Undefined until a login and again after a logout. `getCurrentAccessToken` reads it when its
  // callback runs, not when it is called.
  let token: object | undefined;
  return {
    FBLoginManager: {
      logInWithPermissions: async () => {
        token = { accessToken: 'token-of-facebook' };
        return { isCancelled: false };
      },
      logOut: () => {
        token = undefined;
      },
    },
    FBAccessToken: { getCurrentAccessToken: (done: (token?: object) => void) => app.soon(() => done(token)) },
  };
}

const otherAdKinds =
  'AppOpen Consent IconAd Native PictureInPicture Pool Rewarded RewardedInterstitial SwipeableInterstitialAd';

/**
 * Each word of `otherAdKinds` becomes an empty module, so `Pool` gives
 * `RNGoogleMobileAdsPoolModule`.
 */
const ads = {
  ...Object.fromEntries(otherAdKinds.split(' ').map((kind) => [`RNGoogleMobileAds${kind}Module`, {}])),
  RNAppModule: idle('eventsNotifyReady', 'eventsAddListener', 'eventsRemoveListener'),
  RNGoogleMobileAdsModule: { initialize: async () => [] },
  RNGoogleMobileAdsInterstitialModule: {
    ...idle('interstitialLoad', 'interstitialDestroy'),
    interstitialShow: async () => {},
  },
};

/** Their native sides, with a user who agrees to everything. `changes` replaces single methods. */
export const playOptionalLibraries =
  (changes: Record<string, NativeModule> = {}): Play =>
  (app) => {
    const isAndroid = app.device.os === 'android';
    const native: Record<string, NativeModule> = {
      RNGoogleSignin: playGoogle(),
      ...playFacebook(app),
      ...ads,
      ...(isAndroid && { OtpVerify: { getOtp: async () => true } }),
    };
    // Merges method by method, so a module keeps those that aren't named. A new object is made
    // each time because `ads` is shared between runs and must not change. An unknown name adds a
    // module.
    for (const [name, methods] of Object.entries(changes)) native[name] = { ...native[name], ...methods };
    return {
      native,
      expo: isAndroid ? { ExpoCellular: { getCarrierNameAsync: async () => 'Telcel' } } : undefined,
    };
  };
