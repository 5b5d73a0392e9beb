/*
 * Stores points under keys of one database node and reports which of them lie within a circle. A
 * query listens to the hash ranges that cover the circle, filters what they deliver by real
 * distance, and after a short wait merges the ranges and compares them with the former result; the
 * differences become events. Registrations share one set: when the last is cancelled, or the
 * database refuses, the database listeners are removed and are not set up again.
 */
import {
  distanceBetween,
  type Geopoint,
  geohashForLocation,
  geohashQueryBounds,
  validateLocation,
} from 'geofire-common';
import type { DatabaseReference } from '../../../platform/contracts';
import { withTimeLimit } from '../../../platform/timeLimits';
import { failWithoutFirstAnswer, isOneKey } from '../../core/backend/databaseAccess';
import type { UnknownRecord } from '../../core/model';
import { textOf, valueIsArray, valueIsNumber, valueIsRecord } from '../../core/values';

interface Item {
  location: Geopoint;
  data: unknown;
}

/**
 * Kilometres from the centre, as is the radius.
 */
type Found = Item & { distance: number };

interface Events {
  key_entered: (key: string, location: Geopoint, distance: number, data: unknown) => void;
  key_moved: (key: string, location: Geopoint, distance: number, data: unknown) => void;
  key_exited: (key: string) => void;
  /** Every item that was inside at the start has been reported. */
  ready: () => void;
  /** The database refuses the query or keeps its answer back. */
  error: (error: Error) => void;
}

/** A point that moves leaves one range of hashes and enters another; both have reported within this time. */
const settleTime = 50;

/**
 * Named points in the database, found by their distance from a centre. Each
 * node holds the point in `l` and its hash in `g`; near points have like hashes.
 */
export class GeoFire {
  constructor(private readonly reference: DatabaseReference) {}

  async set(key: unknown, location: Geopoint, data?: unknown): Promise<void> {
    validateLocation(location);
    const entry: UnknownRecord = { g: geohashForLocation(location), l: location };
    await this.node(key).set(data === undefined ? entry : { ...entry, data });
  }

  async get(key: unknown): Promise<Item | undefined> {
    return itemOf((await withTimeLimit('answer', this.node(key).once('value'))).val());
  }

  async remove(key: unknown): Promise<void> {
    await this.node(key).remove();
  }

  query(circle: { center: Geopoint; radius: number }): GeoQuery {
    return new GeoQuery(this.reference, circle);
  }

  private node(key: unknown): DatabaseReference {
    // The key becomes part of a path: `a/b` would address a node below `a` instead of one entry.
    if (!isOneKey(key)) throw new Error(`Invalid key [${textOf(key)}]`);
    return this.reference.child(textOf(key));
  }
}

/** Follows what lies within a circle, until its last registration is cancelled. */
class GeoQuery {
  /**
   * A new object for each registration lets the same function be registered twice and cancelled
   * separately.
   */
  private readonly listeners = new Set<{ event: keyof Events; call: Events[keyof Events] }>();
  /** The circle is covered by ranges of hashes; each range gives the items that it holds now. */
  private readonly ranges: (Map<string, Found> | undefined)[];
  private readonly stopListening: (() => void)[];
  private inside = new Map<string, Found>();
  private comparison?: ReturnType<typeof setTimeout>;
  private isReady = false;
  private readonly firstAnswer: { stop(): void };

  constructor(
    reference: DatabaseReference,
    private readonly circle: { center: Geopoint; radius: number },
  ) {
    const { center, radius } = circle;
    validateLocation(center);
    // Written as a negation so that NaN is refused along with negative numbers; zero is allowed.
    if (!(radius >= 0)) throw new Error(`Invalid radius ${radius}`);
    this.firstAnswer = failWithoutFirstAnswer((error) => this.tell('error', error));
    // The library takes metres here, while its distances are in kilometres: a radius of 0.5 asks
    // for 500.
    const bounds = geohashQueryBounds(center, radius * 1000);
    // Undefined means that the range has not answered yet; a range that answered with nothing
    // holds an empty map.
    this.ranges = bounds.map(() => undefined);
    this.stopListening = bounds.map(([start, end], index) => {
      const range = reference.orderByChild('g').startAt(start).endAt(end);
      const listener = range.on(
        'value',
        (snapshot) => {
          this.ranges[index] = this.itemsWithin(snapshot.val());
          // A pending timer is kept, not restarted, so steady changes cannot postpone the
          // comparison. When a point crosses from one range to another, the removal and the
          // arrival fall into one comparison and give a move, not an exit and an entry.
          this.comparison ??= setTimeout(() => this.compare(), settleTime);
        },
        (error) => this.fail(error),
      );
      return () => range.off('value', listener);
    });
  }

  on<Event extends keyof Events>(event: Event, call: Events[Event]): { cancel(): void } {
    const listener = { event, call };
    this.listeners.add(listener);
    return {
      cancel: () => {
        this.listeners.delete(listener);
        if (this.listeners.size === 0) this.stop();
      },
    };
  }

  private stop(): void {
    this.firstAnswer.stop();
    clearTimeout(this.comparison);
    // Emptying the list while reading it makes a second stop harmless.
    for (const stop of this.stopListening.splice(0)) stop();
  }

  private fail(error: Error): void {
    // The listeners must hear the error before they are cleared.
    this.tell('error', error);
    this.listeners.clear();
    this.stop();
  }

  private tell<Event extends keyof Events>(event: Event, ...values: Parameters<Events[Event]>): void {
    for (const listener of this.listeners) {
      if (listener.event === event) (listener.call as (...values: unknown[]) => void)(...values);
    }
  }

  private itemsWithin(range: unknown): Map<string, Found> {
    const { center, radius } = this.circle;
    const found = new Map<string, Found>();
    for (const [key, node] of Object.entries(range ?? {})) {
      const item = itemOf(node);
      const distance = item && distanceBetween(item.location, center);
      // The ranges reach beyond the circle, so a matching hash alone does not prove that a point
      // is inside.
      if (item && distance !== undefined && distance <= radius) found.set(key, { ...item, distance });
    }
    return found;
  }

  private compare(): void {
    this.comparison = undefined;
    // A comparison with a range still unanswered would miss its points. The answer of that range
    // starts the timer again.
    if (this.ranges.includes(undefined)) return;
    const before = this.inside;
    // A key found in two ranges becomes one entry, with the value of the later range.
    this.inside = new Map(this.ranges.flatMap((range) => [...(range ?? [])]));
    for (const [key, { location, distance, data }] of this.inside) {
      // Moves are judged by location alone; new data at the same place causes no event.
      const former = before.get(key)?.location;
      if (!former) this.tell('key_entered', key, location, distance, data);
      else if (former.join() !== location.join()) this.tell('key_moved', key, location, distance, data);
    }
    for (const key of before.keys()) if (!this.inside.has(key)) this.tell('key_exited', key);
    // Comes after the entries of the first full comparison, so whoever hears `ready` has already
    // been told of the points inside.
    if (!this.isReady) {
      this.isReady = true;
      this.firstAnswer.stop();
      this.tell('ready');
    }
  }
}

function itemOf(node: unknown): Item | undefined {
  // A node that is absent or has no list in `l` counts as no item, so one odd entry does not stop
  // a query.
  if (!valueIsRecord(node) || !valueIsArray(node.l)) return undefined;
  const [latitude, longitude] = node.l;
  if (!valueIsNumber(latitude) || !valueIsNumber(longitude)) return undefined;
  return { location: [latitude, longitude], data: node.data };
}
