import { expect, test } from 'vitest';
import { counters, profileFields as fields } from '../../src/app/definition/controlNames/profile';
import { placeSearch } from '../../src/app/definition/controlNames/registration';
import { pages } from '../../src/app/definition/names';
import { settings } from '../../src/settings';
import { picture, startWork, type TestApp } from '../driver';

const uid = 'demo-activo';
const records = [`Solicitudes/${uid}`, `Solicitudes aprobadas/${uid}`];

// Statistics

const count = (app: TestApp, name: keyof typeof counters) => String(app.property(counters[name], 'text'));

test.each([
  { when: 'on a day with clicks', now: '2024-03-13T18:00', week: '1124', today: '4', thisWeek: '19' },
  {
    when: 'half an hour into the next day',
    now: '2024-03-14T00:30',
    week: '1124',
    today: '0',
    thisWeek: '19',
  },
  { when: 'on the next Monday', now: '2024-03-18T08:00', week: '1124', today: '0', thisWeek: '0' },
  // The week that began in December has a new key, as in the clients' app.
  { when: 'on New Year’s Day', now: '2021-01-01T09:00', week: '5321', today: '0', thisWeek: '19' },
])('$when the clicks are those of that day and week', async ({ now, week, today, thisWeek }) => {
  const app = await startWork({ now: new Date(now) });
  await app.database.write(`${records[1]}/Dia actual`, '13032024');
  await app.database.write(`${records[1]}/Semana actual`, week);
  await app.press('Estadísticas');
  await app.until(() => expect(count(app, 'clicksInAll')).toBe('128'));
  expect([count(app, 'clicksToday'), count(app, 'clicksThisWeek')]).toEqual([today, thisWeek]);
});

test('requests and conversations are counted anew at each visit; a refused read keeps the numbers', async () => {
  const app = await startWork();
  const asked = Object.keys(await app.database.read('Citas')).length;
  const numbers = () => [count(app, 'clicksInAll'), count(app, 'requests'), count(app, 'conversations')];
  await app.press('Estadísticas');
  await app.until(() => expect(numbers()).toEqual(['128', String(asked), '3']));

  const home = { id: `${pages.statistics}:5.2.0` };
  await app.press(home);
  await app.fault({ kind: 'read', match: '' });
  await app.press('Estadísticas');
  const message = 'No pudimos actualizar tus estadísticas. Revisa tu conexión.';
  await app.until(() => expect(app.notes.toasts.filter((toast) => toast === message)).toHaveLength(3));
  expect(numbers()).toEqual(['128', String(asked), '3']);

  await app.noFaults();
  await app.press(home);
  await app.database.write('Citas', null);
  await app.database.write(`Lista de chats/${uid}`, null);
  await app.database.write(records[1], null);
  await app.press('Estadísticas');
  await app.until(() => expect(numbers()).toEqual(['0', '0', '0']));
});

// Profile

async function openProfile() {
  const app = await startWork({ pictures: [picture] });
  await app.press({ id: `${pages.dashboard}:0.0.0` });
  await app.press('Mi perfil');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'profile']));
  await app.until(() => expect(app.texts()).toContain('Terapia individual'));
  await app.until(() => expect(app.property(fields.region, 'items')).toBeTruthy());
  return app;
}

test('the profile shows who the professional is, and its arrow leads back', async () => {
  const app = await openProfile();
  const { Direccion, Fotografia, Telefono } = await app.database.read(records[0]);
  await app.until(() =>
    expect(app.texts()).toEqual(
      expect.arrayContaining(['Alma Muestra', 'activo@example.com', Telefono, 'Psicología', Direccion]),
    ),
  );
  expect(app.property(fields.photo, 'src')).toBe(Fotografia);
  expect(app.property(fields.region)).toBe('Ciudad de México');

  const arrow = { id: `${pages.profile}:0.0.0` };
  await app.press(arrow);
  expect(app.openPages()).toEqual(['dashboard']);
  // From an appointment's tab bar it opens in place of all pages.
  await app.press('Ana Ejemplo');
  await app.until(() => expect(app.openPages()).toContain('appointment'));
  await app.press('Perfil');
  await app.until(() => expect(app.openPages()).toEqual(['profile']));
  await app.press(arrow);
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
});

const collections = ['Solicitudes', 'Solicitudes aprobadas'];
const member = `projects/${settings.projectId}/apps`;

test.each([
  {
    what: 'region',
    choose: async (app: TestApp) => {
      await app.choose(fields.region, 'Puebla', 'Puebla');
      await app.press('Actualizar');
      await app.answer('Si');
    },
    chosen: (app: TestApp) => app.property(fields.region),
    refusals: [...collections, member, 'executeAppProcess'],
    failure: 'No se pudo actualizar la región. Inténtalo de nuevo.',
    success: 'Región actualizada',
    stored: (Region: unknown) => ({ record: { Region }, member: { customData: { region: Region } } }),
  },
  {
    what: 'photo',
    choose: async (app: TestApp) => {
      await app.press('Cambiar foto');
      await app.answer('Si, Cambiar');
      await app.until(() => expect(app.texts()).toContain('Adjuntar imagen'));
      await app.press('Adjuntar imagen');
    },
    chosen: (app: TestApp) => app.property(fields.photo, 'src'),
    refusals: [...collections, member],
    failure: 'No se pudo guardar la foto. Inténtalo de nuevo.',
    success: 'Foto actualizada',
    stored: (photo: unknown) => ({ record: { Fotografia: photo }, member: { photoURL: photo } }),
  },
])(
  'a new $what stays chosen whatever is refused, and the next try stores it everywhere',
  async ({ choose, chosen, refusals, failure, success, stored }) => {
    const app = await openProfile();
    const before = chosen(app);
    for (const [index, match] of refusals.entries()) {
      await app.fault({ kind: match === 'executeAppProcess' ? 'callable' : 'write', match, times: 1 });
      await choose(app);
      await app.until(() => expect(app.notes.alerts).toHaveLength(index + 1));
      expect(app.notes.alerts[index].message).toBe(failure);
      expect(app.isLoading()).toBe(false);
      expect(chosen(app)).not.toBe(before);
    }
    expect(app.notes.toasts).toEqual([]);

    await choose(app);
    await app.until(() => expect(app.notes.toasts).toEqual([success]));
    expect(app.isLoading()).toBe(false);
    const now = stored(chosen(app));
    for (const path of records) {
      expect(await app.database.read(path)).toMatchObject({ ...now.record, Nombre: 'Alma' });
    }
    expect((await app.searchIndex())[uid]).toMatchObject(now.record);
    expect(await app.member(uid)).toMatchObject(now.member);
  },
);

test('a new address is shown as soon as it is saved', async () => {
  const app = await openProfile();
  const { Direccion } = await app.database.read(records[0]);
  await app.press(Direccion);
  await app.answer('Si');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'profile', 'addressSearch']));
  const formattedAddress = 'Calle Havre 9103, Juárez, 06600 Ciudad de México, CDMX, México';
  const location = { latitude: 19.4276, longitude: -99.1632 };
  await app.fire(placeSearch, 'onChange', { formattedAddress, location });
  await app.until(() => expect(app.openPages()).toContain('addressMap'));
  await app.press('Guardar ubicación');
  await app.until(() => expect(app.openPages()).toEqual(['profile']));
  await app.until(() => expect(app.texts()).toContain(formattedAddress));
  expect((await app.searchIndex())[uid]).toMatchObject({ Direccion: formattedAddress, ...location });
});
