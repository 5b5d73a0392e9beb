import { randomUUID } from 'node:crypto';
import type { App } from '../device/app';
import { EventEmitter, SharedObject } from './expoCore';
import { playLibraries } from './libraries';
import { playMedia } from './media';
import { playNetworking } from './networking';
import { playNotifications } from './notifications';
import type { NativeModule, Play, Played } from './play';
import { playReactNative } from './reactNative';

/** The native side of every build. A module that none of them plays is missing, as one that wasn't linked. */
const everyBuild: Play[] = [playReactNative, playNetworking, playLibraries, playMedia, playNotifications];

/** Puts the native modules where the script looks for them. */
export function installModules(app: App): void {
  const noticeMissing = buildNotice(app);
  const played = [...everyBuild, app.launch.modules].map((play): Played => play?.(app) ?? {});
  const link = (kind: 'native' | 'expo', makeBase: (name: string) => object) => {
    const modules: Record<string, object> = {};
    for (const [name, members] of played.flatMap((some) => Object.entries(some[kind] ?? {}))) {
      modules[name] ??= noticeMissing(name, makeBase(name));
      Object.assign(modules[name], bridge(app, name, members));
    }
    return modules;
  };
  const views: Played['expoViews'] = Object.assign({}, ...played.map(({ expoViews }) => expoViews));

  app.runtime.define({
    nativeFabricUIManager: app.screen.fabric.uiManager,
    nativeModuleProxy: {
      ...link('native', () => ({ getConstants: () => ({}), addListener() {}, removeListeners() {} })),
      NativeDOMCxx: app.screen.fabric.dom,
      NativeMicrotasksCxx: {
        queueMicrotask: (run: () => void) => queueMicrotask(() => app.runtime.enter(run)),
      },
      // Without an answer each flag has its default.
      NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => undefined }),
    },
    expo: {
      EventEmitter,
      SharedObject,
      SharedRef: class extends SharedObject {},
      NativeModule: class extends EventEmitter {},
      uuidv4: randomUUID,
      modules: link('expo', (name) => Object.assign(new EventEmitter(), { __expo_module_name__: name })),
      getViewConfig: (module: string) => {
        const { props = [], events = [] } = views?.[module] ?? {};
        return {
          validAttributes: Object.fromEntries(props.map((name) => [name, true])),
          directEventTypes: Object.fromEntries(
            events.map((name) => [`top${name.slice(2)}`, { registrationName: name }]),
          ),
        };
      },
    },
  });
}

/** A step would take the error of a method that isn't played for a failure of its own. */
function buildNotice(app: App) {
  // While it loads, the script looks which constants and methods there are.
  let isLoaded = false;
  app.soon(() => {
    isLoaded = true;
  });
  return (module: string, members: object) =>
    new Proxy(members, {
      get: (_, name, played) => {
        if (isLoaded && !(name in members)) app.report(`Nothing plays ${module}.${String(name)}`);
        return Reflect.get(members, name, played);
      },
    });
}

/** Records each call of a method, and hands its answer over as the script's own data. Classes pass as they are. */
function bridge(app: App, module: string, members: NativeModule): NativeModule {
  const cross = (name: string, member: unknown) => {
    if (typeof member !== 'function' || /^[A-Z]/.test(name)) return member;
    return (...args: unknown[]) => {
      app.device.calls.push({ name: `${module}.${name}`, args });
      const answer = member(...args);
      return answer instanceof Promise ? app.promise(answer) : app.runtime.adopt(answer);
    };
  };
  return Object.fromEntries(Object.entries(members).map(([name, member]) => [name, cross(name, member)]));
}
