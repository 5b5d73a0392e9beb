const {
  CodeGenerator,
  withAppDelegate,
  withMainActivity,
  withMainApplication,
  withPlugins,
} = require('expo/config-plugins');

/**
 * Expo's plugin for faults of libraries on phones. Each mend stands at a line of the template, and can go once the
 * project has the version that its reason names.
 */

const inMainActivity = [
  {
    // Android starts an app that it has ended with the tap that began its task, however old, and hands the new one
    // over only then. `expo-notifications` keeps just the first. No version mends that yet.
    tag: 'old-tap',
    anchor: /super\.onCreate\(null\)/,
    offset: 0,
    newSrc: `
    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent.replaceExtras(Bundle())`,
  },
  {
    // On Android 12 and 13 the splash screen stays for good over an app that is left while it starts.
    // `expo-splash-screen` 58.0.3
    tag: 'splash-screen',
    anchor: /super\.onCreate\(null\)/,
    offset: 1,
    newSrc: `
    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      splashScreen.clearOnExitAnimationListener()
    }`,
  },
  {
    // A second finger on a scrolling page can end the app: "pointerIndex out of range". React Native 0.87
    tag: 'second-finger',
    anchor: /^class MainActivity/,
    offset: 1,
    newSrc: `
  override fun dispatchTouchEvent(event: android.view.MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (_: IllegalArgumentException) {
      false
    }`,
  },
];

const inMainApplication = [
  {
    // React Native's requests share one old line and wait on it without a limit: for many minutes, where a router has
    // forgotten it, or where a Wi-Fi loses IPv6. No limit for reading or writing: it would break long uploads.
    tag: 'dead-line',
    anchor: /super\.onCreate\(\)/,
    offset: 1,
    newSrc: `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .protocols(listOf(okhttp3.Protocol.HTTP_1_1))
        .connectionPool(okhttp3.ConnectionPool(5, 5, java.util.concurrent.TimeUnit.SECONDS))
        .connectTimeout(10, java.util.concurrent.TimeUnit.SECONDS)
        .dns(object : okhttp3.Dns {
          override fun lookup(hostname: String) =
            okhttp3.Dns.SYSTEM.lookup(hostname).sortedBy { it is java.net.Inet6Address }
        })
        .build()
    }`,
  },
];

const inAppDelegate = [
  { tag: 'photos', anchor: /^import React$/, offset: 1, newSrc: 'import Photos' },
  {
    // `expo-image-picker` asks of each photo whether it is a live one, and iOS 27.1 ends the app for that. Now it
    // hears that none is. `expo-image-picker` 58.0.5
    tag: 'live-photo',
    anchor: /return super\.application\(application, didFinishLaunchingWithOptions/,
    offset: 0,
    newSrc: `
    let readsNothing: @convention(block) @Sendable (AnyObject) -> NSArray = { _ in [] }
    class_replaceMethod(
      object_getClass(PHLivePhoto.self),
      NSSelectorFromString("readableTypeIdentifiersForItemProvider"),
      imp_implementationWithBlock(readsNothing),
      "@@:"
    )`,
  },
];

const adding = (mends) => (config) => {
  const file = config.modResults;
  for (const mend of mends) {
    file.contents = CodeGenerator.mergeContents({ src: file.contents, comment: '//', ...mend }).contents;
  }
  return config;
};

module.exports = (config) =>
  withPlugins(config, [
    [withMainActivity, adding(inMainActivity)],
    [withMainApplication, adding(inMainApplication)],
    [withAppDelegate, adding(inAppDelegate)],
  ]);
