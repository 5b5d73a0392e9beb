/*
 * These journeys cover the statistics page and the profile page of a working member. The
 * statistics tests set the stored clicks, requests and conversations and compare the numbers
 * shown, also when reads are refused or late. The profile tests change the region, photo or
 * address and check that the two request records and the member record agree, and that the search
 * index follows. Faults on single writes show whether a change is kept whole or undone.
 */
import { expect, test } from 'vitest';
import { counters, profileFields as fields } from '../../src/app/definition/controlNames/profile';
import { pages } from '../../src/app/definition/names';
import { settings } from '../../src/settings';
import { picture, startWork, type TestApp } from '../driver';
import { setTimeLimits } from '../timeLimits';
import { changePhoto, changeRegion, openProfile, pickAddress } from './ways/profile';
import { addressOfHavre, havre } from './ways/registration';
import { letUploadWait } from './ways/waitingUpload';

const uid = 'demo-activo';
/**
 * The order matters: the click counts are read from the second record, while the profile falls
 * back on the first for what the member lacks.
 */
const records = [`Solicitudes/${uid}`, `Solicitudes aprobadas/${uid}`];

// Statistics

const count = (app: TestApp, name: keyof typeof counters) => String(app.property(counters[name], 'text'));

// A count is valid only while its stored key matches the present day or week. The day key 13032024
// is 13 March 2024, so half an hour into the 14th the day reads 0 while the week keeps its 19. The
// week key joins week number and year: 18 March falls in week 12, which no longer matches 1124. 1
// January 2021 still belongs to week 53 but takes the new year, which gives 5321.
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

test('a current day or week without a count reads 0', async () => {
  // Removes the counts but leaves the day and week keys alone, so the zeros come from missing
  // values and not from an outdated key.
  const app = await startWork();
  for (const clicks of ['Clics dia', 'Clics semana'])
    await app.database.write(`${records[1]}/${clicks}`, null);
  await app.press('Estadísticas');
  await app.until(() => expect(count(app, 'clicksInAll')).toBe('128'));
  expect([count(app, 'clicksToday'), count(app, 'clicksThisWeek')]).toEqual(['0', '0']);
});

test('requests and conversations are counted anew at each visit; a refused read keeps the numbers', async () => {
  const app = await startWork();
  // Taken from the data, so the expected number follows the sample appointments.
  const asked = Object.keys(await app.database.read('Citas')).length;
  const numbers = () => [count(app, 'clicksInAll'), count(app, 'requests'), count(app, 'conversations')];
  await app.press('Estadísticas');
  await app.until(() => expect(numbers()).toEqual(['128', String(asked), '3']));

  const home = { id: `${pages.statistics}:5.2.0` };
  // Leaving the page first makes the next press of "Estadísticas" a new visit, which is what
  // starts a new count.
  await app.press(home);
  await app.fault({ kind: 'read', match: '' });
  await app.press('Estadísticas');
  const message = 'No pudimos actualizar tus estadísticas. Revisa tu conexión.';
  // The message comes three times, in line with the three numbers compared here, and none of them
  // falls to 0.
  await app.until(() => expect(app.notes.toasts.filter((toast) => toast === message)).toHaveLength(3));
  expect(numbers()).toEqual(['128', String(asked), '3']);

  await app.noFaults();
  await app.press(home);
  // An answer without data is not a failed read: once the records are gone, the numbers do become
  // 0.
  await app.database.write('Citas', null);
  await app.database.write(`Lista de chats/${uid}`, null);
  await app.database.write(records[1], null);
  await app.press('Estadísticas');
  await app.until(() => expect(numbers()).toEqual(['0', '0', '0']));
});

test('numbers that come late are shown all the same', async () => {
  const app = await startWork();
  const asked = Object.keys(await app.database.read('Citas')).length;
  const numbers = () => [count(app, 'requests'), count(app, 'conversations')];
  // The shorter limit lets the held read run out soon. The page then tells of the failure and
  // shows 0 requests, while the conversations, whose read was not held, are already there.
  setTimeLimits({ answer: 500 });
  await app.fault({ kind: 'read', match: 'Citas', mode: 'hold' });
  await app.press('Estadísticas');
  await app.until(() => expect([app.notes.toasts.length > 0, ...numbers()]).toEqual([true, '0', '3']));
  await app.noFaults();
  // The answer that arrives after the limit must still replace the 0.
  await app.until(() => expect(numbers()).toEqual([String(asked), '3']));
});

// Profile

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
  // The profile is the only open page here, so the arrow cannot rely on a page beneath it and must
  // open the dashboard itself.
  await app.until(() => expect(app.openPages()).toEqual(['dashboard']));
});

test('the request fills what the member lacks, and a row without a value stays empty', async () => {
  const app = await openProfile();
  // Running the page's load step again fills the rows anew without leaving the page.
  const load = () => app.fire({ id: pages.profile }, 'onLoad');
  for (const path of ['phone', 'customData/region']) {
    await app.database.write(`../apps/${settings.appId}/members/${uid}/${path}`, null);
  }
  // The app holds its own copy of the member. Without this reload it would still have the phone
  // and region just removed, and the request would not be needed.
  await app.processor.root.loadFirebaseUserInfo();
  await app.database.write(`${records[0]}/Direccion`, null);
  await load();
  const { Telefono, Region } = await app.database.read(records[0]);
  await app.until(() =>
    expect([app.property(fields.phone, 'text'), app.property(fields.region)]).toEqual([Telefono, Region]),
  );
  expect(app.property(fields.address, 'text')).toBe('');

  await app.fault({ kind: 'read', match: records[0] });
  await load();
  // When the request cannot be read, the row is emptied and does not keep the value of the earlier
  // load.
  expect(app.property(fields.speciality, 'text')).toBe('');
});

/**
 * Each row tells how to make a change, how to read it from the page and which messages belong to
 * each outcome. After a failure the photo goes back to the one before, while the region keeps the
 * new choice.
 */
const changes = [
  {
    what: 'region',
    change: changeRegion,
    shown: (app: TestApp) => app.property(fields.region),
    // What was chosen stays for the next try.
    shownAfterFailure: 'Puebla',
    failure: 'No se pudo actualizar la región. Inténtalo de nuevo.',
    notIndexed: 'Guardamos tu región, pero tus clientes tardarán un poco en verla.',
    success: 'Región actualizada',
    // The same value has a different place in each store: `Region` in the records,
    // `customData.region` in the member.
    stored: (Region: unknown) => ({ record: { Region }, member: { customData: { region: Region } } }),
  },
  {
    what: 'photo',
    change: changePhoto,
    shown: (app: TestApp) => app.property(fields.photo, 'src'),
    failure: 'No se pudo guardar la foto. Inténtalo de nuevo.',
    notIndexed: 'Error al actualizar algolia',
    success: 'Foto actualizada',
    stored: (photo: unknown) => ({ record: { Fotografia: photo }, member: { photoURL: photo } }),
  },
];

test.each(changes)('a new $what is stored everywhere or nowhere, and the page says which', async (row) => {
  const app = await openProfile();
  const copies = () => Promise.all([...records.map(app.database.read), app.member(uid)]);
  // Reading the messages also empties both lists, so each round hears only its own, and exactly
  // one is expected.
  const told = () => [
    ...app.notes.alerts.splice(0).map(({ message }) => message),
    ...app.notes.toasts.splice(0),
  ];
  const changeAndHear = async (message: string) => {
    await row.change(app);
    await app.until(() => expect(told()).toEqual([message]));
    expect(app.isLoading()).toBe(false);
  };
  const before = { copies: await copies(), shown: row.shown(app) };

  // Refuses each of the three writes in turn. All copies must equal those from before, so a write
  // that went through has to be undone or must never take effect alone.
  for (const match of [...records, `projects/${settings.projectId}/apps`]) {
    await app.fault({ kind: 'write', match, times: 1 });
    await changeAndHear(row.failure);
    expect(await copies()).toEqual(before.copies);
    expect(row.shown(app)).toBe(row.shownAfterFailure ?? before.shown);
  }

  // The search index is updated by a callable after the data is stored. If only that fails, the
  // change stays and the message says that clients will see it later.
  await app.fault({ kind: 'callable', match: 'executeAppProcess', times: 1 });
  await changeAndHear(row.notIndexed);
  expect(row.shown(app)).not.toBe(before.shown);
  const { record, member } = row.stored(row.shown(app));
  // The unchanged first name shows that the save touches its own field and does not replace the
  // whole record.
  expect(await copies()).toMatchObject([
    { ...record, Nombre: 'Alma' },
    { ...record, Nombre: 'Alma' },
    member,
  ]);

  // Making the change again without a fault also brings the index up to date.
  await changeAndHear(row.success);
  expect((await app.searchIndex())[uid]).toMatchObject(row.stored(row.shown(app)).record);
});

test('a region that may still be refused does not count yet', async () => {
  const app = await openProfile();
  const region = () => app.processor.root.userInfo?.customData?.region;
  await app.fault({ kind: 'write', match: records[0], mode: 'hold' });
  await changeRegion(app);
  // The write has been sent but not answered. Until the answer comes, the app's own copy of the
  // member must keep the old region, since a refusal is still possible.
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.settled();
  expect(region()).toBe('Ciudad de México');
  await app.noFaults();
  await app.until(() => expect(region()).toBe('Puebla'));
});

test('a new address is shown as soon as it is saved', async () => {
  const app = await openProfile();
  await pickAddress(app);
  await app.press('Guardar ubicación');
  await app.until(() => expect(app.openPages()).toEqual(['profile']));
  await app.until(() => expect(app.texts()).toContain(addressOfHavre));
  // The index must hold the new address together with the fields of `havre`, or a search would
  // still use the old place.
  expect((await app.searchIndex())[uid]).toMatchObject({ Direccion: addressOfHavre, ...havre });
});

test('a photo that was given up does not take the place of a later one', async () => {
  // The app gets this very array, so exchanging its first element later changes which picture the
  // next choice yields.
  const pictures = [picture];
  const app = await openProfile({ pictures });
  await letUploadWait(app, changePhoto);
  await app.press('Volver');
  await app.press('Abrir el menú');
  await app.press('Mi perfil');

  // The added name makes the second picture's text differ from the first, although the image data
  // is the same.
  pictures[0] = picture.replace('image/png', 'image/png;name=second');
  await changePhoto(app);
  await app.until(() => expect(app.notes.toasts).toEqual(['Foto actualizada']));
  const photo = async () => (await app.database.read(records[0])).Fotografia;
  const later = await photo();
  // Releases the upload that was given up. Its late answer must not overwrite the photo stored
  // since then.
  await app.noFaults();
  // The notice that it waits goes with the answer.
  await app.until(() => expect(app.notes.alerts).toEqual([]));
  await app.settled();
  expect(await photo()).toBe(later);
});
