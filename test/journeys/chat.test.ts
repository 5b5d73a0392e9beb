/*
 * Covers the chats from the list to the single conversation, and the pages that tapped messages
 * open. The tests act as the user through the app, and as the client or the administration through
 * the database and `peer`, then compare the page with what is stored and pushed. Much of it guards
 * one rule: messages, names and unsent text belong to one client, whatever page is opened
 * meanwhile. The sample talk with Ana starts with three messages, so `slice(3)` gives what a test
 * has added.
 */
import { expect, test } from 'vitest';
import { chat, chats } from '../../src/app/definition/controlNames/chat';
import type { PageName } from '../../src/app/definition/names';
import { processes } from '../../src/app/definition/processes';
import { settings } from '../../src/settings';
import { startApp, startWork, type TestApp } from '../driver';
import {
  ana,
  bruno,
  me,
  messagesOf,
  openChat,
  openChats,
  rowsOf,
  send,
  storedWords,
  talkWith,
  tapBrunosMessage,
  wordsIn,
} from './ways/chat';

const namesOf = (app: TestApp) => rowsOf(app, chats.list).map((row) => wordsIn(row)[0]);

test('the chats follow what the clients write, the latest first', async () => {
  const app = await openChats({ now: new Date('2026-05-12T10:00') });
  expect(namesOf(app)).toEqual(['Ana Ejemplo', 'Bruno Ficticio', 'Carla Inventada']);

  const long = 'Una pregunta más. '.repeat(40);
  // Replaces Bruno's whole entry without giving a name, so his row falls back to "Cliente". The
  // newer time puts him first.
  await app.database.write(`Lista de chats/${me}/Lista de chats/${bruno}`, {
    Time: new Date('2026-05-12T10:05').getTime(),
    'Ultimo mensaje': long,
  });
  // A time in 2020 sends Ana from the first place to the last, which shows that the list is sorted
  // again when only the time changes.
  await app.database.write(
    `Lista de chats/${me}/Lista de chats/${ana}/Time`,
    new Date(2020, 4, 20, 12).getTime(),
  );
  await app.until(() => expect(namesOf(app)).toEqual(['Cliente', 'Carla Inventada', 'Ana Ejemplo']));
  expect(wordsIn(rowsOf(app, chats.list)[0])).toEqual(['Cliente', long, 'Detalles']);

  await app.database.write(`Lista de chats/${me}`, null);
  await app.until(() => expect(app.texts()).toContain('No tienes chats activos'));
  expect(app.texts()).not.toContain('Detalles');
});

test('a message goes out once, tells the client and empties the field', async () => {
  const app = await openChat();
  expect(app.texts()).toContain('Ana Ejemplo');
  expect(messagesOf(app)).toEqual([
    'Hola, ¿tiene un espacio esta semana?',
    '> Claro, el jueves a las 13:00.',
    'Perfecto, ahí estaré.',
  ]);

  const { length: earlier } = await app.messages();
  await app.type(chat.message, 'Hasta el jueves.');
  // Two presses at once and a third on the emptied field must still give one message.
  await Promise.all([app.press('Enviar'), app.press('Enviar')]);
  await app.press('Enviar');
  expect(app.property(chat.message)).toBe('');
  await app.until(() => expect(messagesOf(app).slice(3)).toEqual(['> Hasta el jueves.']));
  await app.until(async () =>
    expect((await app.messages()).slice(earlier)).toMatchObject([
      {
        targetUserUid: ana,
        title: 'Nuevo mensaje',
        body: 'Hasta el jueves.',
        appProcessParams: { 'id profesional': me },
      },
    ]),
  );
  // The client's own list gets an unread entry under the name of the professional, besides the
  // message itself.
  expect(await app.database.read(`Lista de chats/${ana}/Lista de chats/${me}`)).toMatchObject({
    Leido: false,
    Nombre: 'Alma Muestra',
    'Ultimo mensaje': 'Hasta el jueves.',
  });

  await app.peer.chat('activo@example.com', '¡Gracias!');
  await app.until(() => expect(messagesOf(app).at(-1)).toBe('¡Gracias!'));
});

test('a refused message comes back into the field, and the next try sends it once', async () => {
  const app = await openChat();
  // Blanks alone are not sent and stay in the field. The count of three stored messages further
  // down confirms that nothing went out.
  await app.type(chat.message, '  ');
  await app.press('Enviar');
  expect(app.property(chat.message)).toBe('  ');

  await app.type(chat.message, 'Hasta el jueves.');
  // Refuses the list entry, not the message as such. Still neither may be stored, or the next try
  // would leave the message there twice.
  await app.fault({ kind: 'write', match: 'Lista de chats', times: 1 });
  await app.press('Enviar');
  await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('No se pudo enviar el mensaje'));
  expect(app.property(chat.message)).toBe('Hasta el jueves.');
  expect(await storedWords(app)).toHaveLength(3);

  await app.press('Enviar');
  await app.until(async () => expect((await storedWords(app)).slice(3)).toEqual(['Hasta el jueves.']));
});

test('without the own profile no message takes the name out of the list of the client', async () => {
  // The message also writes the sender's name into the client's list. With the profile unreadable
  // there is no name to write, so sending has to fail as a whole.
  const app = await openChat({ faults: [{ kind: 'read', match: `projects/${settings.projectId}/apps` }] });
  await send(app, 'Hasta el jueves.');
  await app.until(() => expect(app.notes.alerts.at(-1)?.message).toContain('No se pudo enviar el mensaje'));
  expect(app.property(chat.message)).toBe('Hasta el jueves.');
  expect(await storedWords(app)).toHaveLength(3);
});

test('what is written while a message is on its way stays, and the message reaches its own client', async () => {
  const app = await openChat();
  // The delay leaves time to open Bruno's chat and type there before the message to Ana is stored.
  await app.fault({ kind: 'write', match: 'Chats', mode: 'delay', ms: 400, times: 1 });
  await app.type(chat.message, 'Hasta el jueves.');
  await app.press('Enviar');
  await app.tapMessage(processes.newMessage, { 'id cliente': bruno });
  await app.until(() => expect(app.texts()).toContain('Bruno Ficticio'));
  await app.type(chat.message, 'Buenas tardes.');
  await app.until(async () => expect(await storedWords(app)).toContain('Hasta el jueves.'));
  // Both the stored message and its push must go to Ana, although Bruno's chat is the open one by
  // now.
  await app.until(async () => expect((await app.messages()).at(-1)?.targetUserUid).toBe(ana));
  // The end of the first sending must not empty a field that now holds text for someone else.
  expect(app.property(chat.message)).toBe('Buenas tardes.');

  await app.press('Enviar');
  await app.until(async () => expect(await storedWords(app, bruno)).toContain('Buenas tardes.'));
  app.back();
  await app.until(() => expect(messagesOf(app)).toContain('> Hasta el jueves.'));
  // A field that was never filled may have no value at all, which counts as empty here.
  expect(app.property(chat.message) ?? '').toBe('');
});

test('what was typed and not sent waits for its own client', async () => {
  const app = await openChat();
  await app.type(chat.message, 'Hasta el jueves.');
  // The refusal puts the text back into the field, so what has to survive the change of client is
  // a failed message and not just a typed one.
  await app.fault({ kind: 'write', match: 'Chats', times: 1 });
  await app.press('Enviar');
  await app.until(() => expect(app.notes.alerts).toHaveLength(1));

  await app.tapMessage(processes.newMessage, { 'id cliente': bruno });
  await app.until(() => expect(messagesOf(app)).toContain('¿Puedo mover mi cita?'));
  expect(app.property(chat.message) ?? '').toBe('');
  await app.type(chat.message, 'Claro que sí.');

  app.back();
  await app.until(() => expect(app.property(chat.message)).toBe('Hasta el jueves.'));
  await app.press('Enviar');
  await app.until(async () => expect(await storedWords(app)).toContain('Hasta el jueves.'));
  // Bruno's chat is opened afresh here, after the earlier one was left with "back", so his text
  // must be kept apart from the page.
  await app.tapMessage(processes.newMessage, { 'id cliente': bruno });
  await app.until(() => expect(app.property(chat.message)).toBe('Claro que sí.'));
});

test('a tapped message opens the chat with its client, and "back" the one before', async () => {
  const app = await openChat();
  await app.tapMessage(processes.newMessage, { 'id cliente': bruno });
  await app.until(() => expect(app.texts()).toContain('Bruno Ficticio'));
  await app.until(() => expect(messagesOf(app)).toContain('¿Puedo mover mi cita?'));
  // A second tap for the client whose chat is already on top adds no page, so there are two chats
  // and not three.
  await app.tapMessage(processes.newMessage, { 'id cliente': bruno });
  expect(app.openPages()).toEqual(['chats', 'chat', 'chat']);

  // Nobody's messages may stand under another name, even when nothing can be read.
  await app.fault({ kind: 'read', match: '' });
  app.back();
  await app.until(() => expect(app.question()?.description).toContain('No se pudieron cargar'));
  await app.loaded();
  // With every read failing, Bruno's messages and name must be gone from the page, and "Cliente"
  // stands in until Ana's name can be read.
  expect(messagesOf(app)).toEqual([]);
  expect(app.property(chat.client, 'text')).toBe('Cliente');

  await app.noFaults();
  app.answer('Reintentar');
  await app.until(() => expect(messagesOf(app)).toContain('Perfecto, ahí estaré.'));
  await app.until(() => expect(app.property(chat.client, 'text')).toBe('Ana Ejemplo'));
});

// The id is missing, empty, or contains a slash, with which a database path would lead to a place
// below the client instead of to one.
test.each([{}, { 'id cliente': '' }, { 'id cliente': `${ana}/Chats` }])(
  'a tapped message that names no client opens the list of chats: %j',
  async (inputs) => {
    const app = await startWork();
    await app.tapMessage(processes.newMessage, inputs);
    await app.until(() => expect(app.texts()).toContain('Ana Ejemplo'));
    expect([app.openPages(), app.question()]).toEqual([['chats'], undefined]);
  },
);

test('only an empty answer says that there are no messages', async () => {
  const app = await startWork();
  // A client without any talk gives an empty answer. The failed read below must not be shown the
  // same way, as the user would believe that the messages are gone.
  await app.tapMessage(processes.newMessage, { 'id cliente': 'cliente-nuevo' });
  await app.until(() => expect(app.texts().join()).toContain('Aun no hay mensajes'));

  await app.fault({ kind: 'read', match: talkWith(ana) });
  await app.tapMessage(processes.newMessage, { 'id cliente': ana });
  await app.until(() => expect(app.question()?.description).toContain('No se pudieron cargar'));
  expect(app.texts().join()).not.toContain('Aun no hay mensajes');
});

test("a message under the id of the page's list is a message like any other", async () => {
  const app = await openChat();
  const message = { Mensaje: 'Hola otra vez', Time: Date.now() };
  // Uses the id of the list control as the key of a message. It must show up like the others, and
  // must also leave the page with them when Bruno's chat opens.
  await app.database.write(`${talkWith(ana)}/${chat.list.id}`, message);
  await app.until(() => expect(messagesOf(app).slice(3)).toEqual(['Hola otra vez']));
  await tapBrunosMessage(app);
  expect(messagesOf(app)).not.toContain('Hola otra vez');
});

test('notices stand in the order of their keys, and a tapped one is on the page', async () => {
  const app = await startWork();
  await app.tapMessage(processes.adminNotice);
  await app.until(() => expect(app.texts()).toContain('Bienvenida a Tarvelio'));
  await app.peer.notice('Mantenimiento', 'El domingo por la noche.');
  // The page is open already. The tap has to bring in the new notice without opening the page a
  // second time.
  await app.tapMessage(processes.adminNotice);
  await app.until(() => expect(app.texts()).toContain('Mantenimiento'));
  const titles = ['Bienvenida a Tarvelio', 'Confirma tus citas a tiempo', 'Mantenimiento'];
  // Filtering keeps the order of the page, so this compares the order of the notices and not just
  // their presence.
  expect(app.texts().filter((text) => titles.includes(text))).toEqual(titles);
  expect(app.openPages()).toEqual(['notifications']);

  await app.database.write('MensajesAProfesionistas', null);
  await app.tapMessage(processes.adminNotice);
  await app.until(() => expect(app.texts()).toContain('No tienes notificaciones'));
});

test.each<{ process: 'newMessage' | 'adminNotice'; opens: PageName[] }>([
  { process: 'newMessage', opens: ['accountDeletion'] },
  { process: 'adminNotice', opens: ['accountDeletion'] },
])('whoever is leaving gets no page from a tapped $process', async ({ process, opens }) => {
  const app = await startApp({ signedInAs: 'eliminar@example.com' });
  await app.until(() => expect(app.openPages()).toEqual(opens));
  await app.tapMessage(processes[process], { 'id cliente': ana });
  // Waits for loading to end, so that a page opened late would still be noticed.
  await app.loaded();
  expect(app.openPages()).toEqual(opens);
});
