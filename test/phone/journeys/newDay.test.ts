import { expect, test } from 'vitest';
import { startPhone } from '../start';

const oneDay = 24 * 60 * 60 * 1000;

test.each([
  { tab: 'Hoy', before: 'Ana Ejemplo', after: 'No tienes citas agendadas hoy' },
  { tab: 'Estadísticas', before: '19', after: '0' },
  { tab: 'Suscripción', before: 'Suscripción vigente', after: 'Suscripción vencida' },
])('$tab shows the new day as soon as the phone wakes', async ({ tab, before, after }) => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.tap(tab);
  await phone.see(before);
  await phone.sleep(60 * oneDay);
  expect([phone.shows(before), phone.shows(after)]).toEqual([false, true]);
});
