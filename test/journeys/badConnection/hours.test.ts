/*
 * Puts four ways of changing the working hours through the shared suite for bad connections. Each
 * builder starts an app of its own, walks it to the press that saves and returns a `Scene` whose
 * functions all work on that app. The suite calls `prepare` anew in each test, so nothing is
 * carried over from one to the next.
 */
import { expect } from 'vitest';
import { firstHours, weekday } from '../../../src/app/definition/controlNames/hours';
import { processes } from '../../../src/app/definition/processes';
import { startApp, startWork, type TestApp } from '../../driver';
import { type Scene, underBadConnections } from './conditions';

const hours = { Inicio: '10:00', Fin: '14:30' };

async function chooseHours(app: TestApp, { opening, closing }: typeof firstHours) {
  await app.choose(opening, hours.Inicio, hours.Inicio);
  await app.choose(closing, hours.Fin, hours.Fin);
}

async function tapNotice(app: TestApp) {
  await app.tapMessage(processes.adminNotice);
  await app.until(() => expect(app.openPages()).toEqual(['notifications']));
  await app.settled();
}

async function firstWeek(): Promise<Scene> {
  const app = await startApp({ signedInAs: 'sinhorario@example.com' });
  await app.until(() => expect(app.openPages()).toEqual(['firstHours']));
  await app.settled();
  await chooseHours(app, firstHours);
  await app.press('Siguiente');
  return {
    app,
    // The first press only led on to the working days. This second one, under the same label, is
    // the one that stores the week.
    act: () => app.press('Siguiente'),
    // The expected value spreads an array of five, which gives an object with the keys 0 to 4,
    // each with the same hours.
    read: () => app.database.read('Horarios/demo-sinhorario/Horarios'),
    stored: { ...Array(5).fill(hours) },
    pushes: [],
    failure: 'No se pudo guardar tu horario',
    toasts: ['Horario guardado'],
    expectDone: () => expect(app.openPages()).toEqual(['firstHours', 'workingDays', 'sessionLength']),
    openAnother: () => tapNotice(app),
  };
}

/** Friday's page. The other record is Thursday. */
async function friday(button: string, day: unknown, toast: string): Promise<Scene> {
  const app = await startWork();
  // The label pressed is capitalised, so only the name in lower case tells that the page of the
  // day is open.
  const openDay = async (name: string) => {
    await app.until(() => expect(app.texts()).toContain(name));
    await app.press(name);
    await app.until(() => expect(app.texts()).toContain(name.toLowerCase()));
    await app.loaded();
  };
  // The spread turns an empty answer into `{}` and gives a copy, which `stored` below can extend.
  // Friday has key 4. For closing the day its value is `undefined`, which `toEqual` treats like a
  // missing key.
  const read = async () => ({ ...(await app.database.read('Horarios/demo-activo/Horarios')) });
  await app.press('Horarios');
  await app.press('Disponibilidad');
  await openDay('Viernes');
  await chooseHours(app, weekday);
  return {
    app,
    act: () => app.press(button),
    read,
    stored: { ...(await read()), 4: day },
    pushes: [],
    failure: 'No se pudo guardar',
    toasts: [toast],
    expectDone: () => expect(app.openPages()).toEqual(['weekOverview']),
    // Going back first means that Thursday replaces Friday instead of lying on top of it.
    openAnother: () => {
      app.processor.root.routing.goBack();
      return openDay('Jueves');
    },
  };
}

async function sessionLength(): Promise<Scene> {
  const app = await startWork();
  await app.press('Horarios');
  await app.press('Duración de sesiones');
  await app.press('30');
  return {
    app,
    act: () => app.press('Siguiente'),
    // The length is held in two places, yet the action counts as one write, so a restart may never
    // find only one of them changed.
    read: async () => [
      await app.database.read('Horarios/demo-activo/duracion'),
      (await app.member('demo-activo')).customData.duracion,
    ],
    stored: ['30', '30'],
    pushes: [],
    failure: 'No se pudo guardar la duración',
    toasts: ['Duración guardada'],
    expectDone: () => expect(app.openPages()).toEqual(['hours']),
    openAnother: () => tapNotice(app),
  };
}

underBadConnections([
  { name: 'the first week', writes: 1, prepare: firstWeek },
  {
    name: "a day's hours",
    writes: 1,
    prepare: () => friday('Guardar', hours, 'Horario del viernes guardado'),
  },
  {
    name: 'closing a day',
    writes: 1,
    prepare: () => friday('No atender este día', undefined, 'Ya no se puede reservar el viernes'),
  },
  { name: 'the session length', writes: 1, prepare: sessionLength },
]);
