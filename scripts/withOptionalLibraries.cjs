const { AndroidConfig, withPlugins, withPodfile, withSettingsGradle } = require('expo/config-plugins');
const { leftOutOf } = require('./linkedLibraries.cjs');

/** Expo's plugin that sets the native projects up for the libraries whose settings are given, and for no others. */

const {
  EXPO_PUBLIC_GOOGLE_CLIENT_ID_IOS: googleClientIdIos,
  EXPO_PUBLIC_FACEBOOK_APP_ID: facebookAppId,
  FACEBOOK_CLIENT_TOKEN: facebookClientToken,
  EXPO_PUBLIC_ADMOB_APP_ID_ANDROID: androidAppId,
  EXPO_PUBLIC_ADMOB_APP_ID_IOS: iosAppId,
} = Object.fromEntries(Object.entries(process.env).filter(([, value]) => value !== ''));

const pluginsOf = ({ name }) => [
  googleClientIdIos && [
    '@react-native-google-signin/google-signin',
    { iosUrlScheme: googleClientIdIos.split('.').reverse().join('.') },
  ],
  facebookAppId && [
    'react-native-fbsdk-next',
    {
      appID: facebookAppId,
      clientToken: facebookClientToken,
      displayName: name,
      scheme: `fb${facebookAppId}`,
      isAutoInitEnabled: true,
      // It is there to sign in, not to follow people.
      autoLogAppEventsEnabled: false,
      advertiserIDCollectionEnabled: false,
      iosUserTrackingPermission: false,
    },
  ],
  (androidAppId || iosAppId) && [
    'react-native-google-mobile-ads',
    { androidAppId, iosAppId, delayAppMeasurementInit: true },
  ],
];

/** Libraries bring these for uses that the app doesn't make of them. */
const unusedPermissions = [
  'android.permission.ACCESS_NOTIFICATION_POLICY',
  'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
  'android.permission.READ_PHONE_STATE',
  'android.permission.SCHEDULE_EXACT_ALARM',
];

const leftOut = (platform) => JSON.stringify(leftOutOf(platform, process.env));

const replacing = (line, replacement) => (config) => {
  const file = config.modResults;
  if (!line.test(file.contents)) throw new Error(`${file.path} has no line ${line}`);
  file.contents = file.contents.replace(line, replacement);
  return config;
};

/** In a mod, since `npm start` reads this file too, and needs no token. */
const requireClientToken = (config) => {
  if (facebookAppId && !facebookClientToken) {
    throw new Error('FACEBOOK_CLIENT_TOKEN is missing. Without it, the app would end at its start.');
  }
  return config;
};

/** Expo's own modules, which some of the libraries hold, don't heed react-native.config.js. */
const withoutExpoModules = (config) =>
  withPlugins(config, [
    [withPodfile, replacing(/use_expo_modules!.*/, `use_expo_modules!(exclude: ${leftOut('ios')})`)],
    [
      withSettingsGradle,
      replacing(
        /(expoAutolinking\.exclude.*\n)?(expoAutolinking\.useExpoModules\(\))/,
        `expoAutolinking.exclude = ${leftOut('android')}\n$2`,
      ),
    ],
  ]);

module.exports = (config) =>
  withPlugins(config, [
    ...pluginsOf(config).filter(Boolean),
    withoutExpoModules,
    [withPodfile, requireClientToken],
    [withSettingsGradle, requireClientToken],
    [AndroidConfig.Permissions.withBlockedPermissions, unusedPermissions],
  ]);
