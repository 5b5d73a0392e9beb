/*
 * Lets people and tests look into the running backend and steer it: its accounts, mails, messages
 * and search index can be read, its data seeded anew, and faults added, counted or cleared.
 */
import { dataRoot, settings } from '../src/settings';
import { demoAccounts, password, seed } from './demo';
import type { Fault } from './faults';
import { jsonOf } from './http';
import type { Handler } from './services';

/** What people and tests ask of the backend itself. */

const done = { body: { done: true } };

export const handleAbout: Handler = () => ({
  body: {
    appId: settings.appId,
    projectId: settings.projectId,
    dataRoot,
    password,
    accounts: demoAccounts,
  },
});

export const handleMails: Handler = (_, { accounts }) => ({ body: accounts.mails() });

export const handleMessages: Handler = (_, { push }) => ({ body: push.sent() });

/**
 * An index that holds nothing reads as null and is answered as an empty object.
 */
export const handleSearchIndex: Handler = (_, { store }) => ({
  body: store.get('searchIndex', 'Profesionistas') ?? {},
});

export const handleReset: Handler = (_, { store, accounts, url }) => {
  seed(store, accounts, url);
  return done;
};

export const handleNewFault: Handler = (request, { faults }) => {
  faults.add(jsonOf(request) as unknown as Fault);
  return done;
};

/**
 * Counts the answers that faults of mode "hold" keep back, so a test can tell that its request has
 * arrived.
 */
export const handleFaults: Handler = (_, { faults }) => ({ body: { held: faults.held.length } });

export const handleNoFaults: Handler = (_, { faults }) => {
  faults.clear();
  return done;
};
