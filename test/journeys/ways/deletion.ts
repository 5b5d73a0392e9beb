import { expect } from 'vitest';
import { startApp, type TestApp } from '../../driver';

/** The ways out of an account, and back into it. */

export const deletions = 'Solicitudes de eliminacion de cuentas';

export async function askForDeletion(app: TestApp) {
  // After an earlier try the menu takes a moment to close.
  await app.until(() => expect(app.texts()).not.toContain('Eliminar cuenta'));
  await app.press('Abrir el menú');
  await app.press('Eliminar cuenta');
  app.answer('Si, por favor');
}

export async function openDeletion() {
  const app = await startApp({ signedInAs: 'eliminar@example.com' });
  await app.until(() => expect(app.texts().join()).toContain('Tienes hasta el día'));
  await app.loaded();
  return app;
}

export async function withdrawDeletion(app: TestApp) {
  await app.press('Cancelar solicitud');
  app.answer('Si, por favor');
}

/** The three statuses, and the deletion request. */
export const accountOf = async (app: TestApp, uid: string) => ({
  request: await app.database.read(`Solicitudes/${uid}/Status`),
  approved: await app.database.read(`Solicitudes aprobadas/${uid}/Status`),
  member: (await app.member(uid)).customData?.status,
  deletion: await app.database.read(`${deletions}/${uid}`),
});
