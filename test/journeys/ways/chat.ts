/*
 * Opens the chat pages, sends messages and turns what is shown or stored into plain strings for
 * the journeys to compare. openChat goes through openChats, and messagesOf reads the rows with
 * rowsOf and wordsIn. Shown and stored messages both come oldest first, so the two lists can be
 * compared directly.
 */
import { expect } from 'vitest';
import { chat } from '../../../src/app/definition/controlNames/chat';
import { processes } from '../../../src/app/definition/processes';
import type { ControlRecord } from '../../../src/engine/core/model';
import { startWork, type TestApp } from '../../driver';

export const me = 'demo-activo';
export const ana = 'cliente-ana';
export const bruno = 'cliente-bruno';
export const talkWith = (client: string) => `Chats/${client}/Chats/${me}/Mensajes`;

export async function openChats(options?: Parameters<typeof startWork>[0]) {
  const app = await startWork(options);
  await app.press('Mensajes');
  await app.until(() => expect(app.texts()).toContain('Ana Ejemplo'));
  return app;
}

/** The conversation with Ana. */
export async function openChat(options?: Parameters<typeof startWork>[0]) {
  const app = await openChats(options);
  await app.press('Ana Ejemplo');
  // The page can open before its messages are there, so the count of the demo conversation is
  // awaited.
  await app.until(() => expect(messagesOf(app)).toHaveLength(3));
  await app.loaded();
  return app;
}

export async function tapBrunosMessage(app: TestApp) {
  await app.tapMessage(processes.newMessage, { 'id cliente': bruno });
  await app.until(() =>
    expect(app.texts()).toEqual(expect.arrayContaining(['Bruno Ficticio', '¿Puedo mover mi cita?'])),
  );
}

/**
 * Doesn't check that the message has arrived; a caller that needs it on the page or in the
 * database has to wait for it.
 */
export async function send(app: TestApp, words: string) {
  await app.type(chat.message, words);
  await app.press('Enviar');
}

/**
 * Goes depth first, with a control's own text before that of its children. A control with neither
 * gives an empty list.
 */
export const wordsIn = (control: ControlRecord): string[] => [
  ...(typeof control.text === 'string' ? [control.text] : []),
  ...(control.controls ?? []).flatMap(wordsIn),
];
export const rowsOf = (app: TestApp, list: { id: string }) =>
  app.property(list, 'controls') as ControlRecord[];

/** From the oldest to the newest, as they are read: "> " before what the professional wrote. */
export const messagesOf = (app: TestApp) =>
  rowsOf(app, chat.list)
    .map((row) => `${row.style?.alignItems === 'flex-end' ? '> ' : ''}${wordsIn(row).join()}`)
    .reverse();

/** The oldest first. */
export const storedWords = async (app: TestApp, client = ana) =>
  Object.values<{ Mensaje: string; Time: number }>(await app.database.read(talkWith(client)))
    .sort((one, other) => one.Time - other.Time)
    .map(({ Mensaje }) => Mensaje);
