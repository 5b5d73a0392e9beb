/*
 * Puts the sending of a recharge through the shared suite, and adds the case in which it is
 * processed before the app learns that it was stored. The request and its announcement are
 * separate writes, so a restart between them has to make up for the announcement.
 */
import { expect, test } from 'vitest';
import { recharge } from '../../../src/app/definition/controlNames/wallet';
import type { TestApp } from '../../driver';
import { backToWallet, fillIn, openFromWallet, openRecharge, requests } from '../ways/recharge';
import { type Scene, underBadConnections } from './conditions';

/**
 * The flag on the member stands for an announcement still owed, so a sent message alone is not
 * enough.
 */
async function expectAnnounced(app: TestApp) {
  expect(await app.messages()).not.toEqual([]);
  expect((await app.member('demo-activo')).customData).not.toHaveProperty('Falta_Aviso_Recarga');
}

async function sendRecharge(): Promise<Scene> {
  const app = await openRecharge();
  await fillIn(app);
  return {
    app,
    act: () => app.press('Enviar Pago'),
    read: () => requests(app),
    stored: [[expect.any(String), expect.objectContaining({ Saldo_Enviado: 499, N_Operacion: '00254' })]],
    pushes: [{ body: 'Hay una nueva solicitud de recarga' }],
    failure: 'No se pudo enviar la recarga',
    toasts: ['Recarga enviada. Te avisaremos cuando esté aprobada.'],
    expectDone: () => {
      expect([app.openPages(), app.property(recharge.receiptNumber)]).toEqual([['wallet'], undefined]);
      return expectAnnounced(app);
    },
    expectAfterRestart: expectAnnounced,
    openAnother: async () => {
      await backToWallet(app);
      await openFromWallet(app);
      await app.until(() => expect(app.texts()).toContain('5500000000'));
    },
  };
}

underBadConnections([{ name: 'Enviar Pago', writes: 3, prepare: sendRecharge }]);

test('a recharge whose answer is lost, and that is processed before the connection is back, ends as sent', async () => {
  const { app, act, read, toasts, expectDone } = await sendRecharge();
  await app.peer.processRecharge();
  await app.fault({ kind: 'write', match: 'Solicitud_Wallet', mode: 'hold' });
  await act();
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.connection.cut();
  // The held write is now stored, but the cut connection keeps the answer from the app.
  await app.noFaults();
  await app.peer.processRecharge();

  await app.connection.restore();
  await app.until(expectDone);
  // The toast about the receipt dates from filling in the form, as the notes are not emptied here.
  // No alert may appear, and success is told once.
  expect([app.notes.alerts, app.notes.toasts]).toEqual([[], ['Comprobante adjunto', ...toasts!]]);
  // Exactly one request, already processed: the app has not sent it again.
  expect(await read()).toMatchObject([[expect.any(String), { Status: 'Procesado' }]]);
});
