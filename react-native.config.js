/** Cloud Messaging needs a Firebase project: without its service files the native builds leave the library out. */
const isConfigured = Boolean(process.env.GOOGLE_SERVICES_ANDROID || process.env.GOOGLE_SERVICES_IOS);
const leftOut = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: isConfigured
    ? {}
    : { '@react-native-firebase/app': leftOut, '@react-native-firebase/messaging': leftOut },
};
