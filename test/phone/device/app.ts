import { setImmediate } from 'node:timers/promises';
import type { Bundle } from '../bundle';
import { installModules } from '../modules/install';
import type { Play } from '../modules/play';
import { Screen } from '../screen/screen';
import { rootTag } from '../screen/view';
import { Clock } from './clock';
import type { Device, ShownNotification } from './device';
import { Keyboard } from './keyboard';
import { Network } from './network';
import { Runtime } from './runtime';

export interface Launch {
  device: Device;
  bundle: Bundle;
  backendUrl: string;
  /** Further native modules, and other answers of the usual ones. */
  modules?: Play;
  /** The notification whose tap started the app. */
  openedBy?: ShownNotification;
  /** The system starts the script behind other apps to hand it a push message, Android without a screen. */
  isWoken?: boolean;
}

/** One run of the app, from its launch until the system ends it: the script, and the native side that serves it. */
export class App {
  readonly device: Device;
  readonly clock = new Clock();
  readonly runtime: Runtime;
  readonly network: Network;
  readonly screen: Screen;
  readonly keyboard = new Keyboard(this);
  state: 'active' | 'background' | 'ended' = 'active';

  constructor(readonly launch: Launch) {
    this.device = launch.device;
    if (launch.isWoken) this.state = 'background';
    this.runtime = new Runtime(this.clock, this.report);
    this.network = new Network(launch.backendUrl, this.report);
    this.screen = new Screen(this);
    installModules(this);
    this.runtime.load(launch.bundle.script);
    if (!launch.isWoken || this.device.os === 'ios') this.draw();
  }

  private draw(): void {
    const parameters = { rootTag, initialProps: {}, fabric: true };
    this.soon(() => this.runtime.global.RN$AppRegistry.runApplication('main', parameters));
  }

  /** Android does this to the running script when the letter size, the language or the fold changes. */
  drawAnew(): void {
    this.soon(() => this.runtime.global.RN$stopSurface(rootTag));
    this.draw();
  }

  readonly report = (fault: string): void => {
    this.device.faults.add(fault);
  };

  /** Calls into the script as the native side does: not at once, but in a turn of its own. */
  soon(run: () => void): void {
    this.clock.after(0, run);
  }

  /** An event of one of React Native's modules, such as `hardwareBackPress`. */
  emit(name: string, payload?: unknown): void {
    this.soon(() => this.runtime.global.__rctDeviceEventEmitter.emit(name, this.runtime.adopt(payload)));
  }

  /** The script's promise for native work. An app that has ended hears no more of it. */
  promise<Result>(work: Promise<Result>): Promise<Result> {
    return new this.runtime.global.Promise((resolve, reject) => {
      const pass = (settle: (value: Result) => void) => (value: Result) =>
        this.soon(() => settle(this.runtime.adopt(value)));
      this.network.expect(work.then(pass(resolve), pass(reject)));
    });
  }

  setState(state: 'active' | 'background'): void {
    this.state = state;
    this.emit('appStateDidChange', { app_state: state });
    // Behind another app, Android runs no timer of the script.
    if (this.device.os === 'android') this.soon(() => (this.clock.holdsScript = state === 'background'));
  }

  /** Lets the app run for so long on the phone's clock. */
  async run(ms: number): Promise<void> {
    const end = this.clock.now + ms;
    while (this.state !== 'ended') {
      await setImmediate();
      const task = await this.takeTask();
      if (task) this.runtime.enter(task);
      else if (this.clock.now >= end) return;
      else this.clock.advance(end);
    }
  }

  end(): void {
    this.state = 'ended';
    this.network.close();
  }

  /** What is left to do at this instant: timers, then what drawing brings about, then what the network brings. */
  private async takeTask(): Promise<(() => void) | undefined> {
    let task = this.clock.takeDue();
    if (task) return task;
    this.screen.mount();
    task = this.clock.takeDue();
    if (task) return task;
    await this.network.quiet();
    return this.clock.takeDue();
  }
}
