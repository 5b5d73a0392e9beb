/*
 * Empties the member's own record, overwrites its name, restarts the app and expects it to fill in
 * name, phone, photo and mode again from the registration request under `Solicitudes`. The request
 * is changed before the restart, so its mode also decides whether the ended plan closes the days.
 */
import { expect, test } from 'vitest';
import { settings } from '../../src/settings';
import { startWork } from '../driver';
import { me } from './ways/chat';

/** Earlier versions stored less in the member's own record. The registration request has it. */

const member = `../apps/${settings.appId}/members/${me}`;

test.each([
  { mode: 'Porcentaje', days: 'open' },
  { mode: null, days: 'closed' },
  // The surname is optional, and a phone number may be stored as a number.
  { mode: 'Porcentaje', days: 'open', others: { Apellido: null, Telefono: 5512345678 }, name: 'Alma' },
])(
  'what the member lacks comes from the request: with the mode $mode an old plan leaves the days $days',
  async ({ others = {}, name = 'Alma Muestra', ...request }) => {
    const before = await startWork();
    for (const [field, value] of Object.entries({ ...others, Modalidad: request.mode }))
      await before.database.write(`Solicitudes/${me}/${field}`, value);
    await before.database.write(`${member}/customData`, null);
    await before.database.write(`${member}/name`, 'Sin aprobar');
    await before.database.write(`${member}/phone`, null);
    await before.database.write(`${member}/photoURL`, null);
    await before.peer.expirePlan();

    const app = await before.restart();
    const { Fotografia, Telefono } = await app.database.read(`Solicitudes/${me}`);
    await app.until(async () =>
      expect(await app.member(me)).toMatchObject({
        name,
        phone: String(Telefono),
        photoURL: Fotografia,
        customData: { Modalidad: request.mode ?? 'Suscripcion', status: 'activo' },
      }),
    );
    // A request without a mode counts as `Suscripcion`, so the ended plan closes the first day
    // with `Inactivo`. With `Porcentaje` the day has no `Status` at all, and null stands for open.
    await app.until(async () =>
      expect(await app.database.read(`Horarios/${me}/Horarios/0/Status`)).toBe(
        request.days === 'closed' ? 'Inactivo' : null,
      ),
    );
  },
);
