/*
 * Writes malformed copies beside sound records in the lists that the pages read, restarts the app
 * and walks through those pages. The sound rows must still be shown, and no alert or question may
 * come up on the way.
 */
import { expect, test } from 'vitest';
import { processes } from '../../src/app/definition/processes';
import { startWork, type TestApp } from '../driver';
import { ana, me, talkWith } from './ways/chat';

/** The rules refuse these records. One may be older than they are, or come from a server, which they don't bind. */

const noText = { toString: 1, valueOf: 1 };

/** Beside a sound record, copies of it in which all is odd but the fields that a query finds it by. */
async function addOddRecords(app: TestApp, list: string, key: string) {
  const sound = await app.database.read(`${list}/${key}`);
  // Fields whose names end in " id", "profesionista" or "_Status" keep their sound values. Without
  // them a query would not find the copy, and the page would never meet it.
  const fields = Object.keys(sound).filter((field) => !/ id$|profesionista$|_Status$/.test(field));
  const filledWith = (value: unknown) => ({
    ...sound,
    ...Object.fromEntries(fields.map((field) => [field, value])),
  });
  // Turning `noText` into text throws a TypeError, because its `toString` and `valueOf` are
  // numbers. The name `hasOwnProperty`, as a record's key or as a field, hides the inherited
  // method, so calling it on such data throws as well. The plain text stands where a record is
  // expected.
  const records = {
    [`${key}-record`]: filledWith(noText),
    [`${key}-list`]: filledWith([noText]),
    [`${key}-truth`]: filledWith(true),
    [`${key}-plain`]: 'Hola',
    [`${key}-field`]: { ...filledWith(1), Otro: { hasOwnProperty: 1 } },
    hasOwnProperty: filledWith(1),
  };
  for (const [name, record] of Object.entries(records)) await app.database.write(`${list}/${name}`, record);
}

test('odd records cost no list its sound rows', async () => {
  const earlier = await startWork({ now: new Date('2027-05-12T09:00') });
  await addOddRecords(earlier, 'Citas', 'cita-1');
  await addOddRecords(earlier, 'Citas', await earlier.peer.book('activo@example.com', '2027-06-20T11:15'));
  await addOddRecords(earlier, `Lista de chats/${me}/Lista de chats`, ana);
  await addOddRecords(earlier, talkWith(ana), 'mensaje-2');
  await addOddRecords(earlier, 'Solicitud_Wallet', 'recarga-1');
  await addOddRecords(earlier, 'MensajesAProfesionistas', 'aviso-01');

  // After the restart the lists are read with the odd records already in them.
  const app = await earlier.restart();
  const shows = async (...words: string[]) => {
    // Asks only that the sound texts are among those shown; rows from odd records may stand beside
    // them.
    await app.until(() => expect(app.texts()).toEqual(expect.arrayContaining(words)));
    await app.loaded();
  };
  await shows('17:30', '11:15');
  await app.press('Hoy');
  await shows('12/05', '08:00', '13:00', '17:30');
  await app.press('Suscripción');
  await shows('$ 199.00 MXN');
  await app.press('Mensajes');
  await shows('Ana Ejemplo', 'Bruno Ficticio', 'Carla Inventada');
  await app.press('Ana Ejemplo');
  await shows('Claro, el jueves a las 13:00.', 'Perfecto, ahí estaré.');
  await app.tapMessage(processes.adminNotice);
  await shows('Bienvenida a Tarvelio');
  // Checked once at the end, this covers every page visited since the restart.
  expect([app.notes.alerts, app.question()]).toEqual([[], undefined]);
});
