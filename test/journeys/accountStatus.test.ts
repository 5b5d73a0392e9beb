import { expect, test } from 'vitest';
import { accountDeletionText } from '../../src/app/definition/controlNames/account';
import { processes } from '../../src/app/definition/processes';
import { settings } from '../../src/settings';
import { startApp, startWork, type TestApp } from '../driver';

const deletions = 'Solicitudes de eliminacion de cuentas';
const members = `projects/${settings.projectId}/apps`;

test('a refusal ends the work on the dashboard at once', async () => {
  const app = await startWork();
  await app.database.write('Solicitudes/demo-activo/Status', 'rechazada');
  await app.until(() => expect(app.notes.alerts).toMatchObject([{ title: 'Solicitud rechazada' }]));
  expect(app.openPages()).toEqual(['landing']);
});

test('a status that the app does not know leads to the waiting page, and an approval on from there', async () => {
  const app = await startWork();
  await app.database.write('Solicitudes/demo-activo/Status', 'suspendido');
  await app.until(async () => {
    await app.tapMessage(processes.redirectUser);
    expect(app.openPages()).toEqual(['underReview']);
  });
  await app.database.write('Solicitudes/demo-activo/Status', 'activo');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
});

async function openDeletion() {
  const app = await startApp({ signedInAs: 'eliminar@example.com' });
  await app.until(() => expect(app.texts().join()).toContain('Tienes hasta el día'));
  await app.loaded();
  return app;
}

test('the page names a deadline only once it knows one', async () => {
  const app = await startApp({ signedInAs: 'eliminar@example.com' });
  await app.fault({ kind: 'read', match: deletions, mode: 'drop' });
  const withoutDeadline = 'Tu cuenta está por eliminarse.';
  await app.until(() => expect(app.texts()).toContain(withoutDeadline));
  for (const [timeEliminar, line] of [
    [undefined, withoutDeadline],
    ['pronto', withoutDeadline],
    [new Date(2031, 2, 5, 12).getTime(), 'Tienes hasta el día 5 de marzo de 2031 para'],
  ]) {
    await app.tapMessage(processes.timeLeftToWithdraw, { timeEliminar });
    expect(app.property(accountDeletionText, 'text')).toContain(line);
  }
});

const accountOf = async (app: TestApp, uid: string) => ({
  request: await app.database.read(`Solicitudes/${uid}/Status`),
  approved: await app.database.read(`Solicitudes aprobadas/${uid}/Status`),
  member: (await app.member(uid)).customData?.status,
  deletion: await app.database.read(`${deletions}/${uid}`),
  isFound: uid in (await app.searchIndex()),
});

const changes = [
  {
    what: 'asking for deletion',
    uid: 'demo-activo',
    start: startWork,
    press: async (app: TestApp) => {
      // It takes a moment to close after the last try.
      await app.until(() => expect(app.texts()).not.toContain('Eliminar cuenta'));
      await app.press('Abrir el menú');
      await app.press('Eliminar cuenta');
    },
    opens: 'accountDeletion',
    status: 'eliminar',
    rest: { deletion: { Nombre: 'Alma Muestra', email: 'activo@example.com' }, isFound: false },
    pushes: [],
  },
  {
    what: 'withdrawing it',
    uid: 'demo-eliminar',
    start: openDeletion,
    press: (app: TestApp) => app.press('Cancelar solicitud'),
    opens: 'firstHours',
    status: 'activo',
    rest: { deletion: null, isFound: true },
    pushes: [{ title: 'Se cancelo una solicitud' }],
  },
];

test.each(changes)('$what changes nothing while any part is refused, then all of it', async (change) => {
  const { uid, status } = change;
  const app = await change.start();
  const before = await accountOf(app, uid);
  for (const match of [`Solicitudes/${uid}`, 'Solicitudes aprobadas', deletions, members]) {
    await app.fault({ kind: 'write', match, times: 1 });
    await change.press(app);
    app.answer('Si, por favor');
    await app.until(() => expect(app.notes.alerts.pop()?.message).toContain('Inténtalo de nuevo'));
    expect(app.isLoading()).toBe(false);
    expect(await accountOf(app, uid)).toEqual(before);
  }

  await change.press(app);
  app.answer('Si, por favor');
  await app.until(async () => {
    expect(app.openPages()).toEqual([change.opens]);
    const statuses = { request: status, approved: status, member: status };
    expect(await accountOf(app, uid)).toMatchObject({ ...statuses, ...change.rest });
    expect(await app.messages()).toMatchObject(change.pushes);
  });
});

test('an account that was refused meanwhile does not come back by withdrawing its deletion', async () => {
  const app = await openDeletion();
  await app.database.write('Solicitudes/demo-eliminar/Status', 'rechazada');
  await app.press('Cancelar solicitud');
  app.answer('Si, por favor');
  await app.until(() => expect(app.openPages()).toEqual(['landing']));
  expect(await accountOf(app, 'demo-eliminar')).toMatchObject({ request: 'rechazada', approved: 'eliminar' });
  expect(await app.messages()).toEqual([]);
});
