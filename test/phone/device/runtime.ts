import { constants, createContext, runInContext, type Script } from 'node:vm';
import type { Clock } from './clock';

type Callback = (...args: unknown[]) => void;

/** What React Native leaves on the global object for the native side to call. */
interface ScriptGlobals {
  __rctDeviceEventEmitter: { emit(name: string, ...args: unknown[]): void };
  RN$AppRegistry: {
    runApplication(name: string, parameters: object): void;
    startHeadlessTask(id: number, name: string, data: object): void;
  };
  RN$stopSurface(rootTag: number): void;
}

/** Hermes has none of these, so the app must not find them here either. */
const v8Only = [
  'console',
  'WebAssembly',
  'FinalizationRegistry',
  'Array.fromAsync',
  'Array.prototype.toSorted',
  'Map.groupBy',
  'Object.groupBy',
  // Every iterator inherits these, also where `Iterator` itself is gone.
  ...'drop every filter find flatMap forEach map reduce some take toArray'
    .split(' ')
    .map((name) => `Iterator?.prototype.${name}`),
  'Iterator',
  ...['DisplayNames', 'ListFormat', 'RelativeTimeFormat', 'Segmenter'].map((name) => `Intl.${name}`),
];
/** Hermes keeps the hours of so many months. */
const monthsKept = 32;
const warningLevel = 2;
const frameMs = 16;

/** The script engine: a bare context of V8 with what Hermes and React Native's host put there, and no more. */
export class Runtime {
  readonly global: typeof globalThis & ScriptGlobals;
  // With Node's usual wrapper around the global object, the tests take more than twice as long.
  private readonly context = createContext(constants.DONT_CONTEXTIFY);

  constructor(
    clock: Clock,
    private readonly report: (fault: string) => void,
  ) {
    runInContext(v8Only.map((name) => `delete globalThis.${name};`).join(''), this.context);
    this.global = runInContext('globalThis', this.context);
    const cancel = (id: number) => clock.cancel(id);
    const now = () => clock.now;
    this.define({
      global: this.global,
      window: this.global,
      TextEncoder,
      atob,
      btoa,
      HermesInternal: { hasPromise: () => true },
      RN$Bridgeless: true,
      RN$registerCallableModule: () => {},
      __nativeComponentRegistry__hasComponent: () => true,
      nativeLoggingHook: (text: string, level: number) =>
        level >= warningLevel ? report(`Logged: ${text.slice(0, 500)}`) : console.log(text),
      nativePerformanceNow: now,
      Date: new Proxy(Object.assign(this.global.Date, { now }), {
        construct: (date, args, target) => Reflect.construct(date, args.length ? args : [now()], target),
      }),
      setTimeout: (run: Callback, ms: number, ...args: unknown[]) =>
        clock.after(+ms || 0, () => run(...args), true),
      setInterval: (run: Callback, ms: number, ...args: unknown[]) =>
        clock.every(+ms || 0, () => run(...args)),
      requestAnimationFrame: (run: Callback) => clock.after(frameMs, () => run(now()), true),
      clearTimeout: cancel,
      clearInterval: cancel,
      cancelAnimationFrame: cancel,
    });
  }

  define(globals: object): void {
    Object.assign(this.global, globals);
  }

  load(script: Script): void {
    this.enter(() => script.runInContext(this.context));
  }

  /** Hermes notices another time zone only once it has been asked for more months than it keeps. */
  travelTo(zone: string): void {
    const months = new Set<string>();
    const dates = this.global.Date.prototype;
    const { getTimezoneOffset } = dates;
    dates.getTimezoneOffset = function () {
      if (months.add(this.toISOString().slice(0, 7)).size > monthsKept) process.env.TZ = zone;
      return getTimezoneOffset.call(this);
    };
  }

  /** Runs code of the app. What it throws would end the app on a phone. */
  enter(run: () => void): void {
    try {
      run();
    } catch (error) {
      this.report(`Uncaught: ${(error as Error)?.stack ?? error}`);
    }
  }

  /** The same data, built from the context's own `Object`, `Array` and `Error`, so that `instanceof` holds there. */
  adopt<Value>(value: Value): Value;
  adopt(value: unknown): unknown {
    if (value instanceof Error) return Object.assign(new this.global.Error(value.message), value);
    if (Array.isArray(value)) return this.global.Array.from(value, (item) => this.adopt(item));
    if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value;
    return this.global.Object.fromEntries(
      Object.entries(value).map(([key, item]) => [key, this.adopt(item)]),
    );
  }
}
