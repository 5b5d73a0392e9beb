import type { FunctionDefinitionsOfEngine } from './registry';

const types = (...names: (keyof FunctionDefinitionsOfEngine)[]): ReadonlySet<string> => new Set(names);

/** These steps are passed over once the user has left the run's page: they would act on another one. */
export const typesForThePageInFront = types(
  // They lead to another page
  'backSreen',
  'pushWindow',
  'replaceWindow',
  'replaceTopPage',
  // They cover the page, or uncover it
  'openSideMenu',
  'toggleBottomMenu',
  'confirmationAlert',
  'inputDialog',
  'interstitialAds',
  'takePhoto',
  'takeVideo',
  'readQRCode',
  'readBarCode',
  'showFileBrowser',
  'dismissKeyboard',
  // They go on until the page changes
  'setInterval',
  'chronometer',
  'geoFireListenItem',
  'geoFireQuery',
  'geoFireQueryAll',
);

/** A run that signs someone in or out with one of these goes on in the new session. */
export const typesThatChangeTheSession = types(
  'login',
  'signIn',
  'logout',
  'loginWithGoogle',
  'loginWithFacebook',
);
