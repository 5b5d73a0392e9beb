import type { View } from '../screen/view';
import type { App } from './app';

/** The keyboard and the field that has the focus. It lies over the app: neither phone shrinks the window for it. */
export class Keyboard {
  isUp = false;
  private focusedTag?: number;
  private readonly edits = new Map<number, number>();

  constructor(private readonly app: App) {}

  /** Where the part of the screen that it covers begins. */
  get top(): number {
    const { height } = this.app.device;
    return this.isUp ? height - Math.round(height * 0.379) : height;
  }

  get focused(): View | undefined {
    return this.app.screen.views.find(({ tag }) => tag === this.focusedTag);
  }

  focus(field: View): void {
    if (field.props.editable === false) return;
    if (field.tag !== this.focusedTag) {
      this.leaveField();
      this.focusedTag = field.tag;
      this.app.screen.send(field, 'focus');
    }
    this.setUp(field.props.showSoftInputOnFocus !== false);
  }

  blur(): void {
    const left = this.focusedTag;
    this.leaveField();
    // It stays when another field takes over at once.
    this.app.soon(() => left !== undefined && this.focusedTag === undefined && this.setUp(false));
  }

  /** As the user does it. Android leaves the focus in the field. */
  close(): void {
    if (this.app.device.os === 'ios') this.blur();
    else this.setUp(false);
  }

  /** A field that has left the screen takes the keyboard with it. */
  followScreen(): void {
    if (this.focusedTag !== undefined && !this.focused) this.blur();
  }

  /** Puts a text in place of the focused field's. */
  write(text: string): void {
    const field = this.requireField();
    const eventCount = (this.edits.get(field.tag) ?? 0) + 1;
    this.edits.set(field.tag, eventCount);
    this.app.screen.send(field, 'change', { text: text.slice(0, field.props.maxLength), eventCount });
  }

  pressReturn(): void {
    const field = this.requireField();
    this.app.screen.send(field, 'submitEditing', { text: field.props.text });
    if (field.props.submitBehavior === 'blurAndSubmit') this.blur();
  }

  private requireField(): View {
    if (!this.focused) throw new Error('No field has the focus');
    return this.focused;
  }

  private leaveField(): void {
    const field = this.focused;
    this.focusedTag = undefined;
    if (!field) return;
    this.app.screen.send(field, 'blur');
    this.app.screen.send(field, 'endEditing', { text: field.props.text });
  }

  private setUp(isUp: boolean): void {
    if (isUp === this.isUp) return;
    this.isUp = isUp;
    const { os, width, height, insets } = this.app.device;
    // Android counts the keyboard without the navigation bar below it.
    const ownHeight = Math.max(0, height - this.top - (os === 'android' ? insets.bottom : 0));
    const endCoordinates = { screenX: 0, screenY: this.top, width, height: ownHeight };
    for (const moment of os === 'ios' ? ['Will', 'Did'] : ['Did']) {
      this.app.emit(`keyboard${moment}${isUp ? 'Show' : 'Hide'}`, {
        duration: 0,
        easing: 'keyboard',
        endCoordinates,
      });
    }
  }
}
