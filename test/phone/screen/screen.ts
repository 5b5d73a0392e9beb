import type { App } from '../device/app';
import { playFabric } from './fabric';
import { Fonts } from './fonts';
import { layOut } from './layout';
import { hitTest } from './stacking';
import { type Point, rootTag, type ShadowNode, View } from './view';

/** What the app has drawn, laid out, and what its native views do by themselves. */
export class Screen {
  readonly fonts: Fonts;
  readonly statusBar = { style: 'default', isHidden: false };
  readonly fabric = playFabric({
    commit: (nodes) => this.commit(nodes),
    viewOf: (tag) => this.viewOf(tag),
    command: (tag, name, args) => this.app.soon(() => this.obey(tag, name, args)),
    moveScreenReader: (tag) => {
      this.readerTag = tag;
    },
  });
  /** The system's launch picture covers the app while this is set. */
  showsSplash = false;
  /** When the app last drew, on the phone's clock. */
  changedAt = 0;

  private nodes: ShadowNode[] = [];
  private laidOut?: Map<number, View>;
  private isMounted = true;
  private readerTag?: number;
  private readonly scrollOffsets = new Map<number, Point>();
  private readonly lastTold = new Map<string, string>();

  constructor(private readonly app: App) {
    this.fonts = new Fonts(app.device.os);
  }

  /** Every view, those of covered pages too, in the order of the tree. */
  get views(): View[] {
    return [...this.layOut().values()];
  }

  /** The app's own window, then those of its open modals. */
  get windows(): View[] {
    return this.views.filter(
      (view) => view.tag === rootTag || (view.isModal && view.props.visible !== false),
    );
  }

  /** Where the app has put the screen reader last, if that is still there. */
  get readerFocus(): View | undefined {
    return this.readerTag === undefined ? undefined : this.viewOf(this.readerTag);
  }

  viewOf(tag: number): View | undefined {
    return this.layOut().get(tag);
  }

  /** The view that a finger meets here; none where the keyboard or a bar of the system takes the touch. */
  hit(point: Point): View | undefined {
    const { os, height, insets } = this.app.device;
    const lowerBar = os === 'android' ? height - insets.bottom : height;
    const isApps =
      !this.showsSplash && point.y >= insets.top && point.y < Math.min(lowerBar, this.app.keyboard.top);
    return isApps ? hitTest(this.windows.at(-1)!, point) : undefined;
  }

  /** Sends a native view's event: "valueChange" reaches its `onValueChange`. */
  send({ tag }: View, event: string, payload: object = {}): void {
    this.app.soon(() =>
      this.fabric.dispatch(tag, event, this.app.runtime.adopt({ target: tag, ...payload })),
    );
  }

  /** As far towards this offset as the content allows. */
  scrollTo(
    scroller: View,
    { x = scroller.scrollOffset.x, y = scroller.scrollOffset.y }: Partial<Point>,
  ): void {
    const { width, height } = scroller.frame;
    const content = scroller.children.at(-1)!.frame;
    const within = (wanted: number, room: number) => Math.max(0, Math.min(wanted, room));
    const contentOffset = {
      x: within(x, content.x + content.width - width),
      y: within(y, content.y + content.height - height),
    };
    if (contentOffset.x === scroller.scrollOffset.x && contentOffset.y === scroller.scrollOffset.y) return;
    this.scrollOffsets.set(scroller.tag, contentOffset);
    this.send(scroller, 'scroll', {
      contentOffset,
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, right: 0, bottom: 0, left: 0 },
      zoomScale: 1,
    });
  }

  /** Shows the last commit: its views tell the app their sizes, and that they are ready. */
  mount(): void {
    if (this.isMounted) return;
    this.isMounted = true;
    const { keyboard, device } = this.app;
    for (const view of this.views) {
      const { name, props, frame } = view;
      if (props.onLayout) this.tell(view, 'layout', { layout: frame });
      // Nothing is drawn before the app knows its safe area.
      if (name === 'RNCSafeAreaProvider') this.tell(view, 'insetsChange', { insets: device.insets, frame });
      if (name.endsWith('MapView')) this.tell(view, 'mapReady');
      if (name.includes('ExpoCamera')) this.tell(view, 'cameraReady');
      // An iPhone's modal stays in the tree until it has said that it is gone.
      if (view.isModal) this.tell(view, props.visible === false ? 'dismiss' : 'show');
      if (!this.showsSplash) this.checkFont(view);
      if (view.isScroller) this.scrollTo(view, view.scrollOffset);
      if (view.isField && this.isNews(view, 'field') && props.autoFocus) keyboard.focus(view);
    }
    keyboard.followScreen();
  }

  private commit(nodes: ShadowNode[]): void {
    this.nodes = nodes;
    this.laidOut = undefined;
    this.isMounted = false;
    this.changedAt = this.app.clock.now;
  }

  private layOut(): Map<number, View> {
    if (this.laidOut) return this.laidOut;
    const { device } = this.app;
    const props = { width: device.width, height: device.height };
    const root = new View({ tag: rootTag, name: 'Root', props, children: this.nodes }, this.scrollOffsets);
    layOut(root, device, this.fonts);
    this.laidOut = new Map(root.subtree.map((view) => [view.tag, view]));
    return this.laidOut;
  }

  private checkFont({ props }: View): void {
    const { fontFamily, fontWeight = 'normal', fontStyle = 'normal' } = props;
    if (!fontFamily || this.fonts.find(props)) return;
    this.app.report(
      `The system's font stands in for "${fontFamily}", weight ${fontWeight}, style ${fontStyle}`,
    );
  }

  private obey(tag: number, command: string, args: unknown[]): void {
    const view = this.viewOf(tag);
    if (!view) return;
    const { keyboard, device } = this.app;
    device.calls.push({ name: `${view.name}.${command}`, args });
    if (command === 'focus' && view.isField) keyboard.focus(view);
    if (command === 'blur' && view === keyboard.focused) keyboard.blur();
    if (command === 'scrollTo') this.scrollTo(view, { x: Number(args[0]), y: Number(args[1]) });
    if (command === 'scrollToEnd') this.scrollTo(view, { x: Number.MAX_VALUE, y: Number.MAX_VALUE });
  }

  /** Sends an event unless the view has last said the same. */
  private tell(view: View, event: string, payload: object = {}): void {
    if (this.isNews(view, event, payload)) this.send(view, event, payload);
  }

  private isNews({ tag }: View, subject: string, payload: object = {}): boolean {
    const [key, told] = [`${tag} ${subject}`, JSON.stringify(payload)];
    if (this.lastTold.get(key) === told) return false;
    this.lastTold.set(key, told);
    return true;
  }
}
