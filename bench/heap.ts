import type { Page } from '@playwright/test';
import { password } from '../local-backend/demo';
import type { Measurement } from './measurement';

/** What a long day leaves in memory: the built app, going between the dashboard and the other sections. */

const sections = ['Horarios', 'Mensajes', 'Estadísticas', 'Suscripción'];

/** Runs in the page: presses a button of the tab bar, and waits until the next page has loaded. */
const changePage = `async (name) => {
  const findButton = () =>
    [...document.querySelectorAll('[role=button]')].findLast(({ ariaLabel }) => name.test(ariaLabel));
  const pause = (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds));
  const button = findButton();
  button.click();
  while (button.isConnected || !findButton() || document.querySelector('[role=progressbar]')) await pause(5);
}`;

export async function measure(page: Page): Promise<Measurement> {
  await page.getByRole('button', { name: 'Inicio sesión' }).click();
  await page.getByLabel('Correo electrónico').fill('activo@example.com');
  await page.getByLabel('Contraseña', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Entrar' }).click();
  const months = page.getByText(/^Citas para el mes de/).first();
  await months.waitFor();

  const devTools = await page.context().newCDPSession(page);
  const heapAfter = async (changes: number) => {
    for (let trip = 0; trip < changes / 2; trip++) {
      await page.evaluate(`(${changePage})(/${sections[trip % sections.length]}/)`);
      await page.evaluate(`(${changePage})(/Inicio/)`);
    }
    await months.waitFor();
    await devTools.send('HeapProfiler.collectGarbage');
    return (await devTools.send('Runtime.getHeapUsage')).usedSize;
  };
  const early = await heapAfter(100);
  const late = await heapAfter(900);
  return {
    name: 'The heap after 1,000 route changes, against that after 100',
    values: [late / 1e6, early / 1e6],
    unit: 'MB',
    limit: 1.2,
  };
}
