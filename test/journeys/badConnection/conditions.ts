import { setTimeout as pause } from 'node:timers/promises';
import { describe, expect, test } from 'vitest';
import { waitingNotice } from '../../../src/engine/functions/waiting';
import { timeLimits } from '../../../src/platform/timeLimits';
import type { TestApp } from '../../driver';
import { shortenTimeLimits } from '../../timeLimits';

/**
 * Every action that writes, under every way in which a connection is bad. Each
 * time, what the user was told has to fit what the backend holds and has pushed.
 * The actions stand in one file for each section.
 */

export interface Action {
  name: string;
  /** How many updates of the database and calls of the cloud it makes, its push messages among them. */
  writes: number;
  /** Starts the app and brings it to the moment before the press. */
  prepare(): Promise<Scene>;
}

export interface Scene {
  app: TestApp;
  /** Presses. It need not wait for anything. */
  act(): unknown;
  /** All that the action may change in the backend, and the other record that it must not. */
  read(): Promise<unknown>;
  /** What `read` gives once the action is stored. */
  stored: unknown;
  pushes: Record<string, unknown>[];
  /** Part of the message with which it fails. */
  failure: string;
  /** The short messages with which it succeeds. */
  toasts?: string[];
  /** Throws unless the page shows that the action is done. */
  expectDone(): unknown;
  /** Leaves for another page, if possible the same one for another record, and waits until that is filled. */
  openAnother(): Promise<void>;
  /** No other page fits any more once it is done. */
  leadsOn?: true;
  /** For an action that the next start completes: throws until it has. */
  expectAfterRestart?(app: TestApp): unknown;
}

const messagesOf = ({ notes }: TestApp) => [...notes.alerts.map(({ message }) => message), ...notes.toasts];

export const expectNoNoticeOwed = async (app: TestApp) =>
  expect(await app.database.read('Avisos pendientes')).toBeNull();

async function begin(action: Action) {
  const scene = await action.prepare();
  const { app } = scene;
  const answered = () => app.until(() => expect(app.writes.counts.answered).toBe(app.writes.counts.sent));
  await answered();
  const before = await scene.read();
  const { length: earlierPushes } = await app.messages();
  const pushed = async () => (await app.messages()).slice(earlierPushes);
  app.notes.alerts.length = 0;
  app.notes.toasts.length = 0;

  /** Presses, then waits. An error of the press itself ends the wait at once. */
  const actAndWait = async <T>(wait: () => Promise<T>) => {
    const failure = Promise.resolve(scene.act()).then(() => new Promise<never>(() => {}));
    return Promise.race([failure, wait()]);
  };

  return {
    ...scene,
    before,
    pushed,
    answered,
    actAndWait,
    /** Presses, and waits until the backend holds the action's first update back. */
    actUnanswered: async () => {
      await app.fault({ kind: 'write', match: '', mode: 'hold' });
      await actAndWait(() => app.until(async () => expect(await app.heldRequests()).toBeGreaterThan(0)));
    },
    expectStoredOnce: async (...toldBefore: unknown[]) => {
      await app.until(async () => expect(await scene.read()).toEqual(scene.stored));
      await app.until(async () => expect(await pushed()).toHaveLength(scene.pushes.length));
      await answered();
      expect(await pushed()).toMatchObject(scene.pushes);
      await app.until(() => expect(messagesOf(app)).toEqual([...toldBefore, ...(scene.toasts ?? [])]));
      await app.loaded();
    },
  };
}

export function underBadConnections(actions: Action[]): void {
  describe.each(actions)('$name', (action) => {
    test('answered after the time limit, it waits and then ends once', async () => {
      const { app, ...scene } = await begin(action);
      const restoreLimits = shortenTimeLimits();
      await scene.actUnanswered();
      await app.until(() => expect(messagesOf(app)).toEqual([waitingNotice.message]));
      restoreLimits();
      expect([app.isLoading(), await scene.read(), await scene.pushed()]).toEqual([false, scene.before, []]);

      await app.noFaults();
      await scene.expectStoredOnce();
      await app.until(scene.expectDone);
    });

    test('answered when another page is open, it is finished and leaves that alone if it still fits', async () => {
      const { app, ...scene } = await begin(action);
      await scene.actUnanswered();
      await scene.openAnother();
      const page = () => [app.processor.root.getRoutingState()?.map(({ key }) => key), app.texts()];
      const opened = page();

      await app.noFaults();
      await scene.expectStoredOnce();
      if (scene.leadsOn) await app.until(scene.expectDone);
      else expect(page()).toEqual(opened);
    });

    test('without a connection it fails soon and once, is not stored later, and can be tried again', async () => {
      const { app, ...scene } = await begin(action);
      await app.connection.cut();
      const restoreLimits = shortenTimeLimits();
      await scene.actAndWait(async () => {
        // Shortly before the long limits strike, and after.
        for (const share of [0.9, 0.3]) {
          await pause(share * timeLimits.answer);
          expect(messagesOf(app)).toEqual([expect.stringContaining(scene.failure)]);
        }
      });
      restoreLimits();
      await app.loaded();
      await app.connection.restore();
      await scene.answered();
      expect([await scene.read(), await scene.pushed()]).toEqual([scene.before, []]);

      await scene.actAndWait(() => scene.expectStoredOnce(expect.stringContaining(scene.failure)));
      await app.until(scene.expectDone);
    });

    test('stored while the connection is cut, it ends once when that is back', async () => {
      const { app, ...scene } = await begin(action);
      await scene.actUnanswered();
      await app.connection.cut();
      await app.noFaults();
      await app.connection.restore();
      await scene.expectStoredOnce();
      await app.until(scene.expectDone);
    });

    test('after a sign-out it does nothing', async () => {
      const { app, ...scene } = await begin(action);
      await scene.actUnanswered();
      await app.signOut();
      await app.noFaults();
      await scene.answered();
      expect([scene.before, scene.stored]).toContainEqual(await scene.read());
      expect([messagesOf(app), await scene.pushed()]).toEqual([[], []]);
      expect([app.openPages(), app.isLoading(), app.question()]).toEqual([['landing'], false, undefined]);
    });

    const counts = Array.from({ length: action.writes }, (_, index) => index + 1);
    test.each(counts)('a restart after write %i finds all of it, its push too, or nothing', async (count) => {
      const scene = await begin(action);
      const end = scene.app.writes.stopAfter(count);
      await scene.actAndWait(() => end);
      const app = await scene.app.restart();
      await app.until(() => scene.expectAfterRestart?.(app));

      await app.until(async () => {
        const pushed = await scene.pushed();
        // A start that can't know whether the push went out sends it again.
        if (pushed.length === 2) expect([pushed.pop()]).toMatchObject(scene.pushes);
        expect([
          [scene.before, []],
          [scene.stored, scene.pushes.map((push) => expect.objectContaining(push))],
        ]).toContainEqual([await scene.read(), pushed]);
      });
    });
  });
}
