/*
 * Checks that pages left open catch up when the phone wakes after 60 days, or when it has
 * travelled to another time zone. The end of the plan is written to the backend before the tab is
 * opened, so the page first shows the old state and then has to replace it.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { dataRoot } from '../../../src/settings';
import { startPhone } from '../start';

const oneDay = 24 * 60 * 60 * 1000;

test.each([
  { tab: 'Hoy', before: 'Ana Ejemplo', after: 'No tienes citas agendadas hoy' },
  { tab: 'Estadísticas', before: '19', after: '0' },
  { tab: 'Suscripción', before: 'Suscripción vigente', after: 'Suscripción vencida', endsPlan: true },
])('$tab shows the new day as soon as the phone wakes', async ({ tab, before, after, endsPlan }) => {
  const { phone, backendUrl } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.see('Hoy');
  // A plan of 30 days is 30 days over after the sleep, while one of 90 still has 30 left and
  // raises no alert.
  const end = phone.app.clock.now + (endsPlan ? 30 : 90) * oneDay;
  await fetch(`${backendUrl}/${dataRoot}/Wallet_Suscripcion_Activa/demo-activo/Fecha_Fin.json`, {
    method: 'PUT',
    headers: { Authorization: 'Bearer owner' },
    body: String(end),
  });
  await phone.tap(tab);
  await phone.see(before);
  await phone.sleep(60 * oneDay);
  if (endsPlan) await phone.tap('Ok');
  expect([phone.shows(before), phone.shows(after)]).toEqual([false, true]);
});

test('after a flight the dashboard shows the hours of the new time zone', async () => {
  // Registered before the change, so the time zone is restored even if the test fails.
  onTestFinished(() => void vi.unstubAllEnvs());
  vi.stubEnv('TZ', 'America/Cancun');
  const { phone, peer } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.see('Hoy');
  const month = new Date(phone.app.clock.now).toISOString().slice(0, 7);
  // The 15th lies inside the month in either zone.
  await peer.book('activo@example.com', `${month}-15T11:07`);
  await phone.see('11:07');
  await phone.leave();
  phone.app.runtime.travelTo('America/Mexico_City');
  await phone.open();
  await phone.see('10:07');
  expect(phone.shows('11:07')).toBe(false);
});
