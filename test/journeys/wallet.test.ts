/*
 * Checks the wallet page: the card with the period or the balance, the sum under review, the list
 * of recharges and the sheet with the details. Tests change the database or let app.peer settle a
 * recharge, and read the outcome from the plain texts of the page. cardTexts and amounts cut those
 * texts at fixed labels, so the checks depend on the wording and order of the page. One fixed
 * moment serves as the present, and the periods are counted from it.
 */
import { expect, test } from 'vitest';
import { filterButtons, sheet } from '../../src/app/definition/controlNames/wallet';
import { type PageName, pages } from '../../src/app/definition/names';
import { processes } from '../../src/app/definition/processes';
import { settings } from '../../src/settings';
import { startApp, startWork, type TestApp } from '../driver';
import { shortenTimeLimits } from '../timeLimits';

const uid = 'demo-activo';
/** The cross has no words. */
const closeButton = { id: `${pages.wallet}:sheet.0.0.0.2.0` };
const day = 24 * 60 * 60 * 1000;
/**
 * Without a zone this is local time. Counted in whole days from here, 10 days back is 02/05/26 and
 * 20 days ahead is 01/06/26, as the card shows them.
 */
const now = new Date('2026-05-12T10:00:00');

interface World {
  /**
   * 'Suscripcion' brings the card with the period, 'Porcentaje' the one with the balance.
   */
  mode?: string;
  /** Written over the demo data before the wallet opens; a path without a value is removed. */
  data?: Record<string, unknown>;
}

/**
 * Writes the data first and then sets the mode in the app's memory only, not in the database,
 * before the page opens. It waits for exactly one amount, so the data must leave a single priced
 * row under the filter that is chosen at the opening.
 */
async function openWallet({ mode = 'Suscripcion', data = {} }: World = {}) {
  const app = await startWork({ now });
  for (const [path, value] of Object.entries(data)) await app.database.write(path, value);
  app.processor.root.userInfo!.customData!.Modalidad = mode;
  await app.press('Suscripción');
  await app.until(() => expect(amounts(app)).toHaveLength(1));
  return app;
}

/**
 * Takes what stands between the two labels. In the tests the first text tells the state of the
 * card and the last one is the sum under review, so both can be read by position.
 */
const cardTexts = (app: TestApp) => {
  const texts = app.texts();
  return texts.slice(texts.indexOf('Recargar') + 1, texts.indexOf('Recargas realizadas'));
};

/**
 * Starts at a filter's label because the card above has amounts of its own. Only texts that begin
 * with '$ ' count, so neither '--' nor the '+ $ 499.00 MXN' of the sheet is taken for a row.
 */
const amounts = (app: TestApp) => {
  const texts = app.texts();
  return texts.slice(texts.indexOf('Recargas Rechazadas')).filter((text) => text.startsWith('$ '));
};

/**
 * A chosen filter is told by its style, which names shade 500 of the secondary colour. The result
 * is a list, so two buttons marked at once would show.
 */
const marked = (app: TestApp) =>
  Object.entries(filterButtons)
    .filter(([, button]) => JSON.stringify(app.property(button, 'style')).includes('"secondary","shade":500'))
    .map(([name]) => name);

const active = `Wallet_Suscripcion_Activa/${uid}`;
/**
 * Has no Fecha_Fin: each row adds its own, and whether that lies before or after now decides
 * between 'vencida' and 'vigente'.
 */
const period = { Costo: 199, Fecha_Inicio: now.getTime() - 10 * day, ID_Conductor: uid, Status: 'Activo' };

// The rows include values that can't be used. An end given as text reads as expired with dashes, a
// missing wallet counts as 0.00, but a balance of 'mucho' shows as '--'. A currency stored with
// spaces, '$ ' and ' MXN', gives the same '$ 350.00 MXN' as one without.
test.each<World & { shows: string[] }>([
  {
    data: { [active]: { ...period, Fecha_Fin: now.getTime() + 20 * day } },
    shows: ['Suscripción vigente', 'Inicio:', '02/05/26  10:00', 'Fin', '01/06/26  10:00'],
  },
  {
    data: { [active]: { ...period, Fecha_Fin: now.getTime() - day } },
    shows: ['Suscripción vencida', 'Inicio:', '02/05/26  10:00', 'Fin', '11/05/26  10:00'],
  },
  {
    data: { [active]: { ...period, Fecha_Fin: '05/03/27' } },
    shows: ['Suscripción vencida', 'Inicio:', '02/05/26  10:00', 'Fin', '--/--/--'],
  },
  { data: { [active]: null }, shows: ['Sin suscripción', 'Inicio:', '--/--/--', 'Fin', '--/--/--'] },
  {
    mode: 'Porcentaje',
    data: { [`Wallet/${uid}/Saldo_Disponible`]: 1234.5 },
    shows: ['Saldo Actual', '$ 1,234.50 MXN'],
  },
  {
    mode: 'Porcentaje',
    data: { [`Wallet/${uid}`]: null, 'Configuraciones/0/Moneda Sufijo': null },
    shows: ['Saldo Actual', '$ 0.00'],
  },
  {
    mode: 'Porcentaje',
    data: { 'Configuraciones/0/Moneda Prefijo': '$ ', 'Configuraciones/0/Moneda Sufijo': ' MXN' },
    shows: ['Saldo Actual', '$ 350.00 MXN'],
  },
  {
    mode: 'Porcentaje',
    data: { [`Wallet/${uid}/Saldo_Disponible`]: 'mucho' },
    shows: ['Saldo Actual', '--'],
  },
])('the card reads $shows', async ({ shows, ...world }) => {
  const app = await openWallet(world);
  // The sum under review is left open here: any text will do, but it must be there, after its
  // label.
  await app.until(() => expect(cardTexts(app)).toEqual([...shows, 'Pagos sin revisar:', expect.any(String)]));
});

/**
 * Shared by the tests of this file, so each request gets an id of its own. The current value also
 * names the latest request, which one test uses to remove it again.
 */
let requests = 0;
/**
 * The amount is of unknown type so that tests can store text as well as numbers. ID_Usuario_Status
 * joins the user and the status into one value, 'demo-activoPendiente', and has to agree with both
 * fields.
 */
const sendRequest = (app: TestApp, Saldo_Enviado: unknown) =>
  app.database.write(`Solicitud_Wallet/request-${++requests}`, {
    Fecha: now.getTime(),
    ID_Usuario: uid,
    ID_Usuario_Status: `${uid}Pendiente`,
    Saldo_Enviado,
    Status: 'Pendiente',
    Tipo_: 'Suscripcion',
  });
const underReview = (app: TestApp) => cardTexts(app).at(-1);

test('the list follows the chosen filter, and no other', async () => {
  const app = await openWallet();
  expect(marked(app)).toEqual(['processed']);

  await app.press('Recargas pendientes');
  await sendRequest(app, 100);
  // The new request joins the open list without another press, and the sum follows: 499 + 100 =
  // 599.
  await app.until(() => expect(amounts(app)).toEqual(['$ 499.00 MXN', '$ 100.00 MXN']));
  await app.until(() => expect(underReview(app)).toBe('$ 599.00 MXN'));
  expect(marked(app)).toEqual(['pending']);

  await app.press('Recargas Rechazadas');
  await app.until(() => expect(app.notes.toasts).toEqual(['No tienes recargas rechazadas']));
  // The pending ones are still read. When the second sum stands, their answer to the first change is long there.
  await sendRequest(app, 50);
  await app.until(() => expect(underReview(app)).toBe('$ 649.00 MXN'));
  await sendRequest(app, 50);
  await app.until(() => expect(underReview(app)).toBe('$ 699.00 MXN'));
  // Two pending requests of 50 have come in since the filter changed, taking the sum from 599 to
  // 699. Neither they nor the older ones may turn up under the rejected recharges.
  expect(amounts(app)).toEqual([]);

  await app.peer.rejectRecharge('activo@example.com');
  await app.until(() => expect(amounts(app)).toEqual(['$ 499.00 MXN']));
});

test('an approved recharge shows at once: in the period, in the sum and in the list', async () => {
  // The period ended a day ago, so only the approval can turn the card to 'vigente'.
  const app = await openWallet({ data: { [active]: { ...period, Fecha_Fin: now.getTime() - day } } });
  await app.until(() => expect(cardTexts(app)[0]).toBe('Suscripción vencida'));
  await app.peer.processRecharge('activo@example.com');
  await app.until(() => expect(cardTexts(app)[0]).toBe('Suscripción vigente'));
  await app.until(() => expect(underReview(app)).toBe('No tienes recargas por revisar'));
  await app.until(() => expect(amounts(app)).toEqual(['$ 199.00 MXN', '$ 499.00 MXN']));
});

test('"Detalle" opens the transaction of its row, with the receipt if there is one', async () => {
  // Removes the receipt of the processed recharge and leaves that of the pending one, so one test
  // sees the sheet both ways.
  const app = await openWallet({ data: { 'Solicitud_Wallet/recarga-1/Comprobante': null } });
  // Waits for a single row before pressing, so 'Detalle' can mean only that row and not one of the
  // former filter.
  const openDetails = async (filter: string, amount: string) => {
    await app.press(filter);
    await app.until(() => expect(amounts(app)).toEqual([amount]));
    await app.press('Detalle');
    await app.until(() => expect(app.texts()).toContain('Detalle de transacción'));
    await app.loaded();
  };

  await openDetails('Recargas pendientes', '$ 499.00 MXN');
  expect(app.texts()).toEqual(
    expect.arrayContaining([
      '+ $ 499.00 MXN',
      'martes, 12 de mayo de 2026 8:00',
      'Pendiente',
      'Comprobante:',
    ]),
  );
  expect(app.property(sheet.receipt, 'href')).toMatch(/comprobante\.png$/);
  await app.press(closeButton);
  expect(app.texts()).not.toContain('Detalle de transacción');

  await openDetails('Recargas realizadas', '$ 199.00 MXN');
  expect(app.texts()).toEqual(expect.arrayContaining(['+ $ 199.00 MXN', 'Procesado']));
  expect(app.texts()).not.toContain('Comprobante:');
});

test('an amount that is no number is left out of the sum, and shows as unknown', async () => {
  // Three pending amounts result: one missing, '1,799.00', which is not read as a number, and
  // '100', which is. The sum is therefore 100, and two rows show '--'.
  const app = await openWallet({ data: { 'Solicitud_Wallet/recarga-2/Saldo_Enviado': null } });
  await app.press('Recargas pendientes');
  await sendRequest(app, '1,799.00');
  await sendRequest(app, '100');
  await app.until(() => expect(underReview(app)).toBe('$ 100.00 MXN'));
  await app.until(() => expect(app.texts().filter((text) => text === '--')).toHaveLength(2));
  await app.press('Detalle');
  await app.until(() => expect(app.property(sheet.amount, 'text')).toBe('--'));

  // Removes the '100', the last request written. With no readable amount left the sum is unknown,
  // which shows as '--' and not as zero.
  await app.database.write(`Solicitud_Wallet/request-${requests}`, null);
  await app.until(() => expect(underReview(app)).toBe('--'));
  expect(app.notes.alerts).toEqual([]);
});

test('while the currency is slow the loader stays, and then the latest sum stands', async () => {
  const app = await startWork({ now });
  await app.fault({ kind: 'read', match: 'Configuraciones', mode: 'hold' });
  await app.press('Suscripción');
  // The period needs no currency, so this part of the card can stand while the amounts still wait.
  await app.until(() => expect(cardTexts(app)[0]).toBe('Suscripción vigente'));
  await app.until(async () => expect(await app.heldRequests()).toBeGreaterThan(0));
  // The recharge is rejected while the first sum still waits for the currency. When that comes,
  // the older sum of 499 must not replace the newer text.
  await app.peer.rejectRecharge();
  await app.until(() => expect(underReview(app)).toBe('No tienes recargas por revisar'));
  expect(app.isLoading()).toBe(true);

  await app.noFaults();
  await app.loaded();
  expect([amounts(app), underReview(app)]).toEqual([['$ 199.00 MXN'], 'No tienes recargas por revisar']);
});

test('a currency that does not come is waited for once, however many rows there are', async () => {
  const app = await startWork({ now });
  const row = await app.database.read('Solicitud_Wallet/recarga-1');
  // Twenty copies and the original make the 21 rows expected below. They show a bare '199.00', as
  // neither prefix nor suffix has come.
  for (let copy = 0; copy < 20; copy++) await app.database.write(`Solicitud_Wallet/copy-${copy}`, row);
  await app.fault({ kind: 'read', match: 'Configuraciones', mode: 'drop' });
  shortenTimeLimits();
  await app.press('Suscripción');
  await app.until(() => expect(app.texts().filter((text) => text === '199.00')).toHaveLength(21));
});

test('an empty list is told of after a press, not at the opening; a plan is no consumption', async () => {
  const app = await startWork({ now });
  await app.database.write('Solicitud_Wallet/recarga-1', null);
  await app.press('Suscripción');
  await app.until(() => expect(underReview(app)).toBe('$ 499.00 MXN'));
  await app.loaded();
  await app.press('Consumos');
  // The list was already empty when the page opened. A single toast, the one about the
  // consumptions, shows that the opening itself said nothing.
  await app.until(() => expect(app.notes.toasts).toEqual(['Aún no tienes consumos']));
  await app.loaded();
  expect(amounts(app)).toEqual([]);
});

test('the balance shows once the profile has come, and an approved recharge raises it at once', async () => {
  // The members' reads are held and the limits for the profile are short, so the dashboard opens
  // without a profile and the wallet can't know the payment mode yet.
  const app = await startApp({
    signedInAs: 'porcentaje@example.com',
    faults: [
      { kind: 'read', match: `projects/${settings.projectId}/apps/${settings.appId}/members`, mode: 'hold' },
    ],
    timeLimits: { profileAtStart: 50, membership: 50 },
  });
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
  await app.press('Suscripción');
  await app.until(() => expect(cardTexts(app)[0]).toBe('Suscripción: sin datos'));
  await app.noFaults();
  await app.until(() => expect(cardTexts(app)[1]).toBe('$ 350.00 MXN'));
  await app.peer.processRecharge('porcentaje@example.com');
  // The approved recharge adds 200 to the balance of 350.
  await app.until(() => expect(cardTexts(app)[1]).toBe('$ 550.00 MXN'));
});

test('another payment mode brings its own card, which the former one leaves alone', async () => {
  const app = await openWallet();
  await app.until(() => expect(cardTexts(app)[0]).toBe('Suscripción vigente'));
  const mode = `../apps/${settings.appId}/members/${uid}/customData/Modalidad`;
  await app.database.write(mode, 'Porcentaje');
  await app.until(() => expect(app.processor.root.userInfo?.customData?.Modalidad).toBe('Porcentaje'));
  // Runs the intervals by hand, so that the page looks at the payment mode again without the test
  // waiting for the clock.
  app.processor.root.runIntervals();
  await app.until(() => expect(cardTexts(app).slice(0, 2)).toEqual(['Saldo Actual', '$ 350.00 MXN']));
  // The former card would answer this with 'Sin suscripción'. The balance card must not be touched
  // by a change to the subscription.
  await app.database.write(active, null);
  await app.settled();
  expect(cardTexts(app)[0]).toBe('Saldo Actual');
});

test('a wallet whose payment mode is not known stays as it is', async () => {
  const app = await startWork({ now });
  await app.settled();
  await app.database.write(`../apps/${settings.appId}/members/${uid}/customData/Modalidad`, null);
  await app.until(() => expect(app.processor.root.userInfo?.customData).not.toHaveProperty('Modalidad'));
  await app.press('Suscripción');
  await app.until(() => expect(cardTexts(app)[0]).toBe('Suscripción vigente'));
  await app.loaded();
  // Kept to compare with after the intervals have run: with no mode to go by, the page must not be
  // opened anew or exchanged.
  const opened = app.processor.root.getRoutingState();
  app.processor.root.runIntervals();
  await app.settled();
  expect(app.processor.root.getRoutingState()).toEqual(opened);
});

test('a filter that cannot be read does not keep the rows of another', async () => {
  const app = await openWallet();
  await app.fault({ kind: 'read', match: 'Solicitud_Wallet' });
  await app.press('Recargas Rechazadas');
  await app.until(() => expect(app.question()).toBeTruthy());
  // The row of the filter chosen before must go although nothing came to replace it, or it would
  // pass for a rejected recharge.
  await app.until(() => expect(amounts(app)).toEqual([]));
});

test('refused reads leave no invented amount, and the next attempt loads', async () => {
  const app = await startWork({ now });
  await app.settled();
  await app.fault({ kind: 'read', match: '' });
  await app.press('Suscripción');
  await app.until(() => expect(app.question()?.description).toContain('No se pudieron cargar'));
  await app.loaded();
  // The failure is told by a question that offers another attempt, not by an alert as well, and
  // what wasn't read shows as dashes instead of zero.
  expect(app.notes.alerts).toEqual([]);
  expect(cardTexts(app)).toEqual([
    'Suscripción: sin datos',
    'Inicio:',
    '--/--/--',
    'Fin',
    '--/--/--',
    'Pagos sin revisar:',
    '--',
  ]);
  expect(amounts(app)).toEqual([]);

  await app.noFaults();
  app.answer('Reintentar');
  await app.until(() => expect(amounts(app)).toEqual(['$ 199.00 MXN']));
  await app.until(() => expect(cardTexts(app)[0]).toBe('Suscripción vigente'));
});

test.each<{ email: string; opens: PageName[] }>([
  { email: 'activo@example.com', opens: ['wallet'] },
  { email: 'pendiente@example.com', opens: ['underReview'] },
])('a tapped "Recarga aprobada" shows $email $opens', async ({ email, opens }) => {
  const app = await startApp({ signedInAs: email });
  // Waits until the start has led somewhere, so the tap meets an app whose account has been looked
  // up. The same message then opens a different page for each account.
  await app.until(() => expect(app.openPages()).not.toEqual(['start']));
  await app.tapMessage(processes.rechargeApproved);
  await app.until(() => expect(app.openPages()).toEqual(opens));
});
