const { readSettings } = require('./scripts/settings.cjs');

/** Cloud Messaging needs a Firebase project: without its service files the native builds leave the library out. */
const { GOOGLE_SERVICES_ANDROID, GOOGLE_SERVICES_IOS } = readSettings();
const leftOut = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies:
    GOOGLE_SERVICES_ANDROID || GOOGLE_SERVICES_IOS
      ? {}
      : { '@react-native-firebase/app': leftOut, '@react-native-firebase/messaging': leftOut },
};
