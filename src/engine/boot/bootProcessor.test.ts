import { expect, onTestFinished, test, vi } from 'vitest';
import { password } from '../../../local-backend/demo';
import type { Fault } from '../../../local-backend/faults';
import { startBackend } from '../../../local-backend/server';
import { buildMemoryStore } from '../../../test/memoryStore';
import { connectFirebase } from '../../platform/firebase/connectFirebase';
import { settings } from '../../settings';
import { createAppStore } from '../core/store/store';
import { buildBootProcessor } from './bootProcessor';
import { enterAsMember } from './enterAsMember';

const { appId, projectId } = settings;
let count = 0;

/** Starts the engine for the approved demo account, or for nobody. */
async function start({
  fault,
  localData,
  isSignedIn = true,
}: {
  fault?: Fault;
  localData?: string;
  isSignedIn?: boolean;
}) {
  const backend = await startBackend({ port: 0 });
  count += 1;
  const firebase = connectFirebase({ backendUrl: backend.url, name: `boot ${count}` });
  onTestFinished(async () => {
    await firebase.close();
    await backend.stop();
  });
  if (isSignedIn) await firebase.auth().signInWithEmailAndPassword('activo@example.com', password);
  if (fault) await fetch(`${backend.url}/faults`, { method: 'POST', body: JSON.stringify(fault) });

  const keyValueStore = buildMemoryStore();
  if (localData) await keyValueStore.set(`dbLocalStorage:${appId}`, localData);
  const alerts: string[] = [];
  const processor = await buildBootProcessor({
    store: createAppStore({ appId, projectId, buildOrders: {}, storage: keyValueStore }),
    functionDefinitions: {},
    firebase,
    keyValueStore,
    alert: (title) => alerts.push(title),
    platformOS: 'android',
    getLanguageLocale: () => 'es-MX',
  })(appId);
  onTestFinished(processor.destroy);
  await enterAsMember({ appId, projectId, processor, secureStore: buildMemoryStore(), firebase });
  return { alerts, name: processor.root.userInfo?.name, localData: processor.root.localStorage.getData() };
}

const members = `projects/${projectId}/apps/${appId}/members`;

test('a start without a user warns of nothing', async () => {
  const warn = vi.spyOn(console, 'warn');
  await start({ isSignedIn: false });
  expect(warn).not.toHaveBeenCalled();
});

test.each([
  { what: 'a signed-in user', name: 'Alma Muestra', localData: '{"filtro":"hoy"}', kept: { filtro: 'hoy' } },
  { what: 'nobody signed in', isSignedIn: false, name: null },
  { what: 'damaged local data', name: 'Alma Muestra', localData: '{"filtro"' },
  {
    what: 'a user record that is refused',
    fault: { kind: 'read', match: members, mode: 'refuse' } as const,
    alerts: ['No pudimos cargar tus datos'],
  },
  {
    what: 'a backend that never answers',
    fault: { kind: 'read', match: '', mode: 'drop' } as const,
    alerts: ['No pudimos cargar tus datos'],
  },
])('the start ends with $what', async ({ name, kept = {}, alerts = [], ...conditions }) => {
  expect(await start(conditions)).toEqual({ name, localData: kept, alerts });
});
