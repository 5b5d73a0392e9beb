import { dataRoot } from '../src/settings';

export interface Fault {
  kind: 'read' | 'write' | 'callable' | 'upload' | 'auth' | 'http';
  /** A path below the app's data, or the name of a callable, a file or an address. */
  match: string;
  /** Refused, late, held back until the faults are cleared, or never answered. */
  mode: 'refuse' | 'delay' | 'hold' | 'drop';
  ms?: number;
  /** How often it strikes; always, unless given. */
  times?: number;
}

const covers = (match: string, name: string) =>
  match === '' || name === match || name.startsWith(`${match}/`);

/** Failures on demand, for tests of what the app does then. */
export class Faults {
  private list: Fault[] = [];
  /** What goes on once the faults are cleared. */
  readonly held: (() => void)[] = [];

  add(fault: Fault): void {
    this.list.push({ ...fault });
  }

  clear(): void {
    this.list = [];
    for (const goOn of this.held.splice(0)) goOn();
  }

  /** The fault that strikes now, if any. */
  take(kind: Fault['kind'], name: string): Fault | undefined {
    const names = [name, name.startsWith(`${dataRoot}/`) ? name.slice(dataRoot.length + 1) : name];
    const fault = this.list.find((one) => one.kind === kind && names.some((text) => covers(one.match, text)));
    if (fault?.times !== undefined && --fault.times <= 0) {
      this.list = this.list.filter((one) => one !== fault);
    }
    return fault;
  }
}
