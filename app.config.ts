import type { ExpoConfig } from 'expo/config';

/** The build's settings. With a Firebase project of your own, phones also need its two service files. */

// A setting that `.env` leaves empty comes as '', and Expo would take that for a path.
const googleServicesAndroid = process.env.GOOGLE_SERVICES_ANDROID || undefined;
const googleServicesIos = process.env.GOOGLE_SERVICES_IOS || undefined;
const googleKey = process.env.EXPO_PUBLIC_GOOGLE_KEY || undefined;
const releaseNumber = process.env.RELEASE_NUMBER || '1';
if (!/^[1-9]\d*$/.test(releaseNumber) || Number(releaseNumber) > 2_100_000_000) {
  throw new Error(`RELEASE_NUMBER is "${releaseNumber}". It has to be a whole number from 1 to 2100000000.`);
}

const config: ExpoConfig = {
  name: 'Tarvelio',
  slug: 'tarvelio',
  version: '1.0.0',
  scheme: 'tarvelio',
  // Until a page frees it with `rotation`.
  orientation: 'portrait',
  icon: './src/assets/images/icon.png',
  platforms: ['android', 'ios', 'web'],
  ios: {
    bundleIdentifier: process.env.IOS_BUNDLE_ID || 'app.tarvelio.profesionales',
    buildNumber: releaseNumber,
    supportsTablet: true,
    userInterfaceStyle: 'light',
    googleServicesFile: googleServicesIos,
    // Only what the system itself encrypts; else Apple asks at each upload.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      // The system's own dialogs, pickers and menus speak the app's language.
      CFBundleDevelopmentRegion: 'es',
      CFBundleLocalizations: ['es'],
      UIBackgroundModes: ['remote-notification'],
      // Built with Xcode 27, the app can't set it any more, and in dark mode the clock would be white.
      UIStatusBarStyle: 'UIStatusBarStyleDarkContent',
      LSApplicationQueriesSchemes: ['whatsapp', 'waze', 'comgooglemaps', 'tel', 'telprompt'],
      // iOS ends the app without it when somebody presses long on a receipt's picture, and saves it.
      NSPhotoLibraryAddUsageDescription: 'Así puedes guardar la imagen de un comprobante en tus fotos.',
    },
  },
  android: {
    package: process.env.ANDROID_PACKAGE || 'app.tarvelio.profesionales',
    versionCode: Number(releaseNumber),
    googleServicesFile: googleServicesAndroid,
    // The sign-in session would go into Google's backup.
    allowBackup: false,
    // Of the window around the page, which would be black in the system's dark mode. As in ApplicationRunner.tsx.
    backgroundColor: '#eef0f3',
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: { foregroundImage: './src/assets/images/adaptive-icon.png', backgroundColor: '#ffffff' },
  },
  web: { lang: 'es', bundler: 'metro', output: 'single', favicon: './src/assets/images/icon.png' },
  plugins: [
    [
      'expo-splash-screen',
      { image: './src/assets/images/splash.png', imageWidth: 200, backgroundColor: '#ffffff' },
    ],
    // Plugins change the manifest from the last to the first, and the next one takes a default channel out.
    './scripts/withCloudMessaging.cjs',
    [
      'expo-notifications',
      {
        icon: './src/assets/images/notification-icon.png',
        color: '#23818a',
        sounds: ['./src/assets/sounds/custom.mp3'],
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission: 'La cámara se usa para tu foto de perfil y tus comprobantes.',
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Tus fotos se usan para tu perfil y tus comprobantes.',
        microphonePermission: false,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Tu ubicación sirve para encontrar la dirección de tu oficina.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // The app never asks. But the library always compiles its motion code, and Apple refuses that without a text.
        motionUsagePermission:
          'Tarvelio no consulta tu actividad física. Este permiso viene con la función de ubicación y puedes negarlo.',
      },
    ],
    [
      'expo-build-properties',
      {
        // The local backend speaks plain http.
        android: { usesCleartextTraffic: !process.env.EXPO_PUBLIC_FIREBASE_API_KEY },
        ios: {
          // Built with Xcode 27, an app without the scene life cycle ends before its first frame.
          enableSceneSupport: true,
          // Firebase's pods build as static frameworks only.
          ...(googleServicesIos && {
            useFrameworks: 'static',
            forceStaticLinking: ['RNFBApp', 'RNFBMessaging'],
          }),
        },
      },
    ],
    // With its rules, Android copies neither the session nor Firebase's id of the installation to a new phone. With
    // the same id, that one would get no push messages.
    ['expo-secure-store', { faceIDPermission: false }],
    ['react-native-maps', { androidGoogleMapsApiKey: googleKey, iosGoogleMapsApiKey: googleKey }],
    './scripts/withOptionalLibraries.cjs',
    './scripts/withOptionalHardware.cjs',
    './scripts/withAndroidTheme.cjs',
    './scripts/withNativeMends.cjs',
  ],
};

export default config;
