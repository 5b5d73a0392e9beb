interface Timer {
  at: number;
  run: () => void;
  every?: number;
  isOfScript: boolean;
}

/**
 * The phone's time. It moves only when a test waits, and never while the backend is at work: so a busy
 * machine changes nothing that the app could notice, and its pauses cost no real time.
 */
export class Clock {
  now = Date.now();
  /** The script's timers wait meanwhile. Those that are due run at once afterwards. */
  holdsScript = false;
  private readonly timers = new Map<number, Timer>();
  private lastId = 0;

  after(ms: number, run: () => void, isOfScript = false): number {
    this.timers.set(++this.lastId, { at: this.now + Math.max(0, ms), run, isOfScript });
    return this.lastId;
  }

  every(ms: number, run: () => void): number {
    const every = Math.max(1, ms);
    this.timers.set(++this.lastId, { at: this.now + every, run, every, isOfScript: true });
    return this.lastId;
  }

  cancel(id: number): void {
    this.timers.delete(id);
  }

  /** Time goes by without the timers, which stand still while a phone sleeps. */
  sleep(ms: number): void {
    this.now += ms;
    for (const timer of this.timers.values()) timer.at += ms;
  }

  /** The oldest of the timers whose time has come, taken off the list. */
  takeDue(): (() => void) | undefined {
    for (const [id, timer] of this.timers) {
      if (timer.at > this.now || this.isHeld(timer)) continue;
      if (timer.every) timer.at = this.now + timer.every;
      else this.timers.delete(id);
      return timer.run;
    }
    return undefined;
  }

  /** Goes on to the next timer, but not beyond the limit. */
  advance(limit: number): void {
    const next = [...this.timers.values()].filter((timer) => !this.isHeld(timer));
    this.now = Math.min(limit, ...next.map(({ at }) => Math.ceil(at)));
  }

  private isHeld({ isOfScript }: Timer): boolean {
    return this.holdsScript && isOfScript;
  }
}
