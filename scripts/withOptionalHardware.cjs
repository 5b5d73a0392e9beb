const { withAndroidManifest } = require('expo/config-plugins');

/**
 * Expo's plugin for Google Play. It takes the hardware behind each permission for
 * required, and hides the app from devices without it, unless the manifest says otherwise.
 */
const hardware = ['camera', 'camera.autofocus', 'location', 'wifi'];

module.exports = (config) =>
  withAndroidManifest(config, (config) => {
    const { manifest } = config.modResults;
    manifest['uses-feature'] = [
      ...(manifest['uses-feature'] ?? []),
      ...hardware.map((name) => ({
        $: { 'android:name': `android.hardware.${name}`, 'android:required': 'false' },
      })),
    ];
    return config;
  });
