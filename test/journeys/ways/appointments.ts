import { expect } from 'vitest';
import { pages } from '../../../src/app/definition/names';
import { startWork } from '../../driver';

type Row = Record<string, unknown>;

/** The dashboard on a day that has appointments of every status, and the way to their pages. */
export async function openDashboard() {
  const app = await startWork({ now: new Date('2026-05-12T10:00:00') });
  const all: Record<string, Row> = await app.database.read('Citas');
  const ids = (status: string) => Object.keys(all).filter((id) => all[id].Status === status);
  const open = (page: 'appointment' | 'appointmentBrief', id: string) => {
    const params = { 'detalles cita': all[id], detalles_cita: all[id], 'id cita': id, idCita: id };
    app.processor.root.routing.push({ pageId: pages[page], params });
  };
  /** Opens one appointment and ends it; the app then asks for the rating of `asksFor`. */
  const finish = async (id: string, asksFor = id) => {
    open('appointment', id);
    await app.until(() => expect(app.texts()).toContain('Marcar Como finalizada'));
    await app.press('Marcar Como finalizada');
    app.answer('FINALIZAR');
    await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'rating']));
    await app.until(() => expect(app.texts()).toContain(all[asksFor]['Usuario nombre']));
    await app.loaded();
  };
  return { app, all, ids, open, finish };
}
