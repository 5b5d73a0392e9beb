import { expect, test } from 'vitest';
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
