/**
 * Libraries that a build carries only when their setting is given; each is
 * undefined otherwise. The conditions name the variables themselves, so that
 * the bundler sees them fail and leaves the library out. For the native side,
 * scripts/linkedLibraries.cjs decides by the same settings.
 */

export const googleSignInLibrary: typeof import('@react-native-google-signin/google-signin') | undefined = (
  process.env.EXPO_OS === 'ios'
    ? process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID_IOS
    : process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID_ANDROID
)
  ? require('@react-native-google-signin/google-signin')
  : undefined;

export const facebookLibrary: typeof import('react-native-fbsdk-next') | undefined = process.env
  .EXPO_PUBLIC_FACEBOOK_APP_ID
  ? require('react-native-fbsdk-next')
  : undefined;

export const adsLibrary: typeof import('react-native-google-mobile-ads') | undefined = (
  process.env.EXPO_OS === 'ios'
    ? process.env.EXPO_PUBLIC_ADMOB_APP_ID_IOS
    : process.env.EXPO_PUBLIC_ADMOB_APP_ID_ANDROID
)
  ? require('react-native-google-mobile-ads')
  : undefined;

// iOS lets no app read text messages, and no longer tells the carrier.

export const smsLibrary: typeof import('react-native-otp-verify') | undefined =
  process.env.EXPO_OS === 'android' && process.env.EXPO_PUBLIC_READ_SMS === 'true'
    ? require('react-native-otp-verify')
    : undefined;

export const cellularLibrary: typeof import('expo-cellular') | undefined =
  process.env.EXPO_OS === 'android' && process.env.EXPO_PUBLIC_READ_CARRIER === 'true'
    ? require('expo-cellular')
    : undefined;
