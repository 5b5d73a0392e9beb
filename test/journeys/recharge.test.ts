import { expect, test } from 'vitest';
import { accounts, noReceipt, recharge } from '../../src/app/definition/controlNames/wallet';
import { pages } from '../../src/app/definition/names';
import { settings } from '../../src/settings';
import { picture, startWork, type TestApp } from '../driver';

const uid = 'demo-activo';

async function openPage() {
  const app = await startWork({ pictures: [picture] });
  app.processor.root.routing.push({ pageId: pages.wallet });
  await app.loaded();
  await openFromWallet(app);
  return app;
}

async function openFromWallet(app: TestApp) {
  await app.press('Recargar');
  await app.until(() => expect(app.openPages()).toEqual(['recharge']));
  await app.until(() => expect(app.texts()).toContain('Trimestral'));
  await app.loaded();
}

async function addReceipt(app: TestApp) {
  await app.press('Adjuntar o tomar Comprobante ');
  await app.press('Adjuntar imagen');
  await app.until(() => expect(app.property(recharge.receipt, 'src')).toMatch(/^http/));
  await app.loaded();
  expect(app.texts()).not.toContain('Adjuntar imagen');
}

async function fillIn(app: TestApp) {
  await app.press('Trimestral');
  await app.type(recharge.receiptNumber, '00254');
  await addReceipt(app);
}

const requests = async (app: TestApp) => {
  const all: Record<string, { Status: string }> = await app.database.read('Solicitud_Wallet');
  return Object.entries(all).filter(([id]) => !id.startsWith('recarga-'));
};

/** The names of the offers whose card has the coloured border. */
const marked = (app: TestApp) => {
  const cards = app.property(recharge.offers, 'controls') as {
    style: { borderColor: { value: { base?: string } } };
    controls: { controls: { text: string }[] }[];
  }[];
  return cards
    .filter(({ style }) => style.borderColor.value.base === 'secondary')
    .map(({ controls }) => controls[0].controls[0].text);
};

test.each([
  { mode: 'Suscripcion', noOffer: 'Seleccione un tipo de suscripción.' },
  { mode: 'Porcentaje', noOffer: 'Seleccione una opción a recargar.' },
])('$mode: each missing entry gets its own message, and nothing is sent', async ({ mode, noOffer }) => {
  const app = await openPage();
  app.processor.root.routing.dangerouslySetCurrentPageParam('Tipo_Rega', mode);
  const entries: [message: string, enter: () => Promise<void>][] = [
    [noOffer, () => app.press('Mensual')],
    [
      'Indique el numero de operación del comprobante.',
      () => app.type(recharge.receiptNumber, '0') as Promise<void>,
    ],
    ['Adjunte comprobante de pago.', () => addReceipt(app)],
  ];
  const messages: string[] = [];
  for (const [message, enter] of entries) {
    await app.press('Enviar Pago');
    messages.push(message);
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
  const app = await openPage();
  expect(app.property(accounts.Cuenta_Numero_Billetera, 'text')).toBe('5500000000');
  await fillIn(app);
  const Comprobante = app.property(recharge.receipt, 'src');
  await app.press('Enviar Pago');
  await app.press('Enviar Pago');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));

  const offer = (await app.database.read('Wallet_Suscripciones'))['oferta-2'];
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
  const app = await openPage();
  await app.press('Trimestral');
  await app.type(recharge.receiptNumber, '00254');
  await app.fault({ kind: 'upload', match: '', times: 1 });
  await app.press('Adjuntar o tomar Comprobante ');
  await app.press('Adjuntar imagen');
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
  expect(app.property(recharge.receipt, 'src')).toBe(receipt);
  expect(marked(app)).toEqual(['Trimestral']);
  expect(await app.messages()).toEqual([]);

  await app.press('Enviar Pago');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));
  expect(await requests(app)).toHaveLength(1);
  await app.until(async () => expect(await app.messages()).toHaveLength(1));
});

test('the marked offer is the one that would be sent, whichever way the page opens', async () => {
  const app = await openPage();
  for (const offer of ['Mensual', 'Anual']) {
    await app.press(offer);
    await app.until(() => expect(marked(app)).toEqual([offer]));
  }

  app.processor.root.routing.push({ pageId: pages.chats });
  await app.until(() => expect(app.openPages()).toEqual(['recharge', 'chats']));
  app.back();
  await app.until(() => expect(app.openPages()).toEqual(['recharge']));
  await app.until(() => expect(marked(app)).toEqual(['Anual']));

  await app.type(recharge.receiptNumber, '00254');
  await app.press('Volver');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));
  await openFromWallet(app);
  expect(marked(app)).toEqual([]);
  await app.press('Enviar Pago');
  await app.until(() => expect(app.notes.toasts).toContain('Seleccione un tipo de suscripción.'));
});

test('offers that could not be loaded can be asked for again', async () => {
  const app = await openPage();
  await app.type(recharge.receiptNumber, '00254');
  await app.press('Volver');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));
  await app.fault({ kind: 'read', match: 'Wallet_Suscripciones', times: 1 });
  await app.press('Recargar');
  await app.until(() => expect(app.question()).toBeTruthy());
  expect(app.isLoading()).toBe(false);
  expect(app.texts()).not.toContain('Mensual');
  app.answer('Reintentar');
  await app.until(() => expect(app.texts()).toContain('Mensual'));
  expect(app.property(recharge.receiptNumber)).toBe('00254');
});
