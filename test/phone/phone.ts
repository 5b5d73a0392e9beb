import { join } from 'node:path';
import { projectRoot } from './bundle';
import { App, type Launch } from './device/app';
import type { ShownNotification } from './device/device';
import { reportTap } from './modules/notifications';
import { findControl, isWithinReach, matches, type Query, scrollIntoSight, shownViews } from './screen/find';
import { paint } from './screen/paint';
import type { Point, View } from './screen/view';

/** All on the phone's clock. */
const ms = {
  /** How long a finger stays down. */
  touch: 40,
  /** Between two looks at the screen. */
  glance: 50,
  /** A screen that hasn't changed for so long is at rest: longer than any animation of the app. */
  rest: 500,
  /** What hasn't happened by then never will. */
  limit: 30_000,
};

/** A phone in a person's hand: what they can see and do. */
export class Phone {
  /** The present run of the app. */
  app: App;

  constructor(private readonly launch: Launch) {
    this.app = new App(launch);
  }

  get device() {
    return this.launch.device;
  }

  get screen() {
    return this.app.screen;
  }

  get keyboard() {
    return this.app.keyboard;
  }

  // Looking

  findAll(query: Query): View[] {
    return shownViews(this.screen).filter((view) => matches(view, query));
  }

  shows(query: Query): boolean {
    return this.findAll(query).length > 0;
  }

  /** The words on the screen, without the icons. */
  texts(): string[] {
    return this.findAll(({ text }) => /[\p{L}\d]/u.test(text)).map(({ text }) => text);
  }

  /** The arguments of each call of a native method, such as `RNMapsMapView.animateToRegion`. */
  calls(name: string | RegExp): unknown[][] {
    const isMeant = (called: string) => (name instanceof RegExp ? name.test(called) : called === name);
    return this.device.calls.filter((call) => isMeant(call.name)).map(({ args }) => args);
  }

  /** Paints the screen to `dist/phone/<name>.<os>.png`. */
  paint(name: string): Promise<void> {
    return paint(this.app, join(projectRoot, `dist/phone/${name}.${this.device.os}.png`));
  }

  // Waiting

  /** Lets the app run until the check gives something, and gives that. */
  async until<Found>(
    check: () => Found | Promise<Found>,
    awaited = String(check),
  ): Promise<NonNullable<Found>> {
    for (let waited = 0; waited < ms.limit; waited += ms.glance) {
      await this.app.run(waited && ms.glance);
      const found = await check();
      if (found) return found;
    }
    throw new Error(`Waited in vain for ${awaited}. The screen shows: ${this.texts().join(' | ')}`);
  }

  see(query: Query): Promise<View> {
    return this.until(() => this.findAll(query)[0], `"${query}"`);
  }

  /** Until the screen is at rest and the backend has answered. Every action but `touch` ends with this. */
  async settle(): Promise<void> {
    const { clock } = this.app;
    const start = clock.now;
    await this.until(
      () => clock.now - Math.max(start, this.screen.changedAt) >= ms.rest,
      'the screen to rest',
    );
  }

  /** For tests that are about time itself. */
  wait(milliseconds: number): Promise<void> {
    return this.app.run(milliseconds);
  }

  // Acting

  /** Waits until a finger can reach it; scrolls to it, and closes the keyboard if that is in the way. */
  async reach(query: Query): Promise<View> {
    await this.see(query);
    await this.settle();
    return this.until(() => {
      const found = this.findAll(query);
      // A title may have the words of a button.
      const controls = found.filter(findControl);
      const candidates = controls.length > 0 ? controls : found;
      const reached = candidates.find((view) => isWithinReach(this.screen, view));
      if (reached || candidates.length === 0) return reached;
      const target = candidates.at(-1)!;
      scrollIntoSight(this.screen, target);
      if (this.keyboard.isUp && !isWithinReach(this.screen, target)) this.keyboard.close();
      return undefined;
    }, `a way to touch "${query}"`);
  }

  async tap(query: Query): Promise<void> {
    await this.touch((await this.reach(query)).centre);
    await this.settle();
  }

  /** As a quick finger does. The second press may slip to what stands beside the first. */
  async tapTwice(query: Query, slipsTo?: Query): Promise<void> {
    const { centre } = await this.reach(query);
    const second = slipsTo ? (await this.see(slipsTo)).centre : centre;
    await this.touch(centre);
    await this.wait(120);
    await this.touch(second);
    await this.settle();
  }

  /** Touches whatever is there at this instant, and gives it. */
  async touch(point: Point, holdMs = ms.touch): Promise<View | undefined> {
    const view = this.screen.hit(point);
    if (!view) return undefined;
    const { x, y } = point;
    const place = { pageX: x, pageY: y, locationX: x - view.box.x, locationY: y - view.box.y };
    const finger = () => ({ ...place, identifier: 0, target: view.tag, timestamp: this.app.clock.now });
    this.screen.send(view, 'touchStart', { ...finger(), touches: [finger()], changedTouches: [finger()] });
    await this.app.run(holdMs);
    this.screen.send(view, 'touchEnd', { ...finger(), touches: [], changedTouches: [finger()] });
    if (view.isField) this.keyboard.focus(view);
    if (view.isSwitch && !view.props.disabled && view.props.enabled !== false) {
      this.screen.send(view, 'change', { value: !(view.props.value ?? view.props.on) });
    }
    await this.app.run(0);
    return view;
  }

  /** Taps a field and replaces its text. The keyboard stays up. */
  async type(field: Query, text: string): Promise<void> {
    await this.tap(
      Object.assign((view: View) => view.isField && matches(view, field), { toString: () => String(field) }),
    );
    this.keyboard.write(text);
    await this.settle();
  }

  /** An event that only the native view could bring about: `send(slider, 'rNCSliderValueChange', { value })`. */
  async send(query: Query, event: string, payload?: object): Promise<void> {
    this.screen.send(await this.see(query), event, payload);
    await this.settle();
  }

  /** Android's back button: the keyboard takes it first, then a modal, then the app. */
  async pressBack(): Promise<void> {
    if (this.device.os !== 'android') throw new Error('An iPhone has no back button');
    const window = this.screen.windows.at(-1)!;
    if (this.keyboard.isUp) this.keyboard.close();
    else if (window.isModal) this.screen.send(window, 'requestClose');
    else this.app.emit('hardwareBackPress', { timeStamp: this.app.clock.now });
    await this.settle();
  }

  // The app's life

  /** To another app. This one goes on running behind it. */
  async leave(): Promise<void> {
    this.app.setState('background');
    await this.settle();
  }

  /** Lies on the table with a dark screen, and is taken up again. */
  async sleep(ms: number): Promise<void> {
    await this.leave();
    this.app.clock.sleep(ms);
    await this.open();
  }

  close(): void {
    this.app.end();
  }

  /** Brings the app to the front, or starts it if it was closed. */
  async open(openedBy?: ShownNotification): Promise<void> {
    if (this.app.state === 'ended') this.app = new App({ ...this.launch, openedBy });
    else {
      if (this.app.state === 'background') this.app.setState('active');
      if (openedBy) reportTap(this.app, openedBy);
    }
    await this.settle();
  }

  /** A push message has the system run the closed app behind the others. */
  async wake(): Promise<void> {
    this.app = new App({ ...this.launch, isWoken: true });
    await this.settle();
  }

  seeNotification(title: string): Promise<ShownNotification> {
    const find = () => this.device.notifications.find(({ content }) => content.title === title);
    return this.until(find, `the notification "${title}"`);
  }

  async tapNotification(title: string): Promise<void> {
    const notification = await this.seeNotification(title);
    this.device.notifications.splice(this.device.notifications.indexOf(notification), 1);
    await this.open(notification);
  }
}
