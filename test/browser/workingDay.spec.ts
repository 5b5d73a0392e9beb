/*
 * Walks through the whole app in a browser against the local backend, as one person would: signing
 * in, appointments, forms and the map. What other people do in the meantime comes from Node,
 * through `peer` or a client's own session, and has to reach the open page. The tests share one
 * backend and the list `faults`, so the hooks reset the first before each test and empty the
 * second after it.
 */
import { expect, type Page, test } from '@playwright/test';
import { peerOf } from '../../local-backend/peer';
import { signIn as signInElsewhere } from '../../local-backend/peer/session';

const backend = `http://127.0.0.1:${process.env.BACKEND_PORT || 9000}`;
const peer = peerOf(backend);

/**
 * Filled by the page's listener and emptied by `splice(0)` after each test, so that one test's
 * error isn't counted again in the next.
 */
const faults: Error[] = [];

test.beforeEach(async ({ page }) => {
  await fetch(`${backend}/reset`, { method: 'POST' });
  page.on('pageerror', (fault) => faults.push(fault));
});
test.afterEach(async () => {
  // Comes before the check on `faults`: if that check fails, the backend must not go on refusing
  // requests in the next test.
  await fetch(`${backend}/faults`, { method: 'DELETE' });
  // No journey may end in an error that the page itself didn't catch.
  expect(faults.splice(0)).toEqual([]);
});

/**
 * Returns right after the press, without waiting for an answer. Callers wait for something on the
 * page they expect, which differs between accounts.
 */
async function signIn(page: Page, email: string) {
  await page.goto('/');
  await page.getByRole('button', { name: 'Inicio sesión' }).click();
  await page.getByLabel('Correo electrónico').fill(email);
  await page.getByLabel('Contraseña', { exact: true }).fill('tarvelio');
  await page.getByRole('button', { name: 'Entrar' }).click();
}

test('a booked appointment appears by itself and can be confirmed', async ({ page }) => {
  await signIn(page, 'activo@example.com');
  // The dashboard has to stand before the booking is made. Otherwise the row could come with the
  // first load and would not show that it appears by itself.
  await expect(page.getByText(/^Citas para el mes de/).first()).toBeVisible();

  const inTwoHours = new Date(Date.now() + 2 * 60 * 60 * 1000);
  const id = await peer.book('activo@example.com', inTwoHours.toISOString());
  const row = page.getByTestId(new RegExp(`/${id}$`));
  await row.click();
  // Back while the map still moves, then in again.
  await page.getByRole('button', { name: 'Alejar' }).click();
  await page.keyboard.press('Escape');
  await row.click();
  await page.getByRole('button', { name: 'Confirmar cita' }).click();
  await expect(row.getByText('Confirmada')).toBeVisible();
});

test('the tabs come before their rows, and each period begins at its top', async ({ page }) => {
  for (let count = 0; count < 10; count++) await peer.book('activo@example.com', new Date().toISOString());
  await signIn(page, 'activo@example.com');
  // The pattern fits both the tab and the heading of the rows; `first()` takes whichever comes
  // earlier in the document.
  await expect(page.getByText(/^(Hoy|Citas para el mes de .*)$/).first()).toHaveText('Hoy');

  const dates = page.getByText(/^\d\d\/\d\d$/);
  for (const tab of ['Este Mes', 'Esta Semana', 'Hoy']) {
    await page.getByRole('button', { name: tab }).click();
    await expect(dates.first()).toBeInViewport();
    // Index 9 is the tenth date, which exists in each period because ten appointments were booked
    // for now. `last()` is looked up anew after this scroll, so it takes in rows that were added
    // by then.
    await dates.nth(9).scrollIntoViewIfNeeded();
    await dates.last().scrollIntoViewIfNeeded();
    // Proves that the list has really moved. Without it, the next tab could show its first row
    // simply because nothing had been scrolled.
    await expect(dates.first()).not.toBeInViewport();
  }
});

test("a client's endless texts bury neither a form nor the next rows", async ({ page }) => {
  // 500 lines of one letter each, so a text that is shown in full grows far beyond the window.
  const endless = 'x\n'.repeat(500);
  const id = await peer.book();
  const client = await signInElsewhere(backend, 'cliente-ana@example.com');
  const chat = 'Lista de chats/demo-activo/Lista de chats/cliente-ana';
  await client.update({
    [`Citas/${id}/Usuario nombre`]: endless,
    [`Citas/${id}/Status`]: endless,
    [`Calificaciones pendientes/demo-activo/Pendientes/${id}`]: { 'Id cita': id },
    [`${chat}/Nombre`]: endless,
    [`${chat}/Ultimo mensaje`]: endless,
  });

  await signIn(page, 'activo@example.com');
  // The form's, above the rows of the dashboard.
  await expect(page.getByText(/^x/).last()).toBeVisible();
  // `toBeVisible` would also pass for a button that the long name has pushed out of the window, so
  // its place in the viewport is checked.
  await expect(page.getByRole('button', { name: 'Enviar calificación' })).toBeInViewport();
  await page.getByRole('button', { name: 'Más tarde' }).click();

  const expectLowRow = async (key: string) => {
    const row = page.getByTestId(new RegExp(`/${key}$`));
    await expect(row).toBeVisible();
    // A row without a box gives `undefined`, which fails the comparison instead of passing as low.
    expect((await row.boundingBox())?.height).toBeLessThan(150);
  };
  await expectLowRow(id);
  await page.getByRole('button', { name: 'Mensajes' }).click();
  await expectLowRow('cliente-ana');
});

test('without the backend, signing in says so and keeps what was typed', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Inicio sesión' }).click();
  await page.getByLabel('Correo electrónico').fill('activo@example.com');
  await page.getByLabel('Contraseña', { exact: true }).fill('tarvelio');
  // Set only now, since the page had to load first. It stops the requests of this page; those that
  // the hooks send from Node still get through.
  await page.route(`${backend}/**`, (route) => route.abort());
  await page.getByRole('button', { name: 'Entrar' }).click();
  await expect(page.getByText('Error al iniciar sesión')).toBeVisible();
  await page.getByRole('button', { name: 'Ok' }).click();
  await expect(page.getByLabel('Correo electrónico')).toHaveValue('activo@example.com');

  await page.unroute(`${backend}/**`);
  // Nothing is typed again, so getting in also proves that the password was kept.
  await page.getByRole('button', { name: 'Entrar' }).click();
  await expect(page.getByText(/^Citas para el mes de/).first()).toBeVisible();
});

test('typing fast in the middle of a text loses no letter and keeps the place', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Inicio sesión' }).click();
  const email = page.getByLabel('Correo electrónico');
  await email.fill('ana@example.com');
  // Twelve steps to the left put the caret right behind "ana".
  for (let letter = 0; letter < '@example.com'.length; letter++) await email.press('ArrowLeft');
  // Sends key after key, where `fill` would set the text at once. If the caret jumped to the end
  // on the way, the remaining letters would land behind ".com".
  await email.pressSequentially('.maria.de.los.angeles');
  await expect(email).toHaveValue('ana.maria.de.los.angeles@example.com');
});

test('the keyboard reaches the page on top, and nothing below it', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Inicio sesión' }).click();
  await expect(page.getByLabel('Correo electrónico')).toBeFocused();
  const reached = new Set<string>();
  for (let press = 0; press < 12; press++) {
    await page.keyboard.press('Tab');
    // Takes the label, else the text, else an empty string when the focus is on nothing with a
    // name. The set drops the repeats when the focus comes round again.
    reached.add(
      await page.evaluate(
        () => document.activeElement?.getAttribute('aria-label') || document.activeElement?.textContent || '',
      ),
    );
  }
  expect([...reached]).toEqual(expect.arrayContaining(['Volver', 'He olvidado mi contraseña', 'Entrar']));
  expect([...reached]).not.toContain('Registro');
});

test('the second of two quick presses does not close the message of the first', async ({ page }) => {
  await signIn(page, 'sinhorario@example.com');
  const next = page.getByRole('button', { name: 'Siguiente' });
  await next.click();
  await page.getByText('Días de atención').waitFor();
  await next.click();
  await page.getByText('Duración de sesiones').waitFor();
  // Measured before the press, because the second click goes to this spot whatever lies on it by
  // then. A click on the locator would wait until the button itself could take it.
  const { x, y } = (await next.boundingBox())!;
  await next.click();
  await page.waitForSelector('[role=dialog]');
  await page.mouse.click(x + 10, y + 10);
  // The check below passes as soon as it sees the dialog, so one that closes a moment later would
  // go unnoticed without this pause.
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog')).toBeVisible();
});

test('a picked address reaches the form as it is, also where no address can be looked up', async ({
  page,
}) => {
  const fault = { kind: 'http', match: 'maps/api/geocode', mode: 'refuse' };
  await fetch(`${backend}/faults`, { method: 'POST', body: JSON.stringify(fault) });
  await signIn(page, 'nuevo@example.com');
  await expect(page.getByRole('switch')).toBeInViewport({ ratio: 1 });
  await page.getByText('Ubicación', { exact: true }).click();
  await page.getByPlaceholder('Dirección de oficina').fill('Havre');
  await page.getByRole('button', { name: /^Calle Havre 9103/ }).click();
  // The map's flight to the place is no move of the user's.
  await expect(page.locator('.leaflet-tile-loaded').first()).toBeVisible();
  // Saving at once could outrun the flight, and the last check could not tell whether its end
  // changes the picked address.
  await page.waitForTimeout(1500);
  await page.getByRole('button', { name: 'Guardar ubicación' }).click();
  // Waits until the map's page is gone, so that the address found next is the one in the form.
  await expect(page.getByRole('button', { name: 'Guardar ubicación' })).toHaveCount(0);
  await expect(page.getByText(/^Calle Havre 9103/)).toBeVisible();
});

test('in a small window, the row that a message asks for comes into sight', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await signIn(page, 'nuevo@example.com');
  await page.getByRole('switch').click();
  await page.getByPlaceholder('Nombre').fill('Nadia');
  await page.getByPlaceholder('Telefono').fill('5512345678');
  // "Especialidad" has been left open, so this press brings up the message that asks for it.
  await page.getByRole('button', { name: 'Enviar solicitud' }).click();
  await expect(page.getByLabel('Especialidad')).toBeInViewport({ ratio: 1 });
});
