/*
 * Answers for React Native's core modules with values from the device, the screen and the app's
 * state. The modules of the present system are spread in beside those that both systems have.
 * Calls with a visible effect write to shared objects: the status bar's methods change
 * `app.screen.statusBar`, and uncaught errors go to `app.report`. Idle callbacks and animations
 * run on the app's clock, so they come about only as that clock advances.
 */
import { dependencies } from '../../../package.json';
import type { App } from '../device/app';
import { pixelsPerPoint } from '../screen/layout';
import { constants, idle, type Play } from './play';

/** React Native's own modules, but for the network. */
export const playReactNative: Play = (app) => {
  const { os, width, height, fontScale, insets } = app.device;
  const { statusBar } = app.screen;
  // Splits a version such as `1.2.3` into 1, 2 and 3. The dependency must be an exact version, as
  // a leading `^` would make `major` NaN.
  const [major, minor, patch] = dependencies['react-native'].split('.').map(Number);
  const size = { width, height, fontScale, scale: pixelsPerPoint };
  // Makes a method that answers through a callback. The value is fixed when the method is made,
  // and the callback is left to `app.soon` instead of being run within the call.
  const answer = (value: unknown) => (done: (value: unknown) => void) => app.soon(() => done(value));
  // One object for both systems, which differ only in the module's name: `IntentAndroid` or
  // `LinkingManager`.
  const linking = {
    getInitialURL: async () => null,
    canOpenURL: async () => true,
    openURL: async () => true,
    openSettings: async () => {},
  };

  const android = {
    AccessibilityInfo: {
      ...idle('announceForAccessibility', 'setAccessibilityFocus'),
      isTouchExplorationEnabled: answer(false),
      isReduceMotionEnabled: answer(false),
    },
    DeviceEventManager: { invokeDefaultBackPressHandler: () => app.setState('background') },
    IntentAndroid: linking,
    PermissionsAndroid: {
      checkPermission: async () => true,
      requestPermission: async () => 'granted',
      shouldShowRequestPermissionRationale: async () => false,
    },
    SoundManager: idle('playTouchSound'),
    ToastAndroid: idle('show'),
  };
  const ios = {
    AccessibilityManager: {
      ...idle('announceForAccessibility', 'setAccessibilityFocus'),
      getCurrentVoiceOverState: answer(false),
      getCurrentReduceMotionState: answer(false),
    },
    KeyboardObserver: {},
    LinkingManager: linking,
    ModalManager: {},
    SettingsManager: constants({ settings: {} }),
  };

  return {
    native: {
      ...(os === 'android' ? android : ios),
      PlatformConstants: constants({
        reactNativeVersion: { major, minor, patch },
        ...(os === 'android'
          ? { Version: 35, Release: '15', uiMode: 'normal' }
          : { osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' }),
      }),
      DeviceInfo: constants({ Dimensions: { window: size, screen: size }, isEdgeToEdge: os === 'android' }),
      SourceCode: constants({
        scriptURL: os === 'android' ? 'assets://index.android.bundle' : 'file:///app/main.jsbundle',
      }),
      I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'es_MX' }),
      Appearance: { getColorScheme: () => 'light' },
      AppState: {
        ...constants({ initialAppState: app.state }),
        getCurrentAppState: answer({ app_state: app.state }),
      },
      StatusBarManager: {
        ...constants({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
        ...idle('setColor', 'setTranslucent', 'setNetworkActivityIndicatorVisible'),
        // Writes into the screen's own object, so that whoever holds it sees the change. `void`
        // keeps that object from being returned to the script.
        setStyle: (style: string) => void Object.assign(statusBar, { style }),
        setHidden: (isHidden: boolean) => void Object.assign(statusBar, { isHidden }),
      },
      ExceptionsManager: {
        // Shortens the error to one line: the first line of the message and at most eight function
        // names in the order of the stack, such as `Uncaught: No user, in find < load < start`.
        reportException: ({ message, stack }: { message: string; stack: { methodName: string }[] }) =>
          app.report(
            `Uncaught: ${message.split('\n')[0]}, in ${stack
              .slice(0, 8)
              .map(({ methodName }) => methodName)
              .join(' < ')}`,
          ),
      },
      NativeIdleCallbacksCxx: {
        // Runs after 1 ms on the app's clock. The time remaining is always 50, so work that checks
        // it isn't told to stop. The clock's id is returned, since `cancelIdleCallback` needs it.
        requestIdleCallback: (run: (deadline: object) => void) =>
          app.clock.after(1, () => run({ timeRemaining: () => 50 })),
        cancelIdleCallback: (id: number) => app.clock.cancel(id),
      },
      [os === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: playAnimations(app),
      ImageLoader: {},
    },
  };
};

interface Animation {
  toValue: number;
  frames?: number[];
  iterations?: number;
}

/** An animation takes its time and then stands at its end. What lies between isn't drawn. */
function playAnimations({ clock }: App) {
  // Holds the animations that haven't ended yet. Each keeps its timer and its callback, as
  // stopping one has to cancel the first and call the second.
  const running = new Map<number, { timer: number; end: (result: object) => void }>();
  return {
    ...idle('startOperationBatch', 'finishOperationBatch', 'getValue'),
    ...idle('createAnimatedNode', 'updateAnimatedNodeConfig', 'dropAnimatedNode'),
    ...idle('connectAnimatedNodes', 'disconnectAnimatedNodes', 'restoreDefaultValues'),
    ...idle('connectAnimatedNodeToView', 'disconnectAnimatedNodeFromView'),
    ...idle('addAnimatedEventToView', 'removeAnimatedEventFromView'),
    ...idle(
      'setAnimatedNodeValue',
      'setAnimatedNodeOffset',
      'flattenAnimatedNodeOffset',
      'extractAnimatedNodeOffset',
    ),
    ...idle('startListeningToAnimatedNodeValue', 'stopListeningToAnimatedNodeValue'),
    startAnimatingNode: (id: number, _node: number, animation: Animation, end: (result: object) => void) => {
      // An endless animation gets no timer and no entry, because it would otherwise report an end
      // after one round. Stopping it later finds nothing to do.
      if (animation.iterations === -1) return;
      // Each frame lasts a sixtieth of a second: 30 frames take 30 * 1000 / 60 = 500 ms. Without
      // frames it counts as one, about 17 ms.
      const timer = clock.after(((animation.frames?.length ?? 1) * 1000) / 60, () => {
        // Removed before the callback runs, so that a `stopAnimation` from within it can't report
        // a second end.
        running.delete(id);
        end({ finished: true, value: animation.toValue, offset: 0 });
      });
      running.set(id, { timer, end });
    },
    stopAnimation: (id: number) => {
      const animation = running.get(id);
      // Already ended, or never entered because it is endless.
      if (!animation) return;
      running.delete(id);
      clock.cancel(animation.timer);
      // Reported by the clock, after `stopAnimation` has returned, so the script's callback
      // doesn't run in the middle of its own call.
      clock.after(0, () => animation.end({ finished: false }));
    },
  };
}
