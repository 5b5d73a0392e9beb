/*
 * Checks that pages which only read also answer within a time limit when there is no connection,
 * and that a late success takes back the question whether to retry.
 */
import { expect, test } from 'vitest';
import { startWork } from '../../driver';
import { setTimeLimits } from '../../timeLimits';

test.each([
  { way: ['Horarios'], press: 'Ayuda', hears: 'El contacto de soporte no está disponible' },
  { way: ['Horarios', 'Disponibilidad'], press: 'Lunes', hears: 'No se pudo cargar el horario' },
  { way: ['Horarios'], press: 'Disponibilidad', hears: 'No se pudo cargar tu disponibilidad' },
  { way: ['Abrir el menú'], press: 'Notificaciones', hears: 'No se pudieron cargar' },
])('without a connection "$press" has an answer as soon as a write', async ({ way, press, hears }) => {
  const app = await startWork();
  for (const step of way) {
    await app.press(step);
    await app.settled();
  }
  await app.connection.cut();
  // Shortened only now, so the pages on the way load under the usual limit.
  setTimeLimits({ connection: 100 });
  void app.press(press);
  // Some pages answer with an alert and others with a question, so either may carry the text.
  await app.until(() =>
    expect(app.notes.alerts.at(-1)?.message ?? app.question()?.description).toContain(hears),
  );
  expect(app.isLoading()).toBe(false);
});

test('a page that loads after all no longer asks whether to try again', async () => {
  const app = await startWork();
  await app.connection.cut();
  setTimeLimits({ connection: 100 });
  await app.press('Mensajes');
  await app.until(() => expect(app.question()?.onOkText).toBe('Reintentar'));
  await app.connection.restore();
  await app.until(() => expect(app.texts()).toContain('Ana Ejemplo'));
  // Nobody has answered the question; the arrival of the data alone must close it.
  expect(app.question()).toBeUndefined();
});
