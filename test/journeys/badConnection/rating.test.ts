/*
 * Puts the sending of a rating through the shared suite for bad connections. Two ratings are
 * pending, so sending Ana's leads to the same page for Carla. That is why the proof of success and
 * the other page to open are one and the same check.
 */
import { expect } from 'vitest';
import { rating } from '../../../src/app/definition/controlNames/appointments';
import { pages } from '../../../src/app/definition/names';
import { startWork } from '../../driver';
import { type Scene, underBadConnections } from './conditions';

const pendingOf = 'Calificaciones pendientes/demo-activo/Pendientes';

/** The ratings of Ana's and Carla's appointments are pending, and Ana's is filled in. */
async function prepare(): Promise<Scene> {
  const app = await startWork();
  const all: Record<string, { Status: string }> = await app.database.read('Citas');
  const concluded = Object.values(all).find(({ Status }) => Status === 'Concluida');
  // Both are copies of one concluded appointment and differ only in the name, by which the page
  // can be told apart.
  const [a, c] = ['Ana', 'Carla'].map((name) => ({ ...concluded, 'Usuario nombre': name }));
  await app.database.write('Citas/a', a);
  await app.database.write('Citas/c', c);
  await app.database.write(pendingOf, { a: { 'Id cita': 'a' }, c: { 'Id cita': 'c' } });

  const asksFor = (name: string) => {
    expect(app.openPages()).toEqual(['dashboard', 'rating']);
    expect([app.property(rating.client, 'text'), app.isLoading()]).toEqual([name, false]);
  };
  await app.until(() => asksFor('Ana'));
  await app.press('4 estrellas');
  await app.choose(rating.howItWent, 'Todo salió bien', 'Todo salió bien');
  await app.type(rating.comment, 'Puntual');

  return {
    app,
    act: () => app.press('Enviar calificación'),
    // Covers the rating itself, Carla's appointment, which must stay as it is, and the pending
    // list, from which only Ana's entry may go.
    read: () => Promise.all(['Citas/a', 'Citas/c', pendingOf].map(app.database.read)),
    stored: [
      {
        ...a,
        'Calificacion profesional': '4',
        'Como estuvo la cita': 'Todo salió bien',
        'Calificacion comentarios profesional': 'Puntual',
      },
      c,
      { c: { 'Id cita': 'c' } },
    ],
    pushes: [],
    failure: 'No se pudo enviar la calificación',
    expectDone: () => asksFor('Carla'),
    // Leaves Ana's rating unsent from the user's view, then opens Carla's directly by the id of
    // her appointment.
    openAnother: async () => {
      await app.press('Más tarde');
      app.processor.root.routing.push({ pageId: pages.rating, params: { 'id cita': 'c' } });
      await app.until(() => asksFor('Carla'));
    },
  };
}

underBadConnections([{ name: 'Enviar calificación', writes: 1, prepare }]);
