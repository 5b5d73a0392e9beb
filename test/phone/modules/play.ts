import type { App } from '../device/app';

/** Its constants and methods. An `async` method answers with a promise, as the native one does. */
export type NativeModule = Record<string, unknown>;

export interface Played {
  /** Those that the script gets from `TurboModuleRegistry` or `NativeModules`. */
  native?: Record<string, NativeModule>;
  /** Those that it gets from `requireNativeModule`. */
  expo?: Record<string, NativeModule>;
  /** What the view of an Expo module takes. Props that aren't named here never reach it. */
  expoViews?: Record<string, { props: string[]; events: string[] }>;
}

/** Plays the native side of some libraries for one run of the app. */
export type Play = (app: App) => Played;

export const constants = (values: object) => ({ ...values, getConstants: () => values });

/** Methods whose work no test can see. Their calls are recorded like all others. */
export const idle = (...names: string[]) =>
  Object.fromEntries(names.map((name) => [name, name.endsWith('Async') ? async () => {} : () => {}]));

export const granted = async () => ({
  granted: true,
  status: 'granted',
  canAskAgain: true,
  expires: 'never',
});
