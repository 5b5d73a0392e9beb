import { expect, test } from 'vitest';
import { appointmentBrief } from '../../src/app/definition/controlNames/appointments';
import type { TestApp } from '../driver';
import { openDashboard } from './ways/appointments';

const answers = ['Confirmar cita', 'Rechazar cita'];
const offers = [
  { status: 'Programada', offered: answers },
  { status: 'Reprogramada', offered: answers },
  { status: 'Confirmada', offered: ['Ir a la cita', 'Cancelar'] },
  { status: 'Concluida', offered: [] },
];

const actionsOf = (app: TestApp) =>
  app.texts().filter((text) => /^(Confirmar|Rechazar|Ir a|Cancelar)/.test(text));

test('the lighter page follows what the client does', async () => {
  const { app, ids, open } = await openDashboard();
  const [id] = ids('Programada');
  open('appointmentBrief', id);
  await app.until(() => expect(actionsOf(app)).toEqual(answers));
  await app.peer.cancel('activo@example.com', id);
  await app.until(() => expect(app.property(appointmentBrief.status, 'text')).toBe('Cancelada'));
  await app.until(() => expect(actionsOf(app)).toEqual([]));
});

test('the lighter page shows one appointment after another, with what fits each', async () => {
  const { app, all, ids, open } = await openDashboard();
  for (const { status, offered } of [...offers, ...offers]) {
    const [id] = ids(status);
    open('appointmentBrief', id);
    await app.until(() => expect(app.property(appointmentBrief.status, 'text')).toBe(status));
    await app.until(() => expect(actionsOf(app)).toEqual(offered));
    expect(app.texts()).toContain(all[id]['Usuario nombre']);
    app.back();
  }
});

test.each([
  { from: 'Programada', button: 'Confirmar cita', status: 'Confirmada' },
  { from: 'Reprogramada', button: 'Rechazar cita', status: 'Rechazada' },
  { from: 'Confirmada', button: 'Cancelar', status: 'Cancelada' },
])('on the lighter page "$button" stores $status and returns', async ({ from, button, status }) => {
  const { app, ids, open } = await openDashboard();
  const [id] = ids(from);
  open('appointmentBrief', id);
  await app.until(() => expect(app.texts()).toContain(button));
  await app.fault({ kind: 'write', match: `Citas/${id}`, times: 1 });
  await app.press(button);
  await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('inténtalo de nuevo'));
  expect(app.openPages()).toEqual(['dashboard', 'appointmentBrief']);

  await app.press(button);
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  expect((await app.database.read(`Citas/${id}`)).Status).toBe(status);
});
