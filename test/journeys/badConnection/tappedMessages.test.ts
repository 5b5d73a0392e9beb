/*
 * Checks that a tapped message which can't load its page without a connection leaves the open
 * pages in place and asks, and that the retry leads to the page of that message.
 */
import { expect, test } from 'vitest';
import { processes } from '../../../src/app/definition/processes';
import { shortenTimeLimits } from '../../timeLimits';
import { bruno, openChat } from '../ways/chat';

test.each([
  { message: processes.newMessage, shows: 'Bruno Ficticio' },
  { message: processes.newAppointment, shows: 'Esta Semana' },
  { message: processes.adminNotice, shows: 'Bienvenida a Tarvelio' },
  { message: processes.rechargeApproved, shows: 'Recargar' },
])('without a connection $message.name leaves the pages alone, and a retry opens its own', async (one) => {
  const app = await openChat();
  await app.connection.cut();
  const restoreLimits = shortenTimeLimits();
  await app.tapMessage(one.message, { 'id cliente': bruno });
  // Restored before the retry, which then has the usual time to load.
  restoreLimits();
  expect([app.openPages(), app.question()?.title]).toEqual([['chats', 'chat'], 'Sin conexión']);

  await app.connection.restore();
  app.answer('Reintentar');
  await app.until(() => expect(app.texts()).toContain(one.shows));
});
