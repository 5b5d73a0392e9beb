import { expect } from 'vitest';
import { waitingNotice } from '../../../src/engine/functions/waiting';
import type { TestApp } from '../../driver';
import { shortenTimeLimits } from '../../timeLimits';

/** Picks a picture whose upload stays unanswered until the faults are cleared. The user has been told that it waits. */
export async function letUploadWait(app: TestApp, pick: (app: TestApp) => Promise<void>) {
  await app.fault({ kind: 'upload', match: '', mode: 'hold', times: 1 });
  const restoreLimits = shortenTimeLimits();
  await pick(app);
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.until(() => expect(app.notes.alerts).toMatchObject([waitingNotice]));
  restoreLimits();
  expect(app.isLoading()).toBe(false);
}
