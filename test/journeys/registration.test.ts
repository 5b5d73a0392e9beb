/*
 * Plays the registration of a new professional from the form to the approval. Sending writes the
 * request under Solicitudes and the member's record, after which the administrators get a message
 * and the page for the review opens. The address comes from the position or from the search and
 * map pages, which lie above the form while its entries are kept. Other tests hold, delay or
 * refuse reads and writes, to see that a late answer finds the right page and a failure leaves
 * nothing half stored. The last one follows an approved professional who moves.
 */
import { expect, test } from 'vitest';
import {
  registrationFields as fields,
  officeMap,
  placeSearch,
} from '../../src/app/definition/controlNames/registration';
import { pages } from '../../src/app/definition/names';
import { settings } from '../../src/settings';
import { startApp, startWork, type TestApp } from '../driver';
import {
  addressOfHavre,
  addressOfOrizaba,
  chooseSpeciality,
  entries,
  fillIn,
  havre,
  openForm,
  orizaba,
} from './ways/registration';

const uid = 'demo-nuevo';

/**
 * Alerts come first and toasts after them, whatever the order in which they appeared. Callers that
 * expect both kinds have to sort, or to list the alerts first.
 */
const said = ({ notes }: TestApp) => [...notes.alerts.map(({ message }) => message), ...notes.toasts];

test('each missing entry gets its own message, the first one only, and nothing is sent', async () => {
  const app = await openForm();
  // The address found from the position is awaited, so that it is not among the missing entries.
  await app.until(() => expect(app.property(fields.address, 'text')).toBe(addressOfOrizaba));
  // A blank first name has to be treated like an empty one.
  await app.type(fields.firstName, ' ');
  const messages: string[] = [];
  // The entries follow the order of the form's own checks. Each message is awaited before its
  // field is filled, so one press adds exactly one message.
  for (const { message, enter } of entries) {
    await app.press('Enviar solicitud');
    messages.push(message);
    await app.until(() => expect(said(app).sort()).toEqual([...messages].sort()));
    await enter(app);
  }
  expect(new Set(app.notes.toastPlaces)).toEqual(new Set(['center']));
  expect(await app.database.read(`Solicitudes/${uid}`)).toBeNull();
});

test('without a position the address is asked for, and the phone is taken for a Mexican one', async () => {
  const app = await openForm({ position: undefined });
  await app.until(() => expect(app.property(fields.countryCode)).toBe('+52'));
  // Everything but the address is entered, which leaves that as the only possible complaint.
  for (const { enter } of entries) await enter(app);
  await app.press('Enviar solicitud');
  await app.until(() => expect(said(app)).toEqual(['Debes agregar una dirección']));
});

test('a request is sent whole, the administrators hear of it, and approval lets the professional in', async () => {
  const app = await openForm();
  await fillIn(app);
  // The space at the end has to be gone from the request and from the member's record, where
  // 'Nadia' is expected.
  await app.type(fields.firstName, 'Nadia ');
  // Twice within one frame.
  await Promise.all([app.press('Enviar solicitud'), app.press('Enviar solicitud')]);
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
  expect(app.isLoading()).toBe(false);

  const photo = expect.stringMatching(/^http/);
  // The whole record is compared, so an additional field would fail too. The phone is the country
  // code and the digits in one, and the coordinates stand beside the address instead of in an
  // object of their own.
  expect(await app.database.read(`Solicitudes/${uid}`)).toEqual({
    CategoriaID: 'categoria-2',
    Direccion: addressOfOrizaba,
    Email: 'nuevo@example.com',
    Especialidad: 'Nutrición clínica',
    Fotografia: photo,
    Modalidad: 'Suscripcion',
    Nombre: 'Nadia',
    Profesion: 'Nutrición',
    Region: 'Puebla',
    Status: 'pendiente',
    Telefono: '+525512345678',
    ...orizaba,
  });
  expect(await app.member(uid)).toMatchObject({
    name: 'Nadia',
    phone: '+525512345678',
    photoURL: photo,
    customData: { Modalidad: 'Suscripcion', region: 'Puebla', profesion: 'Nutrición' },
  });
  await app.until(async () =>
    expect(await app.messages()).toMatchObject([{ appId: settings.adminAppId, title: 'Nuevo registro' }]),
  );

  // The device has to be registered before the approval, because the message about it is expected
  // to reach one device.
  await app.until(async () => expect(JSON.stringify(await app.member(uid))).toContain('test-device'));
  await app.peer.approve('nuevo@example.com');
  expect((await app.messages()).at(-1)).toMatchObject({ title: 'Solicitud aprobada', devices: 1 });
  await app.until(() => expect(app.openPages()).toEqual(['firstHours']));
});

/**
 * Serves as the expected message and, in the table below, as the mark of a number that must not be
 * sent.
 */
const incomplete = 'Indique numero de teléfono.';

// The digits are reduced to the national number and put behind the chosen code. With +52, '044 55
// 1234 5678' loses its 044 and becomes +525512345678; with +593, '099 123 4567' loses the zero and
// becomes +593991234567. A number typed with another country's code is refused, not converted.
test.each([
  // As contacts and autofill give them. Those of an iPhone bring invisible marks and hyphens of their own.
  ['+52', '+52 55 1234 5678', '+525512345678'],
  ['+52', '\u202a+52 1 (55) 1234\u20115678\u202c', '+525512345678'],
  ['+52', '0052 55 1234 5678', '+525512345678'],
  ['+52', '044 55 1234 5678', '+525512345678'],
  ['+1', '1 (415) 555-2671', '+14155552671'],
  ['+57', '+57 300 123 4567', '+573001234567'],
  ['+503', '7123 4567', '+50371234567'],
  ['+593', '099 123 4567', '+593991234567'],
  ['+593', '+593 2 234 5678', '+59322345678'],
  // Numbers of other countries, one digit too few, and one too many.
  ['+52', '+47 12 34 56 78', incomplete],
  ['+52', '14155552671', incomplete],
  ['+52', '551234567', incomplete],
  ['+503', '712345678', incomplete],
])('with the code %s, the phone %j gives %s', async (code, typed, result) => {
  const app = await openForm();
  await fillIn(app);
  await app.choose(fields.countryCode, code, code);
  await app.type(fields.phone, typed);
  await app.press('Enviar solicitud');
  // An accepted number is stored without any notice; a refused one stores nothing and gives the
  // one message. Spreading the notices into the list catches unexpected ones.
  await app.until(async () =>
    expect([await app.database.read(`Solicitudes/${uid}/Telefono`), ...said(app)]).toEqual(
      result === incomplete ? [null, incomplete] : [result],
    ),
  );
});

// Sending writes to two places. Refusing them one at a time shows that neither is left changed
// when the other fails, whichever that is.
test.each([
  { what: 'the request', fault: { kind: 'write', match: 'Solicitudes' } as const },
  {
    what: "the member's record",
    fault: { kind: 'write', match: `projects/${settings.projectId}/apps` } as const,
  },
])('when $what is refused, the form stays as it was and the next try works', async ({ fault }) => {
  const app = await openForm();
  await fillIn(app);
  await app.fault({ ...fault, times: 1 });
  await app.press('Enviar solicitud');
  await app.until(() => expect(said(app)).toContain('No se pudo enviar la solicitud. Inténtalo de nuevo.'));
  expect(app.isLoading()).toBe(false);
  expect(app.openPages()).toEqual(['registration']);
  expect(app.property(fields.firstName)).toBe('Nadia');
  expect(await app.database.read(`Solicitudes/${uid}`)).toBeNull();
  expect((await app.member(uid)).name).not.toBe('Nadia');
  // The message to the administrators waits for both writes, so a failed attempt does not announce
  // itself.
  expect(await app.messages()).toEqual([]);

  await app.press('Enviar solicitud');
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
  await app.until(async () => expect(await app.messages()).toHaveLength(1));
});

test('without the profile no request goes out that would lack its e-mail address', async () => {
  // Given without a count, the fault lasts, so the profile is still unread when the form is sent.
  const app = await openForm({ faults: [{ kind: 'read', match: `projects/${settings.projectId}/apps` }] });
  await fillIn(app);
  await app.press('Enviar solicitud');
  await app.until(() => expect(said(app)).toContain('No se pudo enviar la solicitud. Inténtalo de nuevo.'));
  expect(await app.database.read(`Solicitudes/${uid}`)).toBeNull();
});

test('a request that arrives while the address search is open leads on from the form', async () => {
  const app = await openForm();
  await fillIn(app);
  await app.fault({ kind: 'write', match: 'Solicitudes', mode: 'hold' });
  await app.press('Enviar solicitud');
  // Opens the search above the form while the request is on its way.
  await app.press(addressOfOrizaba);
  await app.noFaults();
  // The message shows that the request has arrived. The form is still covered, and moves on to the
  // review only when it is on top again.
  await app.until(async () => expect(await app.messages()).toHaveLength(1));
  app.back();
  await app.until(() => expect(app.openPages()).toEqual(['underReview']));
});

test('nothing is lost on the way to the map and back, where another address is chosen', async () => {
  const app = await openForm();
  // The default code is awaited first, so that it cannot land on top of the choice of +57.
  await app.until(() => expect(app.property(fields.countryCode)).toBe('+52'));
  await app.choose(fields.countryCode, '+57', '🇨🇴+57');
  await app.type(fields.firstName, 'Nadia');
  await chooseSpeciality(app);

  await app.press(addressOfOrizaba);
  await app.fire(placeSearch, 'onChange', { formattedAddress: addressOfOrizaba, location: orizaba });
  await app.until(() => expect(app.openPages()).toEqual(['registration', 'addressSearch', 'addressMap']));
  await app.until(() => expect(app.property(officeMap.map, 'region')).toMatchObject(orizaba));
  // Saved at once: the address of the place under the pin is still to be looked up.
  await app.fire(officeMap.map, 'onRegionChangeComplete', havre);
  await app.press('Guardar ubicación');

  await app.until(() => expect(app.openPages()).toEqual(['registration']));
  // The old address must not be saved with the new coordinates, so saving has to wait for the
  // lookup of Havre.
  await app.until(() => expect(app.property(fields.address, 'text')).toBe(addressOfHavre));
  const kept = [fields.countryCode, fields.firstName, fields.category, fields.speciality];
  expect(kept.map((field) => app.property(field))).toEqual([
    '+57',
    'Nadia',
    'categoria-2',
    'Nutrición clínica',
  ]);
  expect(app.processor.root.routing.getCurrentParams()).toMatchObject({
    direccion: addressOfHavre,
    ...havre,
  });
});

test('the specialities are those of the category chosen last, even if the first answer is late', async () => {
  const app = await openForm();
  // The answer for the first category comes about 400 ms late, after that of the second. The 800
  // ms below leave time for it to overwrite the list, which it must not do.
  await app.fault({ kind: 'read', match: 'Categorias/categoria-1', mode: 'delay', ms: 400 });
  await app.choose(fields.category, 'categoria-1', 'Psicología');
  await app.choose(fields.category, 'categoria-2', 'Nutrición');
  await new Promise((resolve) => setTimeout(resolve, 800));
  expect(JSON.stringify(app.property(fields.speciality, 'items'))).toContain('Nutrición clínica');
});

test('specialities that had not come when the address was opened are there on the way back', async () => {
  const app = await openForm();
  await app.fault({ kind: 'read', match: 'Categorias/categoria-2', mode: 'hold' });
  await app.choose(fields.category, 'categoria-2', 'Nutrición');
  // Makes sure that the specialities are still outstanding when the form is covered; they then
  // arrive while another page is on top.
  await app.until(async () => expect(await app.heldRequests()).toBe(1));
  await app.press(addressOfOrizaba);
  await app.noFaults();
  await app.settled();
  app.back();
  await app.until(() =>
    expect(JSON.stringify(app.property(fields.speciality, 'items'))).toContain('Nutrición clínica'),
  );
});

test('a category that is deleted counts as missing, and one without specialities says so', async () => {
  const app = await openForm();
  await fillIn(app);
  const notAvailable = expect.stringContaining('no está disponible');
  await app.database.write('Categorias/categoria-2', null);
  await app.until(() => expect(said(app)).toEqual([notAvailable]));
  await app.press('Enviar solicitud');
  const missing = 'Elige de nuevo qué tipo de profesionista eres.';
  await app.until(() => expect(said(app)).toEqual([notAvailable, missing]));

  await app.database.write('Categorias/categoria-1/Especialidades', null);
  await app.choose(fields.category, 'categoria-1', 'Psicología');
  // The new notice stands before the older complaint because said lists alerts ahead of toasts.
  await app.until(() => expect(said(app)).toEqual([notAvailable, notAvailable, missing]));
  // Only the category is emptied; the rest of the form is kept.
  expect([app.property(fields.category), app.property(fields.firstName)]).toEqual([undefined, 'Nadia']);
  expect(await app.database.read(`Solicitudes/${uid}`)).toBeNull();
});

test('taking the category back empties the specialities without a word', async () => {
  const app = await openForm();
  await chooseSpeciality(app);
  // Choosing nothing is not the same as choosing a category without specialities, so no notice is
  // due here.
  await app.choose(fields.category, null, '');
  expect(app.property(fields.speciality, 'items')).toBeFalsy();
  expect(said(app)).toEqual([]);
});

test.each([
  { collection: 'Categorias', field: fields.category },
  { collection: 'Regiones', field: fields.region },
])('$collection that could not be read can be asked for again', async ({ collection, field }) => {
  // The failing read is set up before the start, because the form loads these lists as it opens.
  const app = await startApp({
    signedInAs: 'nuevo@example.com',
    faults: [{ kind: 'read', match: collection }],
  });
  await app.until(() => expect(app.question()?.title).toBe('Sin conexión'));
  await app.noFaults();
  app.answer('Reintentar');
  await app.until(() => expect(app.property(field, 'items')).toBeTruthy());
});

test('a form that is opened afresh shows no address that it would not send', async () => {
  const app = await startApp({
    signedInAs: 'nuevo@example.com',
    position: orizaba,
    faults: [{ kind: 'read', match: 'Regiones' }],
  });
  await app.until(() => expect(app.question()?.title).toBe('Sin conexión'));
  await app.until(() => expect(app.property(fields.address, 'text')).toBe(addressOfOrizaba));
  await app.noFaults();
  // The second opening cannot look up the address. The one found before would still be on show
  // without belonging to the new form, so the placeholder has to replace it.
  await app.fault({ kind: 'http', match: 'maps' });
  app.answer('Reintentar');
  await app.until(() => expect(app.property(fields.region, 'items')).toBeTruthy());
  expect(app.property(fields.address, 'text')).toBe('Ubicación');
});

test('an approved professional stores the new address in the request and in the approved record', async () => {
  const app = await startWork();
  // The parameter perfil sends the same two address pages down another path: saving stores the
  // address directly and ends on the profile, not on the registration form.
  app.processor.root.routing.push({ pageId: pages.addressSearch, params: { perfil: true } });
  await app.until(() => expect(app.openPages()).toContain('addressSearch'));
  await app.fire(placeSearch, 'onChange', { formattedAddress: addressOfHavre, location: havre });
  await app.until(() => expect(app.openPages()).toContain('addressMap'));
  await app.press('Guardar ubicación');
  await app.until(() => expect(app.openPages()).toEqual(['profile']));

  // The name is part of the comparison to show that only the address is updated and the rest of
  // both records stays.
  const office = { Direccion: addressOfHavre, ...havre, Nombre: 'Alma' };
  for (const collection of ['Solicitudes', 'Solicitudes aprobadas']) {
    expect(await app.database.read(`${collection}/demo-activo`)).toMatchObject(office);
  }
});
