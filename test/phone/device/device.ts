export type OS = 'android' | 'ios';

export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

export interface DeviceOptions {
  /** By default 390 × 844. */
  size?: { width: number; height: number };
  /** Android's lower bar. An iPhone always has the bar for gestures. */
  navigation?: 'gestures' | 'buttons';
  /** The size of texts that the user has chosen, 1 by default. */
  fontScale?: number;
}

interface StoredFile {
  bytes: Buffer;
  type: string;
  width?: number;
  height?: number;
}

export interface ShownNotification {
  identifier: string;
  content: { title?: string; body?: string; data?: object };
  /** A push message that an iPhone has shown by itself comes with its data as the payload. */
  trigger: { channelId?: string } | { type: 'push'; payload: object } | null;
}

/** What a phone is and keeps, whether the app runs or not. */
export class Device {
  readonly width: number;
  readonly height: number;
  readonly fontScale: number;
  /** The system's bars. The app draws below them too. */
  readonly insets: Insets;
  readonly storage = new Map<string, string>();
  readonly files = new Map<string, StoredFile>();
  /** Android's library for pictures goes on there, and leaves half of them out. */
  isFull = false;
  readonly notifications: ShownNotification[] = [];
  /** Everything that the app asked of a native module or view, such as `Linking.openURL`. */
  readonly calls: { name: string; args: unknown[] }[] = [];
  /** What would crash, look wrong or be logged on a real phone. Any of it fails the test. */
  readonly faults = new Set<string>();

  constructor(
    readonly os: OS,
    { size = { width: 390, height: 844 }, navigation = 'gestures', fontScale = 1 }: DeviceOptions,
  ) {
    this.width = size.width;
    this.height = size.height;
    this.fontScale = fontScale;
    const bars =
      os === 'ios' ? { top: 47, bottom: 34 } : { top: 32, bottom: navigation === 'buttons' ? 48 : 24 };
    this.insets = { ...bars, left: 0, right: 0 };
  }
}
