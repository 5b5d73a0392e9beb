import { expect } from 'vitest';
import { pages } from '../../../src/app/definition/names';
import { startWork, type TestApp } from '../../driver';

type Row = Record<string, unknown>;

type Page = 'appointment' | 'appointmentBrief';

/** Opens an appointment's page with the values that a row of the dashboard hands it. */
export function openAppointmentPage(app: TestApp, id: string, record: unknown, page: Page = 'appointment') {
  const params = { 'detalles cita': record, detalles_cita: record, 'id cita': id, idCita: id };
  app.processor.root.routing.push({ pageId: pages[page], params });
}

/** The dashboard on a day that has appointments of every status, and the way to their pages. */
export async function openDashboard() {
  const app = await startWork({ now: new Date('2026-05-12T10:00:00') });
  const all: Record<string, Row> = await app.database.read('Citas');
  const ids = (status: string) => Object.keys(all).filter((id) => all[id].Status === status);
  const open = (page: Page, id: string) => openAppointmentPage(app, id, all[id], page);
  /** Opens one appointment and ends it; the app then asks for its rating. */
  const finish = async (id: string) => {
    open('appointment', id);
    await app.until(() => expect(app.texts()).toContain('Marcar Como finalizada'));
    await app.press('Marcar Como finalizada');
    app.answer('FINALIZAR');
    await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'rating']));
    await app.until(() => expect(app.texts()).toContain(all[id]['Usuario nombre']));
    await app.loaded();
  };
  return { app, all, ids, open, finish };
}
