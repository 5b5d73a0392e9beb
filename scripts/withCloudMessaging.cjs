const {
  AndroidConfig,
  withAndroidManifest,
  withEntitlementsPlist,
  withPlugins,
} = require('expo/config-plugins');
const { settings } = require('tsx/cjs/api').require('../src/settings.ts', __filename);

/** Expo's plugin that sets Cloud Messaging up on each platform that has its service file. */

/** The library's own manifest has an empty channel and a white colour, and Gradle refuses two values for one name. */
const withOurDefaults = (config) =>
  withAndroidManifest(config, (config) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(config.modResults);
    for (const [what, attribute, value] of [
      // So that a message which the system shows by itself comes with the app's sound too.
      ['channel_id', 'android:value', settings.notificationChannel],
      ['color', 'android:resource', '@color/notification_icon_color'],
    ]) {
      const name = `com.google.firebase.messaging.default_notification_${what}`;
      AndroidConfig.Manifest.removeMetaDataItemFromMainApplication(application, name);
      application['meta-data'].push({
        $: { 'android:name': name, [attribute]: value, 'tools:replace': attribute },
      });
    }
    return config;
  });

/** Only a paid Apple account can put an app with this entitlement on an iPhone, also on one's own. */
const withoutPushEntitlement = (config) =>
  withEntitlementsPlist(config, (config) => {
    delete config.modResults['aps-environment'];
    return config;
  });

module.exports = (config) => {
  // The library's plugins change both platforms and fail on one without a file: that one keeps the steps it had.
  const untouched = ['android', 'ios']
    .filter((platform) => !config[platform].googleServicesFile)
    .map((platform) => [platform, { ...config.mods?.[platform] }]);
  const changed = withPlugins(config, [
    '@react-native-firebase/app',
    '@react-native-firebase/messaging',
    withOurDefaults,
  ]);
  Object.assign(changed.mods, Object.fromEntries(untouched));
  return config.ios.googleServicesFile ? changed : withoutPushEntitlement(changed);
};
