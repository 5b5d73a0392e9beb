/**
 * The native libraries that not every build carries, and on which phones these
 * settings link each. src/platform/optionalLibraries.ts loads by the same settings.
 */
function linkedLibraries(settings) {
  const onBoth = (value) => ({ android: value, ios: value });
  const onEach = (name) => ({ android: settings[`${name}_ANDROID`], ios: settings[`${name}_IOS`] });
  return {
    '@react-native-firebase/app': onEach('GOOGLE_SERVICES'),
    '@react-native-firebase/messaging': onEach('GOOGLE_SERVICES'),
    // Pictures in notifications, which only push messages bring.
    'react-native-notify-kit': { android: settings.GOOGLE_SERVICES_ANDROID },
    '@react-native-google-signin/google-signin': onEach('EXPO_PUBLIC_GOOGLE_CLIENT_ID'),
    'react-native-fbsdk-next': onBoth(settings.EXPO_PUBLIC_FACEBOOK_APP_ID),
    'react-native-google-mobile-ads': onEach('EXPO_PUBLIC_ADMOB_APP_ID'),
    'react-native-otp-verify': { android: settings.EXPO_PUBLIC_READ_SMS === 'true' },
    'expo-cellular': { android: settings.EXPO_PUBLIC_READ_CARRIER === 'true' },
    // iOS downloads and shares without them.
    'react-native-blob-util': { android: true },
    'react-native-share': { android: true },
  };
}

/** The names of the libraries that a build for "android" or "ios" goes without. */
exports.leftOutOf = (platform, settings) =>
  Object.entries(linkedLibraries(settings))
    .filter(([, linked]) => !linked[platform])
    .map(([name]) => name);
