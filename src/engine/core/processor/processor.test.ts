/*
 * Runs the whole processor against a fake Firebase and a real store, and checks who it takes the
 * user to be and what it leaves running. `startApp` hands out the live parts of the fake, so a
 * test can change records or the signed-in user and then send a sign-in report itself. Tests that
 * depend on time limits or retries use fake timers; the others run on the real clock.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { buildMemoryStore } from '../../../../test/memoryStore';
import { until } from '../../../../test/until';
import type {
  AuthUser,
  DatabaseListener,
  DatabaseReference,
  FirebaseServices,
} from '../../../platform/contracts';
import { evaluateVarFactoryWithProcessor } from '../../functions/entryVars';
import type { BuildOrders, UnknownRecord } from '../model';
import { createAppStore } from '../store/store';
import { getValueByPathFromUnknown } from '../values';
import { buildQuorvexProcessor } from './processor';
import type { ProcessorUserInfo } from './processorTypes';

const buildOrders: BuildOrders = {
  pages: { home: { id: 'home', tag: 'page', controls: [{ id: 'password', tag: 'input' }] } },
};
const member = 'projects/project/apps/app/members/u1';

/** A database in memory that counts who listens; a read of "refused" data fails, one of "late" data never ends. */
function startApp(
  records: Record<string, UnknownRecord | 'refused' | 'late'> = {},
  profile?: Partial<AuthUser>,
) {
  // One set serves all paths, so its size counts the listening functions, not the paths they
  // listen to.
  const listeners = new Set<DatabaseListener>();
  const refOf = (path: string): DatabaseReference =>
    ({
      child: (key: string) => refOf(`${path}/${key}`),
      once: async () => {
        // The slash makes a record answer only for paths below it: with `users/u1` stored,
        // `users/u1/name` gives the keys ['name'], while `users/u1` itself finds nothing.
        const node = Object.entries(records).find(([root]) => path.startsWith(`${root}/`));
        // A promise that never settles stands for a server that doesn't answer; only a time limit
        // in the code under test can end the wait.
        if (node?.[1] === 'late') return new Promise(() => {});
        if (node?.[1] === 'refused') throw new Error('permission denied');
        const keys = node && path.slice(node[0].length + 1).split('/');
        // Without a record `keys` is undefined and the value becomes null, as for a missing node.
        // An empty string stays as it is, since `??` replaces only null and undefined.
        return { val: () => (keys && getValueByPathFromUnknown(node[1], keys)) ?? null };
      },
      on: (_event: string, listener: DatabaseListener) => listeners.add(listener),
      off: (_event: string, listener: DatabaseListener) => listeners.delete(listener),
    }) as unknown as DatabaseReference;

  // Tests replace `currentUser` on this object. Each `auth()` call below spreads it anew, so the
  // change is seen from the next call on, but not by a result that was kept from before.
  const auth = {
    currentUser: profile ? ({ uid: 'u1', providerData: [], ...profile } as unknown as AuthUser) : null,
  };
  const reports = new Set<() => void>();
  const firebase = {
    database: () => ({ ref: refOf, whenConnected: async () => {} }),
    auth: () => ({
      ...auth,
      onAuthStateChanged: (report: () => void) => {
        reports.add(report);
        // The first report comes after the subscribing code has finished, never from within
        // `onAuthStateChanged`. Later ones come only when a test calls what is in `reports`.
        queueMicrotask(report);
        return () => reports.delete(report);
      },
    }),
  } as unknown as FirebaseServices;
  const store = createAppStore({
    appId: 'app',
    projectId: 'project',
    buildOrders,
    storage: buildMemoryStore(),
  });
  const ready = buildQuorvexProcessor({
    alert: () => {},
    dispatch: store.dispatch,
    getApplicationState: () => store.getState().appState,
    isInDevelopment: false,
    firebase,
    platformOS: 'android',
    getLanguageLocale: () => 'es-MX',
    buildEvaluator: evaluateVarFactoryWithProcessor({}),
  });
  return { ready, store, auth, listeners, reports, records };
}

/**
 * Nobody signed in is a known answer with null fields; `undefined` in the cases below means that
 * the user isn't known yet.
 */
const nobody: ProcessorUserInfo = { name: null, email: null, phone: null, photoURL: null };
/**
 * An empty name counts as missing: the member's '' gives way to 'Ana' from `users/u1`, which goes
 * before the account's 'Profile'. The member's phone 55 goes before 66.
 */
const cases: {
  what: string;
  records?: Parameters<typeof startApp>[0];
  profile?: Partial<AuthUser>;
  userInfo: ProcessorUserInfo | undefined;
}[] = [
  { what: 'nobody', userInfo: nobody },
  {
    what: 'a member, completed by the account and the profile',
    records: {
      [member]: { name: '', phone: 55, customData: { city: 'x' } },
      'users/u1': { name: 'Ana', phone: 66, customData: { city: 'y' } },
    },
    profile: { displayName: 'Profile', email: 'ana@example.com' },
    userInfo: { ...nobody, name: 'Ana', phone: 55, email: 'ana@example.com', customData: { city: 'x' } },
  },
  {
    what: 'a user whose profile is with the service they signed in with',
    profile: {
      displayName: 'Own',
      providerData: [null, { phoneNumber: '77', displayName: 'Theirs' }] as AuthUser['providerData'],
    },
    userInfo: { ...nobody, name: 'Own', phone: '77' },
  },
  { what: 'a record that can’t be read', records: { [member]: 'refused' }, profile: {}, userInfo: undefined },
  { what: 'a damaged record', records: { [member]: { name: 7 } }, profile: {}, userInfo: undefined },
];
// The last two cases show that a failed load doesn't hold up the start: `ready` resolves all the
// same, with `userInfo` missing.
test.each(cases)('the app starts for $what', async ({ records, profile, userInfo }) => {
  const { root } = await startApp(records, profile).ready;
  expect(root.userInfo).toEqual(userInfo);
});

// The user is the same as before, so the report clears nothing and simply loads again, without
// waiting for the retry timer.
test('the next sign-in report loads again what failed before', async () => {
  const app = startApp({ [member]: 'refused' }, {});
  const { root } = await app.ready;
  app.records[member] = { name: 'Ana' };
  for (const report of app.reports) report();
  await until(() => expect(root.userInfo?.name).toBe('Ana'));
});

test('the profile of someone who has signed out meanwhile is not taken', async () => {
  const app = startApp({ [member]: { name: 'Ana' } }, {});
  const { root } = await app.ready;
  const load = root.loadFirebaseUserInfo();
  // The load has already noted 'u1' as its user. Changing the user before awaiting it makes the
  // two differ when the record arrives, so the result is dropped.
  app.auth.currentUser = null;
  root.setUserInfo(undefined);
  await load;
  expect(root.userInfo).toBeUndefined();
});

test('a copy has its own parameters only, and shares the rest', async () => {
  const processor = await startApp().ready;
  const params = { a: 1 };
  // The second copy is made from the first, which shows that parameters are replaced and not
  // merged: `b` is gone, and `a` evaluates to 1.
  const copy = processor.copyProcessorWithContext({ b: 2 }).copyProcessorWithContext(params);
  expect(copy.ovewritedPageParams).toBe(params);
  expect(copy.root).toBe(processor.root);
  const run = { itemContext: {}, lastFunctionsOutputs: new Map() };
  const input = { source: 'pageInputData', subPath: 'a' } as const;
  expect(await copy.evaluateVarFactory(run)(input)).toBe(1);
});

test('after sign-out nothing that was typed is left, and the pages stay open', async () => {
  const { ready, store } = startApp();
  const { root } = await ready;
  const cancel = vi.fn();
  root.routing.boot('home');
  root.updateControlById({ control: { id: 'password' }, dataToUpdate: { value: 'secret' } });
  root.setControlExtraData({ controlId: 'password', path: 'a.b', data: 'secret' });
  root.registerListUpdater('list', { cancel });
  root.resetDefinition();
  // Typed text can sit in the store as well as in the extra data that the root keeps beside it, so
  // both are searched.
  expect(JSON.stringify([store.getState().appState, root.controlsExtraData])).not.toContain('secret');
  expect(root.getControlById('password')).toEqual({ id: 'password', tag: 'input' });
  expect(root.routing.getCurrentPageId()).toBe('home');
  // The reset stops a list that is still being filled, and does so once.
  expect(cancel).toHaveBeenCalledOnce();
});

describe('with a clock of its own', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  test('the app starts although the user’s record never comes', async () => {
    const { ready } = startApp({ [member]: 'late' }, {});
    // Ten seconds are enough for the time limit on the first profile to pass, after which the app
    // goes on without it.
    await vi.advanceTimersByTimeAsync(10_000);
    expect((await ready).root.userInfo).toBeUndefined();
  });

  // For 'late' the read has to be given up first: as long as it hangs, no retry can be set.
  test.each(['refused', 'late'] as const)(
    'a record that is %s is asked for until it comes',
    async (fault) => {
      const app = startApp({ [member]: fault }, {});
      await vi.advanceTimersByTimeAsync(120_000);
      const { root } = await app.ready;
      expect(root.userInfo).toBeUndefined();
      app.records[member] = { name: 'Ana' };
      // The record is there now, but nothing reports it; a retry within these 30 seconds has to
      // find it.
      await vi.advanceTimersByTimeAsync(30_000);
      expect(root.userInfo?.name).toBe('Ana');
      // After a success no further try is waiting.
      expect(vi.getTimerCount()).toBe(0);
    },
  );

  test('someone whose record doesn’t come is not taken for whoever was there before', async () => {
    const app = startApp({ [member]: 'refused' });
    const processor = await app.ready;
    // From nobody to 'u1': the null fields of the former state must go, although the new record is
    // refused.
    app.auth.currentUser = { uid: 'u1' } as AuthUser;
    for (const report of app.reports) report();
    await vi.advanceTimersByTimeAsync(10_000);
    expect(processor.root.userInfo).toBeUndefined();
    processor.destroy();
    // The refused load has left a retry waiting, which `destroy` has to clear.
    expect(vi.getTimerCount()).toBe(0);
  });

  // The loop never awaits, so the fake clock stands still and no timer fires while pages change.
  // Each `tick` that is counted at the end would thus come from something that outlived `destroy`.
  test('1,000 page changes leave nothing running', async () => {
    const { ready, store, listeners, reports } = startApp();
    const processor = await ready;
    const { root } = processor;
    const running = { updaters: 0, geoQueries: 0, ticks: 0 };
    const start = (kind: 'updaters' | 'geoQueries') => {
      running[kind] += 1;
      return {
        cancel: () => {
          running[kind] -= 1;
        },
      };
    };
    const tick = () => {
      running.ticks += 1;
    };
    const read = { projectId: 'project', isDevelopment: false, shouldUpdateDbCache: false };

    root.routing.boot('home');
    for (let page = 0; page < 1000; page++) {
      // Of every three rounds two open a page and one goes back, so both ways of leaving a page
      // are covered.
      if (page % 3 === 2) root.routing.goBack();
      else root.routing.push({ pageId: 'home', params: { page } });
      root.databaseCore.read({
        ...read,
        path: `Citas/${page}`,
        isRealTime: true,
        listener: tick,
        sendUpdateToDbCache: tick,
      });
      root.registerListUpdater('list', start('updaters'));
      // Registered twice for one control on purpose: the second has to cancel the first, which
      // keeps the count at one.
      root.registerListUpdater('list', start('updaters'));
      root.registerGeoQuery([start('geoQueries')]);
      root.registerTimer({ timer: setTimeout(tick, 1000) });
      // One interval is stopped by hand and the next is left for the page change to stop.
      root.stopInterval(root.registerInterval(tick, 500));
      root.registerInterval(tick, 500);
      const listener = () => undefined;
      root.firebase.database().ref('geo').on('value', listener);
      root.registerGeoFireListener({ path: 'geo', listener });
      root.localStorage.addListener({ path: 'a', listener: tick });
    }
    // What the last page started is all there is.
    expect([listeners.size, running.updaters, running.geoQueries]).toEqual([2, 1, 1]);

    processor.destroy();
    await vi.advanceTimersByTimeAsync(60_000);
    // The sign-in subscription has to be gone too, or a later report would load a user for a
    // destroyed processor.
    expect([listeners.size, reports.size, vi.getTimerCount()]).toEqual([0, 0, 0]);
    expect(running).toEqual({ updaters: 0, geoQueries: 0, ticks: 0 });
    expect(store.getState().appState.localStorage.listeners).toEqual({});
  });
});
