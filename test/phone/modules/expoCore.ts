import type { App } from '../device/app';

type Listener = (...args: unknown[]) => void;

/** The classes that Expo's native core gives to the script, and that its modules build on. */

export class EventEmitter {
  /** Not `#`: the modules are reached through proxies. */
  private readonly listenersByEvent = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    this.listenersByEvent.set(event, (this.listenersByEvent.get(event) ?? new Set()).add(listener));
    return { remove: () => this.removeListener(event, listener) };
  }

  removeListener(event: string, listener: Listener): void {
    this.listenersByEvent.get(event)?.delete(listener);
  }

  removeAllListeners(event: string): void {
    this.listenersByEvent.delete(event);
  }

  listenerCount(event: string): number {
    return this.listenersByEvent.get(event)?.size ?? 0;
  }

  emit(event: string, ...args: unknown[]): void {
    for (const listener of [...(this.listenersByEvent.get(event) ?? [])]) listener(...args);
  }
}

export class SharedObject extends EventEmitter {
  release(): void {}
}

/** An event of an Expo module, such as a tapped notification. */
export function emitFromExpo(app: App, module: string, event: string, payload: object): void {
  const { expo } = app.runtime.global as unknown as { expo: { modules: Record<string, EventEmitter> } };
  app.soon(() => expo.modules[module].emit(event, app.runtime.adopt(payload)));
}
