/*
 * Starts a local backend and an engine connected to it, signs in one user, then calls member and
 * geo step types that the backend is expected to refuse. A table of types shares one bag of
 * inputs, and each must run its failure outcome with a permission error. The listening type is
 * tested apart because its refusal ends in a different outcome. Setup is awaited at module level,
 * so the tests run with the session already in place.
 */
import { afterAll, expect, test } from 'vitest';
import { startBackend } from '../../local-backend/server';
import type { FunctionType } from '../../src/engine/functions/contract';
import { geoFireGet } from '../../src/engine/functions/geo/geoFireGet';
import { geoFireGetAll } from '../../src/engine/functions/geo/geoFireGetAll';
import { geoFireListenItem } from '../../src/engine/functions/geo/geoFireListenItem';
import { geoFireQuery } from '../../src/engine/functions/geo/geoFireQuery';
import { geoFireQueryAll } from '../../src/engine/functions/geo/geoFireQueryAll';
import { geoFireRemove } from '../../src/engine/functions/geo/geoFireRemove';
import { geoFireSet } from '../../src/engine/functions/geo/geoFireSet';
import { geoFireSetMultiple } from '../../src/engine/functions/geo/geoFireSetMultiple';
import { getAllUsers } from '../../src/engine/functions/members/getAllUsers';
import { getAppUsers } from '../../src/engine/functions/members/getAppUsers';
import { getDataFromOtherUser } from '../../src/engine/functions/members/getDataFromOtherUser';
import { getUserOtherApp } from '../../src/engine/functions/members/getUserOtherApp';
import { setOtherUserCustomData } from '../../src/engine/functions/members/setOtherUserCustomData';
import { updateDataFromOtherUser } from '../../src/engine/functions/members/updateDataFromOtherUser';
import { settings } from '../../src/settings';
import { until } from '../until';
import { startEngine } from './startEngine';

/** Function types that this app doesn't use, and for which its rules leave no room: each says so, once. */

const backend = await startBackend({ port: 0 });
/**
 * The engine needs the address of a running backend, so the backend has to be up first.
 */
const engine = await startEngine({ backendUrl: backend.url });
await engine.firebase.auth().signInWithEmailAndPassword('activo@example.com', 'tarvelio');
// Stops in reverse order of starting, so the engine closes its connection while the backend is
// still there.
afterAll(async () => {
  await engine.stop();
  await backend.stop();
});

const { appId } = settings;
const point = { latitude: 19.4, longitude: -99.1 };
const onMembers = { appId, targetAppId: appId, userId: 'demo-nuevo', key: 'name', value: 'Eva' };
const onPoints = { ...point, radius: 5, groupName: 'a', keyLocation: 'a', itemKey: 'a' };
/**
 * One object carries the inputs of every type in the table.
 */
const inputs = { ...onMembers, ...onPoints, collection: { a: point }, pathToLocation: '' };

/**
 * The keys become the test names through %s.
 */
const types: Record<string, FunctionType> = {
  getAllUsers,
  getAppUsers,
  getDataFromOtherUser,
  getUserOtherApp,
  setOtherUserCustomData,
  updateDataFromOtherUser,
  geoFireGet,
  geoFireGetAll,
  geoFireQuery,
  geoFireQueryAll,
  geoFireRemove,
  geoFireSet,
  geoFireSetMultiple,
};

test.each(Object.entries(types))('%s runs its failure outcome', async (_, type) => {
  const { outcomes } = await engine.call(type, inputs);
  // An outcome can run after the call has resolved. `outcomes` is the same array that the step's
  // callbacks push to, so polling it sees late entries.
  await until(() => expect(outcomes).not.toEqual([]));
  expect(outcomes.map(([name, output]) => [name, String(output)])).toEqual([
    ['errorProcess', expect.stringMatching(/permission.denied/i)],
  ]);
});

test('a point that may not be followed counts as absent', async () => {
  const { outcomes } = await engine.call(geoFireListenItem, inputs);
  // The entry has no second member because the outcome ran without an output id, so no error value
  // is recorded.
  await until(() => expect(outcomes).toEqual([['noItem']]));
});
