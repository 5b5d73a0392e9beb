/*
 * Plays the sending of a recharge: an offer, the number of the payment and a picture of the
 * receipt become one record in Solicitud_Wallet, the administrators get a message, and the wallet
 * opens again. The helpers of ways/recharge open and fill the form, while the driver refuses,
 * holds or releases requests in between. Much of it is about which form a late answer belongs to,
 * and about what survives a failure or a return to the page. Offers, currency and payment accounts
 * come from reads that can fail separately and be repeated.
 */
import { expect, test } from 'vitest';
import { accounts, noReceipt, plainLogos, recharge } from '../../src/app/definition/controlNames/wallet';
import { pages } from '../../src/app/definition/names';
import { timeLimits } from '../../src/platform/timeLimits';
import { settings } from '../../src/settings';
import { picture, startWork, type TestApp } from '../driver';
import { shortenTimeLimits } from '../timeLimits';
import {
  addReceipt,
  backToWallet,
  fillIn,
  openFromWallet,
  openRecharge,
  pickReceipt,
  requests,
} from './ways/recharge';
import { letUploadWait } from './ways/waitingUpload';

const uid = 'demo-activo';

/** The names of the offers whose card has the coloured border. */
const marked = (app: TestApp) => {
  // The name is the first text inside the first part of a card, so a change in the layout of the
  // cards has to be followed here.
  const cards = app.property(recharge.offers, 'controls') as {
    style: { borderColor: { value: { base?: string } } };
    controls: { controls: { text: string }[] }[];
  }[];
  return cards
    .filter(({ style }) => style.borderColor.value.base === 'secondary')
    .map(({ controls }) => controls[0].controls[0].text);
};

// Both payment modes go through the same checks, with their own words for a missing offer. The
// price is null in one row and '1,500.00' in the other: text with a thousands comma counts as no
// price, just as null does.
test.each([
  { mode: 'Suscripcion', noOffer: 'Seleccione un tipo de suscripción.', noPrice: null },
  { mode: 'Porcentaje', noOffer: 'Seleccione una opción a recargar.', noPrice: '1,500.00' },
])('$mode: each missing entry gets its own message, and nothing is sent', async (row) => {
  const { mode, noOffer, noPrice } = row;
  const app = await openRecharge({ data: { 'Wallet_Suscripciones/oferta-3/Costo': noPrice } });
  // Set after the page has opened, in the profile and in the page's parameter alike, because
  // sending compares the form with the mode. The offers on show stay, so 'Anual' and 'Mensual' can
  // be pressed in both rows.
  app.processor.root.userInfo!.customData!.Modalidad = mode;
  app.processor.root.routing.dangerouslySetCurrentPageParam('Tipo_Rega', mode);
  // Listed in the order in which the page checks them. A message is awaited before its entry is
  // made, and that entry uncovers the next message: 'Anual' ends the complaint about the offer but
  // has no price, which 'Mensual' has.
  const entries: [message: string, enter: () => Promise<void>][] = [
    [noOffer, () => app.press('Anual')],
    ['Esta opción no tiene precio. Elige otra o contacta a soporte.', () => app.press('Mensual')],
    [
      'Indique el numero de operación del comprobante.',
      () => app.type(recharge.receiptNumber, '0') as Promise<void>,
    ],
    ['Adjunte comprobante de pago.', () => addReceipt(app)],
  ];
  // A lone space counts as no number, while the '0' entered later is accepted.
  await app.type(recharge.receiptNumber, ' ');
  const messages: string[] = [];
  for (const [message, enter] of entries) {
    await app.press('Enviar Pago');
    messages.push(message);
    // Compares the whole list, so a second complaint from the same press would fail the test.
    await app.until(() => expect(app.notes.toasts).toEqual(messages));
    await enter();
  }
  expect(await requests(app)).toEqual([]);

  await app.press('Enviar Pago');
  await app.until(async () =>
    expect(await requests(app)).toMatchObject([[expect.any(String), { Tipo_: mode }]]),
  );
});

test('an impatient professional sends one recharge, which then waits in the wallet', async () => {
  const app = await openRecharge();
  await fillIn(app);
  // Read before sending, because the form is emptied once the recharge has gone out.
  const Comprobante = app.property(recharge.receipt, 'src');
  await app.press('Enviar Pago');
  // The comparison with the complete list of requests below shows that this press adds no second
  // record.
  await app.press('Enviar Pago');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));

  const offer = (await app.database.read('Wallet_Suscripciones'))['oferta-2'];
  // ID_Usuario_Status is the user's id and the status joined without a separator, here
  // 'demo-activoPendiente'. The chosen offer is copied whole into Detalle_Suscripcion, and its 90
  // days and price of 499 stand beside it as numbers.
  expect(await requests(app)).toEqual([
    [
      expect.stringMatching(/^[\da-f-]{36}$/),
      {
        App: 'Repartidor',
        Comprobante,
        Detalle_Suscripcion: offer,
        Duracion: 90,
        Fecha: expect.any(Number),
        ID_Usuario: uid,
        ID_Usuario_Status: `${uid}Pendiente`,
        N_Operacion: '00254',
        Nombre: 'Alma Muestra',
        Saldo_Enviado: 499,
        Status: 'Pendiente',
        Telefono_Conductor: expect.stringMatching(/^\+52/),
        Tipo_: 'Suscripcion',
      },
    ],
  ]);
  await app.until(async () =>
    expect(await app.messages()).toMatchObject([
      { appId: settings.adminAppId, title: 'Notificación:', body: 'Hay una nueva solicitud de recarga' },
    ]),
  );
  await app.until(() => expect(app.texts().join()).toContain('998'));
  await app.loaded();

  await openFromWallet(app);
  expect(app.property(recharge.receiptNumber)).toBeFalsy();
  expect(app.property(recharge.receipt, 'src')).toEqual(noReceipt);
});

test('a refused upload or request keeps everything, and the next try sends it once', async () => {
  const app = await openRecharge();
  await app.press('Trimestral');
  await app.type(recharge.receiptNumber, '00254');
  await app.fault({ kind: 'upload', match: '', times: 1 });
  await pickReceipt(app);
  await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('No se pudo subir la imagen'));
  expect(app.isLoading()).toBe(false);
  await addReceipt(app);
  const receipt = app.property(recharge.receipt, 'src');

  await app.fault({ kind: 'write', match: 'Solicitud_Wallet', times: 1 });
  await app.press('Enviar Pago');
  await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('No se pudo enviar la recarga'));
  expect(app.isLoading()).toBe(false);
  expect(app.openPages()).toEqual(['recharge']);
  expect(app.property(recharge.receiptNumber)).toBe('00254');
  // The same address as before shows that the receipt stays attached after the refusal and need
  // not be chosen again.
  expect(app.property(recharge.receipt, 'src')).toBe(receipt);
  expect(marked(app)).toEqual(['Trimestral']);
  // The administrators are told only of a stored request, so a refused write leaves no message
  // behind.
  expect(await app.messages()).toEqual([]);

  await app.press('Enviar Pago');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));
  expect(await requests(app)).toHaveLength(1);
  await app.until(async () => expect(await app.messages()).toHaveLength(1));
});

test('whichever way the page comes back, no offer is marked and none would be sent', async () => {
  const app = await openRecharge();
  await app.type(recharge.receiptNumber, '00254');
  // The recharge page stays in the stack below the chats here, whereas leaveAndReturn closes it
  // and opens it from the wallet. Both ways have to drop the chosen offer.
  const openAnotherAndReturn = async () => {
    app.processor.root.routing.push({ pageId: pages.chats });
    await app.until(() => expect(app.openPages()).toEqual(['recharge', 'chats']));
    app.back();
  };
  const leaveAndReturn = async () => {
    await backToWallet(app);
    await openFromWallet(app);
  };
  const messages: string[] = [];
  for (const comeBack of [openAnotherAndReturn, leaveAndReturn]) {
    // Two presses show that the mark moves: after 'Anual', only 'Anual' is marked.
    for (const offer of ['Mensual', 'Anual']) {
      await app.press(offer);
      await app.until(() => expect(marked(app)).toEqual([offer]));
    }
    await comeBack();
    await app.until(() => expect(marked(app)).toEqual([]));
    await app.loaded();
    // A missing border alone could hide an offer that is still chosen. The complaint proves that
    // the choice itself is gone.
    await app.press('Enviar Pago');
    messages.push('Seleccione un tipo de suscripción.');
    await app.until(() => expect(app.notes.toasts).toEqual(messages));
  }
  // Unlike the offer, the typed number outlasts both ways back, since nothing has been sent.
  expect(app.property(recharge.receiptNumber)).toBe('00254');
});

test('when the payment mode has changed, the offers are those of the new one, and the number stays', async () => {
  const app = await openRecharge();
  await fillIn(app);
  const number = app.property(recharge.receiptNumber);
  // Member records lie outside the branch where the other paths of these tests start, hence the
  // step upwards.
  const member = `../apps/${settings.appId}/members/${uid}`;
  await app.database.write(`${member}/customData/Modalidad`, 'Porcentaje');
  // The app has to know the new mode before the press, or the recharge would rightly go out under
  // the old one.
  await app.until(() => expect(app.processor.root.userInfo?.customData?.Modalidad).toBe('Porcentaje'));
  await app.press('Enviar Pago');
  await app.until(() => expect(app.texts()).toContain('Básica'));
  expect([await requests(app), app.property(recharge.receiptNumber)]).toEqual([[], number]);
});

test('offers that could not be loaded can be asked for again', async () => {
  const app = await openRecharge();
  await app.type(recharge.receiptNumber, '00254');
  await backToWallet(app);
  await app.fault({ kind: 'read', match: 'Wallet_Suscripciones', times: 1 });
  await app.press('Recargar');
  await app.until(() => expect(app.question()).toBeTruthy());
  expect(app.isLoading()).toBe(false);
  expect(app.texts()).not.toContain('Mensual');
  app.answer('Cerrar');
  // With no offers loaded, sending brings back the question about loading them instead of a
  // complaint that none was chosen.
  await app.press('Enviar Pago');
  expect(app.question()?.description).toContain('No se pudieron cargar las opciones');
  app.answer('Reintentar');
  await app.until(() => expect(app.texts()).toContain('Mensual'));
  expect(app.property(recharge.receiptNumber)).toBe('00254');
});

test('a page that was opened without a connection asks once, and fills when the line is back', async () => {
  const app = await openRecharge();
  await backToWallet(app);
  await app.loaded();
  // Shortened only after the wallet has loaded, so that the brief limits strike the reads without
  // a connection and not the ordinary ones before.
  shortenTimeLimits();
  await app.connection.cut();
  await app.press('Recargar');
  // The later one of two that come together.
  await app.until(() => expect(app.question()?.description).toContain('las cuentas'));
  app.answer('Cerrar');
  // Waits half as long again as an answer may take. With a limit of 200 ms that is 300 ms, enough
  // for a page that repeats its reads by itself to fail and ask once more.
  await new Promise((done) => setTimeout(done, 1.5 * timeLimits.answer));
  expect([app.question(), app.isLoading(), app.texts().includes('Trimestral')]).toEqual([
    undefined,
    false,
    false,
  ]);
  await app.connection.restore();
  // Nobody pressed 'Reintentar': the page fills by itself when the connection returns.
  await app.until(() => expect(app.texts()).toEqual(expect.arrayContaining(['Trimestral', '5500000000'])));
});

test('after a failed read no account stands to pay to, and the next attempt shows the present one', async () => {
  const app = await openRecharge();
  const numbers = () =>
    [accounts.Cuenta_Numero_Banco, accounts.Cuenta_Numero_Billetera].map((one) => app.property(one, 'text'));
  // The real number has to stand first, so that the '--' further down shows that it was taken away
  // and not merely never filled.
  await app.until(() => expect(numbers()[1]).toBe('5500000000'));
  await backToWallet(app);
  // Changed while the page is closed. The retry must show 4321, which a remembered account could
  // not give.
  await app.database.write('Configuraciones/0/Cuenta_Numero_Banco', '4321');
  await app.fault({ kind: 'read', match: 'Configuraciones' });
  await openFromWallet(app);
  await app.until(() => expect(app.question()?.description).toContain('las cuentas'));
  expect(numbers()).toEqual(['--', '--']);

  // The prices ask for the same settings. A refusal that is still on its way would strike the next attempt too.
  await app.settled();
  await app.noFaults();
  app.answer('Reintentar');
  await app.until(() => expect(numbers()).toEqual(['4321', '5500000000']));
});

test('an account that is corrected shows at once, and another currency from the next opening on', async () => {
  const app = await openRecharge({
    data: { 'Configuraciones/0/Cuenta_Logo_Banco': 'https://example.com/a.png' },
  });
  await fillIn(app);
  await app.until(() => expect(app.property(accounts.Cuenta_Logo_Banco, 'src')).toMatch(/a\.png$/));
  await app.database.write('Configuraciones/0/Moneda Sufijo', 'USD');
  // Removed before the number and the name are changed, so that once those changes show, the
  // logo's removal has had its turn as well.
  await app.database.write('Configuraciones/0/Cuenta_Logo_Banco', null);
  await app.database.write('Configuraciones/0/Cuenta_Numero_Banco', '4321');
  await app.until(() => expect(app.property(accounts.Cuenta_Numero_Banco, 'text')).toBe('4321'));
  await app.database.write('Configuraciones/0/Cuenta_Nombre_Billetera', null);
  await app.until(() => expect(app.property(accounts.Cuenta_Nombre_Billetera, 'text')).toBe('--'));
  // Another bank's logo would be as wrong as its number.
  expect(app.property(accounts.Cuenta_Logo_Banco, 'src')).toEqual(plainLogos.Cuenta_Logo_Banco);
  // Accounts are corrected around the form: the typed number and the chosen offer stay as they
  // were.
  expect([app.property(recharge.receiptNumber), marked(app)]).toEqual(['00254', ['Trimestral']]);

  await backToWallet(app);
  // The wallet already shows the new currency at this point, so the page opened next has to take
  // it over too.
  await app.until(() => expect(app.texts()).toContain('$ 199.00 USD'));
  await openFromWallet(app);
  expect(app.texts()).toContain('$ 499.00 USD');
});

test('while the currency is slow, the loader stays until the offers stand', async () => {
  const app = await startWork();
  await app.fault({ kind: 'read', match: 'Configuraciones', mode: 'hold' });
  app.processor.root.routing.push({ pageId: pages.recharge });
  // The page was pushed without parameters and fills in Tipo_Rega itself. Once that is there, its
  // loading is under way, and the held currency still keeps the loader up.
  await app.until(() => expect(app.processor.root.getRoutingState()?.at(-1)?.params?.Tipo_Rega).toBeTruthy());
  expect(app.isLoading()).toBe(true);
  await app.noFaults();
  await app.loaded();
  expect(app.texts()).toContain('$ 499.00 MXN');
});

test('only a number of days is followed by "días"', async () => {
  // Numbers and digits in text get the unit, 1 gets the singular, and other text stays as written.
  // Without a duration that line is left out, so the text after the name is the price: null gives
  // '$ 5.00 MXN'.
  const durations = [30, '7', 1, '1 mes', null];
  const offers = durations.map((Duracion, index) => [
    `Wallet_Suscripciones/plan-${index}`,
    { Nombre: 'Plan', Costo: 5, Duracion, Modalidad_Status: 'SuscripcionActivo' },
  ]);
  const app = await openRecharge({ data: Object.fromEntries(offers) });
  const shown = app.texts().flatMap((words, index, all) => (words === 'Plan' ? [all[index + 1]] : []));
  expect(shown).toEqual(['30 días', '7 días', '1 día', '1 mes', '$ 5.00 MXN']);
});

test('a payment that waits is sent once, and the next one never takes its place', async () => {
  const app = await openRecharge();
  await fillIn(app);
  await app.fault({ kind: 'write', match: 'Solicitud_Wallet', mode: 'hold' });
  // Brief limits turn the held write quickly into the alert that it waits. They are restored
  // before the second press, which is to be judged under the normal ones.
  const restoreLimits = shortenTimeLimits();
  await app.press('Enviar Pago');
  await app.until(() => expect(app.notes.alerts).toHaveLength(1));
  restoreLimits();
  // The first request may still arrive, so another press is answered with a notice and creates
  // nothing.
  await app.press('Enviar Pago');
  await app.until(() =>
    expect(app.notes.toasts).toEqual([
      'Comprobante adjunto',
      'La recarga anterior todavía se está enviando.',
    ]),
  );

  await backToWallet(app);
  await openFromWallet(app);
  expect(app.property(recharge.receiptNumber)).toBeFalsy();
  expect(app.property(recharge.receipt, 'src')).toEqual(noReceipt);
  // Typed while the old request is still held. That the later request carries 777 shows that the
  // late success did not empty the new form.
  await app.type(recharge.receiptNumber, '777');
  await app.noFaults();
  await app.until(async () => expect(await app.messages()).toHaveLength(1));
  // The demo's own is the older one.
  await app.peer.processRecharge();
  // Each call deals with one waiting request, so it takes this second one to reach the recharge of
  // 499.
  await app.peer.processRecharge();

  await app.press('Mensual');
  await addReceipt(app);
  await app.press('Enviar Pago');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));
  // Two separate records remain: the late one, processed, and the new one, pending. Had the second
  // reused the key of the first, only one would be left.
  expect((await requests(app)).map(([, request]) => request)).toMatchObject([
    { Status: 'Procesado', Saldo_Enviado: 499, N_Operacion: '00254' },
    { Status: 'Pendiente', Saldo_Enviado: 199, N_Operacion: '777' },
  ]);
});

// The same late upload ends in two ways. The form that chose the picture gets its address and the
// notice; a form opened since gets neither, as the receipt was not chosen there.
test.each([
  {
    form: 'its own form',
    opensAnew: false,
    src: expect.stringMatching(/^http/),
    toasts: ['Comprobante adjunto'],
  },
  { form: 'one opened since', opensAnew: true, src: noReceipt, toasts: [] },
])('a receipt whose upload waits is announced where it then shows: $form', async (row) => {
  const app = await openRecharge();
  await letUploadWait(app, pickReceipt);
  expect(app.property(recharge.receipt, 'src')).toEqual(noReceipt);
  if (row.opensAnew) {
    await backToWallet(app);
    await openFromWallet(app);
  }
  await app.noFaults();
  // The notice that it waits goes with the answer.
  await app.until(() => expect(app.notes.alerts).toEqual([]));
  await app.settled();
  expect([app.property(recharge.receipt, 'src'), app.notes.toasts]).toEqual([row.src, row.toasts]);
});

test('a receipt that is stored late does not replace one chosen after it', async () => {
  // The driver is given this very array, so replacing its entry later changes which picture the
  // next choice yields.
  const pictures = [picture];
  const app = await openRecharge({ pictures });
  await letUploadWait(app, pickReceipt);
  // The added name makes the second picture differ from the first, so that their stored addresses
  // can be told apart.
  pictures[0] = picture.replace('image/png', 'image/png;name=second');
  await app.press('Adjuntar imagen');
  await app.until(() => expect(app.property(recharge.receipt, 'src')).toMatch(/^http/));
  const second = app.property(recharge.receipt, 'src');

  await app.noFaults();
  // Nothing tells of the late answer, so it is given time to do harm.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(app.property(recharge.receipt, 'src')).toBe(second);
});

test('a receipt that is stored after the sending does not stand in the next form', async () => {
  const app = await openRecharge();
  // The form already has a receipt from here, which is why it can be sent while the upload of
  // another one waits.
  await fillIn(app);
  await letUploadWait(app, pickReceipt);
  await app.press('Enviar Pago');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));
  await app.noFaults();
  // The notice disappears when the late upload is answered. Opening the form before that would
  // prove nothing.
  await app.until(() => expect(app.notes.alerts).toEqual([]));
  await openFromWallet(app);
  expect(app.property(recharge.receipt, 'src')).toEqual(noReceipt);
});
