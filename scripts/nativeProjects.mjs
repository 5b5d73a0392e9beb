/*
 * Runs Expo's prebuild and export under five sets of settings and asserts what the bundles, the
 * native projects and the autolinking then hold. Each set goes through `inBuild`, which fills in
 * the example settings, makes a temporary copy, generates the projects and hands its callback
 * three readers of the result. The bundles are made when a callback first asks for them, so the
 * Firebase builds, which don't, go without that step. The first assertion that fails ends the run,
 * and the later builds are then not tried.
 */
import assert from 'node:assert/strict';
import { execFileSync, spawnSync } from 'node:child_process';
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseEnv } from 'node:util';
import { root } from './tools.mjs';

/**
 * Makes the bundles and the native projects as docs/own-project.md says, from a copy of `.env.example`:
 * as it is, with all optional libraries, and for a Firebase project. Then checks what they hold.
 */

if (spawnSync('git', ['rev-parse'], { cwd: root }).status !== 0) {
  console.error(
    'This needs git and a clone: git tells which files to copy. A downloaded archive has no such list.',
  );
  process.exit(1);
}

const example = readFileSync(join(root, '.env.example'), 'utf8');
const known = parseEnv(example);

/** The example with these values behind their names. */
function filledIn(settings) {
  // Without this check, a misspelt or renamed setting would change no line, and the build would be
  // tested without it.
  for (const name of Object.keys(settings)) assert.ok(name in known, `.env.example lacks ${name}`);
  // Given `{ RELEASE_NUMBER: '7' }`, the line that starts with `RELEASE_NUMBER=` becomes
  // `RELEASE_NUMBER=7`, and the others stay. A function makes the new line, so a `$` in a value
  // has no special meaning.
  return example.replace(/^(\w+)=.*/gm, (line, name) =>
    name in settings ? `${name}=${settings[name]}` : line,
  );
}

/** Without the settings that the shell has, which would overrule the file. */
const shell = {
  ...Object.fromEntries(Object.entries(process.env).filter(([name]) => !(name in known))),
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};

const optionalSettings = JSON.parse(readFileSync(join(root, 'test/optionalSettings.json'), 'utf8'));

const onBoth = [
  '@react-native-google-signin/google-signin',
  'react-native-fbsdk-next',
  'react-native-google-mobile-ads',
];
/**
 * `optionalAmong` walks through the Android list and returns its matches in that order, and
 * `deepEqual` compares order too. So the Android list has to hold the libraries of the others, in
 * the same sequence. The slashes around a name let packages and source paths match alike:
 * `expo-cellular` is found in `node_modules/expo-cellular/build/x.js`, but not in
 * `expo-cellular-extra`.
 */
const optionalLibraries = {
  android: [...onBoth, 'react-native-otp-verify', 'expo-cellular'],
  ios: onBoth,
  web: [],
};
/** Which of the optional libraries stand among these names or paths. */
const optionalAmong = (names) =>
  optionalLibraries.android.filter((library) => names.some((name) => `/${name}/`.includes(`/${library}/`)));

/** Prebuild only copies them. */
const serviceFiles = {
  android: { file: 'google-services.json', content: '{}' },
  ios: { file: 'GoogleService-Info.plist', content: '<plist><dict/></plist>' },
};

/**
 * Two of these values are looked for after prebuild: `google-key` in the maps set-up of both
 * platforms, and `7` as the build number of both. Change them there too.
 */
const projectSettings = {
  EXPO_PUBLIC_FIREBASE_API_KEY: 'firebase-key',
  EXPO_PUBLIC_FIREBASE_AUTH_DOMAIN: 'example.firebaseapp.com',
  EXPO_PUBLIC_FIREBASE_DATABASE_URL: 'https://example.firebaseio.com',
  EXPO_PUBLIC_FIREBASE_PROJECT_ID: 'example',
  EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET: 'example.firebasestorage.app',
  EXPO_PUBLIC_FIREBASE_SENDER_ID: '1',
  EXPO_PUBLIC_FIREBASE_APP_ID: '1:1:web:1',
  EXPO_PUBLIC_GOOGLE_KEY: 'google-key',
  RELEASE_NUMBER: '7',
};

const manifest = 'android/app/src/main/AndroidManifest.xml';
/**
 * Prebuild names this folder after the app, and the Kotlin folder below after the Android package:
 * a new name or id has to be followed here.
 */
const infoPlist = 'ios/Tarvelio/Info.plist';
const appDelegate = 'ios/Tarvelio/AppDelegate.swift';
const androidCode = 'android/app/src/main/java/app/tarvelio/profesionales';
const mainActivity = `${androidCode}/MainActivity.kt`;
const mainApplication = `${androidCode}/MainApplication.kt`;

/** Runs `check` on a copy of the checkout, so that your own `.env`, `android/` and `ios/` stay as they are. */
function inBuild(settings, check) {
  const folder = mkdtempSync(join(tmpdir(), 'tarvelio-native-'));
  const dotEnv = filledIn(settings);
  const run = ([command, ...args], { cwd = folder, env = shell } = {}) =>
    execFileSync(command, args, { cwd, env, encoding: 'utf8', stdio: 'pipe' });
  const read = (file) => readFileSync(join(folder, file), 'utf8');

  /** What the native build links: React Native's libraries, and Expo's modules but those that the project excludes. */
  const linked = (platform) => {
    const ask = (...args) => JSON.parse(run(['npx', 'expo-modules-autolinking', ...args, '--json']));
    const project = read(platform === 'ios' ? 'ios/Podfile' : 'android/settings.gradle');
    // Reads the list out of the generated file, written as `exclude: ["a"]` in the Podfile or
    // `exclude = ["a"]` in Gradle's settings. Where there is none, nothing is excluded.
    const excluded = JSON.parse(/exclude(?::| =) (\[.*\])/.exec(project)?.[1] ?? '[]');
    const modules = ask('resolve', '--platform', platform === 'ios' ? 'apple' : platform).modules.map(
      ({ packageName }) => packageName,
    );
    return [
      ...Object.keys(ask('react-native-config', '--platform', platform).dependencies),
      ...modules.filter((name) => !excluded.includes(name)),
    ];
  };

  /** The source files in a platform's bundle. */
  const bundled = (platform) => {
    // One export serves all three platforms, so the folder's existence tells later calls that the
    // work is done.
    const bundles = join(folder, 'bundles');
    if (!existsSync(bundles)) {
      // The bundler doesn't follow the copy's link to the packages. It reads the checkout, with the copy's settings.
      // Hermes's compiler doesn't run on every machine, and its bytecode isn't looked at.
      const options = ['--platform', 'all', '--no-bytecode', '--source-maps', '--output-dir', bundles];
      run(['npx', 'expo', 'export', ...options], {
        cwd: root,
        env: { ...shell, ...parseEnv(dotEnv), EXPO_NO_DOTENV: '1' },
      });
    }
    const scripts = `bundles/_expo/static/js/${platform}`;
    return readdirSync(join(folder, scripts))
      .filter((name) => name.endsWith('.map'))
      .flatMap((name) => JSON.parse(read(`${scripts}/${name}`)).sources);
  };

  try {
    // Takes tracked files and new ones that git doesn't ignore, so uncommitted work is tested too.
    // `-z` ends each name with a NUL and leaves unusual characters unquoted.
    const files = run(['git', 'ls-files', '-z', '--cached', '--others', '--exclude-standard'], { cwd: root });
    // The last NUL leaves an empty name, and git still lists a tracked file that is deleted from
    // the disk.
    for (const file of files.split('\0').filter((name) => name && existsSync(join(root, name)))) {
      cpSync(join(root, file), join(folder, file));
    }
    // Written for every build, also where the settings don't name them: a file that merely lies
    // there must not switch push messages on.
    for (const { file, content } of Object.values(serviceFiles)) writeFileSync(join(folder, file), content);
    writeFileSync(join(folder, '.env'), dotEnv);
    // Spares an install for each copy. The removal at the end takes away the link, not the
    // packages behind it.
    symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
    run(['npx', 'expo', 'prebuild', '--no-install']);
    assert.match(read(infoPlist), /UIApplicationSceneManifest/);
    // See withNativeMends.cjs.
    assert.match(read(mainActivity), /fun dispatchTouchEvent.*catch/s);
    // With the `s` flag `.*` crosses lines, so these patterns check the order as well: the extras
    // are replaced before `super.onCreate`, and the listener is cleared after it.
    assert.match(read(mainActivity), /replaceExtras.*super\.onCreate.*clearOnExitAnimationListener/s);
    assert.match(read(mainApplication), /super\.onCreate.*setOkHttpClientFactory.*loadReactNative/s);
    // The live photo's method has to be replaced before the `return`, or that code would never
    // run.
    assert.match(read(appDelegate), /^import Photos$.*PHLivePhoto.*return super\.application/ms);
    // `check` has to be synchronous: the folder is removed as soon as it returns.
    check({ read, linked, bundled });
  } finally {
    rmSync(folder, { recursive: true });
  }
}

// Both libraries of push messages are asked how iOS shows what arrives while the app is open, and the first
// answer counts. Cloud Messaging has to leave it to expo-notifications, which shows the app's own notifications.
const messaging = '@react-native-firebase/messaging';
// Looks into the installed Objective-C source, before the slow builds: the call that forwards the
// notification has to be the last statement of its branch, directly followed by `} else {`.
assert.match(
  readFileSync(
    join(root, 'node_modules', messaging, 'ios/RNFBMessaging/RNFBMessaging+UNUserNotificationCenter.m'),
    'utf8',
  ),
  /willPresentNotification:notification\s+withCompletionHandler:completionHandler\];\s+} else {/,
  `An iPhone with this version of ${messaging} shows no message while the app is open. That is so from 23.8.5
until 26.0.0, which needs another set-up for iOS: stay at 23.8.4, the same for @react-native-firebase/app.`,
);
console.log("✓ On an open iPhone app, Cloud Messaging leaves the app's own notifications alone");

inBuild({}, ({ read, linked, bundled }) => {
  for (const platform of ['android', 'ios', 'web']) assert.deepEqual(optionalAmong(bundled(platform)), []);
  for (const platform of ['android', 'ios']) assert.deepEqual(optionalAmong(linked(platform)), []);
  for (const file of [manifest, infoPlist]) {
    assert.doesNotMatch(
      read(file),
      /facebook|gms\.ads|GADApplication|googleusercontent|Tracking|SKAdNetwork/i,
    );
  }
  assert.match(read(manifest), /READ_PHONE_STATE" tools:node="remove"/);
  console.log('✓ Without settings, no build holds an optional library');

  // Compares the whole list in the file's order, with `NSCameraUsageDescription` giving
  // `NSCamera`. A further permission text, such as one that a new library brings, fails here.
  assert.deepEqual(read(infoPlist).match(/NS\w+(?=UsageDescription)/g), [
    'NSCamera',
    'NSLocationWhenInUse',
    'NSMotion',
    'NSPhotoLibraryAdd',
    'NSPhotoLibrary',
  ]);
  assert.doesNotMatch(read(infoPlist), /Allow \$\(PRODUCT_NAME\)/, "A library's English text is left");
  for (const name of ['RECORD_AUDIO', 'SYSTEM_ALERT_WINDOW']) {
    assert.match(read(manifest), new RegExp(`${name}" tools:node="remove"`));
  }
  assert.match(read(infoPlist), /CFBundleDevelopmentRegion<\/key>\s*<string>es</);
  assert.match(read(manifest), /screenOrientation="portrait"/);
  // The `<` right after the key passes over the separate iPad list, whose key ends in `~ipad`, and
  // the lazy match stops at the end of the first array.
  assert.doesNotMatch(/UISupportedInterfaceOrientations<.*?<\/array>/s.exec(read(infoPlist))[0], /Landscape/);
  // This page is there because `bundled` has run above; without that call the file would be
  // missing.
  assert.match(read('bundles/index.html'), /<html lang="es"/);
  console.log('✓ The app asks only for what it uses, speaks Spanish and stands upright');

  assert.match(read(manifest), /android.hardware.camera" android:required="false"/);
  assert.match(read(manifest), /allowBackup="false".*dataExtractionRules="@xml/);
  const theme = read('android/app/src/main/res/values/styles.xml');
  assert.match(theme, /windowBackground">@color/);
  for (const name of ['forceDarkAllowed', 'useBoundsForWidth'])
    assert.match(theme, new RegExp(`${name}"[^>]*>false`));
  assert.match(read(infoPlist), /ITSAppUsesNonExemptEncryption<\/key>\s*<false/);
  console.log('✓ The stores offer it to devices without a camera, and no backup takes the session along');
});

inBuild(optionalSettings, ({ read, linked, bundled }) => {
  for (const [platform, libraries] of Object.entries(optionalLibraries)) {
    assert.deepEqual(optionalAmong(bundled(platform)), libraries);
    if (platform !== 'web') assert.deepEqual(optionalAmong(linked(platform)), libraries);
  }
  // Without these ids the libraries end the app at its start, or never hear back from the browser.
  assert.match(read(manifest), /ca-app-pub-1~1/);
  assert.match(read('android/app/src/main/res/values/strings.xml'), /facebook-client-token/);
  // The ads' app id differs by platform, ending in `~1` for Android above and in `~2` here, so a
  // mix-up shows.
  for (const text of [
    'ca-app-pub-1~2',
    'com.googleusercontent.apps.ios',
    'fb1234',
    'facebook-client-token',
  ]) {
    assert.ok(read(infoPlist).includes(text), `Info.plist lacks ${text}`);
  }
  console.log('✓ With their settings, the optional libraries are bundled, linked and set up');
});

for (const phones of [['android', 'ios'], ['android'], ['ios']]) {
  const files = phones.map((phone) => [`GOOGLE_SERVICES_${phone.toUpperCase()}`, serviceFiles[phone].file]);
  inBuild({ ...projectSettings, ...Object.fromEntries(files) }, ({ read, linked }) => {
    const isSetUp = {
      android: read('android/app/build.gradle').includes('google-services'),
      ios: read(appDelegate).includes('FirebaseApp.configure'),
    };
    for (const phone of ['android', 'ios']) {
      assert.equal(isSetUp[phone], phones.includes(phone));
      assert.equal(linked(phone).includes('@react-native-firebase/messaging'), phones.includes(phone));
    }
    assert.equal(read('ios/Tarvelio/Tarvelio.entitlements').includes('aps-environment'), isSetUp.ios);
    if (phones.includes('android')) {
      assert.match(read(manifest), /messaging.default_notification_icon" android:resource="@drawable/);
      assert.match(
        read(manifest),
        /messaging.default_notification_channel_id" android:value="\w+" tools:replace/,
      );
      assert.match(read(manifest), /messaging.default_notification_color"[^>]+ tools:replace/);
    }
    // From here on the checks hold for all three builds: maps and build numbers don't depend on a
    // service file.
    assert.match(read(manifest), /geo.API_KEY" android:value="google-key"/);
    assert.match(read(appDelegate), /provideAPIKey\("google-key"\)/);
    assert.match(read(manifest), /usesCleartextTraffic="false"/);
    assert.match(read('android/app/build.gradle'), /versionCode 7\b/);
    assert.match(read(infoPlist), /CFBundleVersion<\/key>\s*<string>7</);
    console.log(`✓ A project's build has maps, and push where it has a service file: ${phones.join(', ')}`);
  });
}
