/*
 * Checks the demo world in two ways. The first part seeds a bare store at awkward dates and counts
 * the appointments, with no server involved. The second starts one backend on a free port, lets a
 * peer act as the administrator or the client, and reads the stored records back over HTTP. Its
 * tests run in order on the same data, so what one changes the next one finds, unless it posts to
 * `/reset` first.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { formatDate } from '../../src/engine/core/formatDate';
import { dataRoot } from '../../src/settings';
import { Accounts } from '../accounts/accounts';
import { peerOf } from '../peer';
import { signIn } from '../peer/session';
import { type Backend, startBackend } from '../server';
import { Store } from '../store';
import { pathOf, read, type Tree } from '../tree';
import { seed } from './index';

type Row = Record<string, Tree>;

/**
 * The address only ends up in photo and receipt links, so nothing has to listen there. Store and
 * accounts are new on each call, which keeps the dates from mixing.
 */
const seeded = (now: Date) => {
  const store = new Store();
  seed(store, new Accounts(store), 'http://127.0.0.1:9000', now);
  const appointments = read(store.get('database'), pathOf(`${dataRoot}/Citas`)) as unknown as Record<
    string,
    Row
  >;
  return Object.values(appointments);
};

// The dates are the edges: a 31st, a first of the month, a December whose next month lies in
// another year, and a leap day just after midnight. The 16th is also one of the fixed days in
// `appointmentsOf`, which has to leave it out.
test.each(['2026-01-31T09:00', '2026-03-01T09:00', '2026-12-16T23:30', '2028-02-29T00:10'])(
  'seeded at %s, every list has something to show',
  (time) => {
    const now = new Date(time);
    const rows = seeded(now);
    // Builds the same key as `periodKey` in records.ts, the period followed by the professional's
    // id, and counts the rows that carry it.
    const within = (field: string, pattern: string, date: Date) =>
      rows.filter((row) => row[field] === `${formatDate(date, 'x', pattern)}demo-activo`).length;
    // Day 1 is needed: one month added to 31 January would roll over into March.
    const nextMonth = new Date(now.getFullYear(), now.getMonth() + 1, 1);
    expect(within('Dia cita profesionista', 'DDMMYYYY', now)).toBe(3);
    // This month holds 11 or 12: three today, and nine fixed days less today if it is one of them.
    expect(within('Mes cita profesionista', 'MMYYYY', now)).toBeGreaterThanOrEqual(8);
    expect(within('Mes cita profesionista', 'MMYYYY', nextMonth)).toBe(3);
    const statuses = ['Cancelada', 'Concluida', 'Confirmada', 'Programada', 'Rechazada', 'Reprogramada'];
    // On the 31st all fixed days are past, so 'Reprogramada' comes from next month alone; on the
    // 1st all are ahead, and 'Concluida' comes from today's first one.
    expect([...new Set(rows.map((row) => row.Status))].sort()).toEqual(statuses);
    expect(rows.filter((row) => row.Latitude === undefined)).toHaveLength(1);
  },
);

describe('the other two apps', () => {
  let backend: Backend;
  let peer: ReturnType<typeof peerOf>;
  beforeAll(async () => {
    backend = await startBackend({ port: 0 });
    peer = peerOf(backend.url);
  });
  afterAll(() => backend.stop());

  // `encodeURI` is needed for the spaces in keys such as 'Solicitudes aprobadas'. A path that
  // holds nothing reads as null, which the tests use to show that a record is gone.
  const stored = async (path: string) => {
    const headers = { Authorization: 'Bearer owner' };
    return (await fetch(encodeURI(`${backend.url}/${dataRoot}/${path}.json`), { headers })).json();
  };

  test('an approval copies the request, a refusal takes the copy away', async () => {
    await peer.approve();
    expect(await stored('Solicitudes aprobadas/demo-pendiente')).toEqual(
      await stored('Solicitudes/demo-pendiente'),
    );
    expect(await stored('Solicitudes/demo-pendiente/Status')).toBe('activo');
    // The approval above took the only waiting request, so a refusal needs an address to reach one
    // that is already decided.
    await expect(peer.refuse()).rejects.toThrow('No request is waiting');
    await peer.refuse('pendiente@example.com');
    expect(await stored('Solicitudes/demo-pendiente/Status')).toBe('rechazada');
    expect(await stored('Solicitudes aprobadas/demo-pendiente')).toBeNull();
    await expect(peer.approve('nuevo@example.com')).rejects.toThrow('has sent no request');
  });

  test('without an address, the newest request is decided first', async () => {
    await fetch(`${backend.url}/reset`, { method: 'POST' });
    const applicant = await signIn(backend.url, 'nuevo@example.com');
    // 'nuevo' is seeded without a request, so this makes the second waiting one beside
    // 'pendiente'. It is the newer, so the approval takes it and the refusal gets the one left.
    await applicant.update({ 'Solicitudes/demo-nuevo/Status': 'pendiente' });
    expect([await peer.approve(), await peer.refuse()]).toEqual([
      'nuevo@example.com',
      'pendiente@example.com',
    ]);
  });

  test('a cancelled appointment is found under its new status and frees its hour', async () => {
    const id = await peer.book();
    expect(await stored(`Citas_Fecha/${id}/ID_Cita`)).toBe(id);
    // The status is also part of two joined fields, which have to follow it, while the client's
    // name has to survive the change.
    await peer.cancel(undefined, id);
    expect(await stored(`Citas/${id}`)).toMatchObject({
      Status: 'Cancelada',
      'Profesional id status': 'demo-activoCancelada',
      'Usuario id status': 'cliente-anaCancelada',
      'Usuario nombre': 'Ana Ejemplo',
    });
    expect(await stored(`Citas_Fecha/${id}`)).toBeNull();
    await expect(peer.cancel(undefined, id)).rejects.toThrow('no such appointment');
  });

  test('a processed recharge changes lists and prolongs the subscription', async () => {
    // The seeded plan still has 20 days to run, so the recharge has to move its end further out.
    // 'recarga-2' is the only one of this professional that waits, hence the error at the end.
    const { Fecha_Fin } = await stored('Wallet_Suscripcion_Activa/demo-activo');
    await peer.processRecharge();
    const recharge = await stored('Solicitud_Wallet/recarga-2');
    expect(recharge).toMatchObject({ Status: 'Procesado', ID_Usuario_Status: 'demo-activoProcesado' });
    const after = await stored('Wallet_Suscripcion_Activa/demo-activo');
    expect(after.Fecha_Fin).toBeGreaterThan(Fecha_Fin);
    await expect(peer.rejectRecharge()).rejects.toThrow('no waiting recharge');
  });

  test('a plan that has run out starts anew with the next recharge', async () => {
    // The test before has used up 'recarga-2'; the reset makes it wait again.
    await fetch(`${backend.url}/reset`, { method: 'POST' });
    const start = Date.now();
    await peer.expirePlan();
    expect(await stored('Wallet_Suscripcion_Activa/demo-activo/Fecha_Fin')).toBeLessThan(start);
    await peer.processRecharge();
    const plan = await stored('Wallet_Suscripcion_Activa/demo-activo');
    // The plan has to begin now and not merely get a later end: the seeded start lies ten days
    // back and would fail here.
    expect(plan.Fecha_Inicio).toBeGreaterThanOrEqual(start);
    expect(plan.Fecha_Fin).toBeGreaterThan(Date.now());
  });

  test('in mode "Porcentaje" a processed recharge raises the balance and makes no plan', async () => {
    await peer.processRecharge('porcentaje@example.com');
    // The seeded balance of 350 plus the waiting recharge of 200.
    expect(await stored('Wallet/demo-porcentaje')).toEqual({ Saldo_Disponible: 550 });
    expect(await stored('Wallet_Suscripcion_Activa/demo-porcentaje')).toBeNull();
  });

  test('a chat message shows in the list and in the talk', async () => {
    await peer.chat('activo@example.com', '¿Hola?');
    const summary = await stored('Lista de chats/demo-activo/Lista de chats/cliente-ana');
    expect(summary['Ultimo mensaje']).toBe('¿Hola?');
    // The list is kept under the professional and the talk under the client, so the ids swap
    // places in the two paths. Both copies carry the same `Time`.
    const talk = await stored('Chats/cliente-ana/Chats/demo-activo/Mensajes');
    expect(Object.values(talk)).toContainEqual(
      expect.objectContaining({ Mensaje: '¿Hola?', Time: summary.Time }),
    );
  });
});
