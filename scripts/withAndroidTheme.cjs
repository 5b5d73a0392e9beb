const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/** Expo's plugin that has Android draw the app as it is. */
const withoutChanges = [
  // The dark mode of some makers would change the colours of apps that have none.
  { name: 'android:forceDarkAllowed', targetApi: '29' },
  // Else a text can end a word early: its lines would break otherwise than React Native has measured them.
  { name: 'android:useBoundsForWidth', targetApi: '35' },
];

module.exports = (config) =>
  withAndroidStyles(config, (config) => {
    for (const item of withoutChanges) {
      config.modResults = AndroidConfig.Styles.assignStylesValue(config.modResults, {
        ...item,
        add: true,
        value: 'false',
        parent: AndroidConfig.Styles.getAppThemeGroup(),
      });
    }
    return config;
  });
