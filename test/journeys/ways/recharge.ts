/*
 * Leads the app through the wallet to the recharge page, fills in the form there and reads which
 * requests came of it. `openFromWallet` needs the wallet in front, so it serves both the first
 * visit and another one after `backToWallet`.
 */
import { expect } from 'vitest';
import { recharge } from '../../../src/app/definition/controlNames/wallet';
import { picture, startWork, type TestApp } from '../../driver';

/** On the recharge page. `data` is written over the demo data before. */
export async function openRecharge({ pictures = [picture], data = {} as Record<string, unknown> } = {}) {
  const app = await startWork({ pictures });
  // Written one after another before the wallet opens, so a later path can overwrite part of an
  // earlier one.
  for (const [path, value] of Object.entries(data)) await app.database.write(path, value);
  await app.press('Suscripción');
  await app.until(() => expect(app.texts()).toContain('Detalle'));
  await openFromWallet(app);
  return app;
}

export async function backToWallet(app: TestApp) {
  await app.press('Volver');
  await app.until(() => expect(app.openPages()).toEqual(['wallet']));
}

/**
 * Returns without waiting for the upload; `addReceipt` is the one that waits.
 */
export async function pickReceipt(app: TestApp) {
  await app.press('Adjuntar o tomar Comprobante ');
  await app.press('Adjuntar imagen');
}

export async function openFromWallet(app: TestApp) {
  await app.press('Recargar');
  await app.until(() => expect(app.openPages()).toEqual(['recharge']));
  await app.until(() => expect(app.texts()).toContain('Trimestral'));
  await app.loaded();
}

export async function addReceipt(app: TestApp) {
  await pickReceipt(app);
  // Until the source begins with `http`, the receipt has no web address yet.
  await app.until(() => expect(app.property(recharge.receipt, 'src')).toMatch(/^http/));
  await app.loaded();
  expect(app.texts()).not.toContain('Adjuntar imagen');
}

export async function fillIn(app: TestApp) {
  await app.press('Trimestral');
  await app.type(recharge.receiptNumber, '00254');
  await addReceipt(app);
}

/** Those that the demo does not begin with. */
export const requests = async (app: TestApp) => {
  // Gives pairs of id and request: `recarga-1` would be dropped, any id without that beginning
  // stays.
  const all: Record<string, { Status: string }> = await app.database.read('Solicitud_Wallet');
  return Object.entries(all).filter(([id]) => !id.startsWith('recarga-'));
};
