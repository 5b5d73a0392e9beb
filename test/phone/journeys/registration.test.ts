/*
 * Fills in the request of a new professional: photo, phone number, address and map, and the
 * country that the position suggests. Modules and network answers are replaced per test to refuse
 * the location, blur it or break the address search. Such changes have to be in place before the
 * app asks, which is why one test signs in only after altering the network.
 */
import { expect, test } from 'vitest';
import type { App } from '../device/app';
import { pictureBytes } from '../modules/media';
import { idle, type Play } from '../modules/play';
import { projectBuild } from '../projectBuild';
import { os, signIn, startPhone } from '../start';

test('a request is sent with a photo from the camera and a place from the map', async () => {
  // Android draws a map only with a key for it.
  const { phone, read } = await startPhone({ ...projectBuild, signedInAs: 'nuevo@example.com' });
  await phone.tap('Subir foto de perfil');
  await phone.tap('Abrir cámara');
  await phone.tap('Tomar foto');
  await phone.type('Nombre', 'Nadia');
  // Pasted from a contact.
  await phone.type(/^Tel[eé]fono/, '+52 55 1234 5678');
  for (const [field, entry] of [
    [/tipo de profesionista/, 'Nutrición'],
    ['Especialidad', 'Nutrición clínica'],
    ['Región', 'Puebla'],
  ]) {
    await phone.tap(field);
    await phone.tap(entry);
  }

  await phone.tap(/^Calle \w+ 91/);
  await phone.type('Dirección de oficina', 'Orizaba');
  phone.keyboard.pressReturn();
  await phone.settle();
  await phone.tap(/Orizaba 91/);
  await phone.see('Guardar ubicación');
  const havre = { latitude: 19.4276, longitude: -99.1632 };
  const region = { ...havre, latitudeDelta: 0.01, longitudeDelta: 0.01 };
  // The map is moved by sending its event with a region whose centre is the new place. The same
  // coordinates are expected in the stored request.
  await phone.send(({ name }) => name.endsWith('MapView'), 'regionChangeComplete', {
    region,
    isGesture: true,
  });
  await phone.tap('Guardar ubicación');
  // The address must follow the map, away from the one found by the search.
  await phone.see(/^Calle Havre/);

  await phone.tap('Acepto los términos');
  await phone.tap('Enviar solicitud');
  // The request is written some time after the tap, so the read is repeated until there is one.
  const request = await phone.until(() => read('Solicitudes/demo-nuevo'));
  expect(request).toMatchObject({
    Status: 'pendiente',
    Nombre: 'Nadia',
    Telefono: '+525512345678',
    Especialidad: 'Nutrición clínica',
    ...havre,
  });
  // Fetched back from its stored address and compared byte for byte, so a damaged upload can't
  // pass.
  const photo = await phone.app.network.request(request.Fotografia, {});
  expect(pictureBytes.equals(photo.bytes)).toBe(true);
});

test('the photo can be one that lies on the phone', async () => {
  const { phone } = await startPhone({ signedInAs: 'nuevo@example.com' });
  await phone.tap('Subir foto de perfil');
  await phone.tap('Adjuntar imagen');
  // An http address means that the picture shown comes from the backend and not from a file on the
  // phone.
  await phone.see(({ name, props }) => name.includes('ExpoImage') && /^http/.test(props.source?.[0]?.uri));
});

test.each([
  { mode: 'refuse', says: /no podemos buscar direcciones.* busca en el mapa/ },
  { mode: 'drop', says: /Revisa tu conexión/ },
])('an address search that meets $mode says why and can be tried again', async ({ mode, says }) => {
  const { phone, backendUrl } = await startPhone({ signedInAs: 'nuevo@example.com' });
  const setFault = (match: string) =>
    fetch(`${backendUrl}/faults`, { method: 'POST', body: JSON.stringify({ kind: 'http', match, mode }) });
  await phone.tap(/^Calle \w+ 91/);
  // The fault is set after the page has opened and hits the suggestions, so the page itself loads
  // normally.
  await setFault('v1/places:autocomplete');
  await phone.type('Dirección de oficina', 'Orizaba');
  await phone.see(says);
  // The words that were typed have to survive the failed search.
  expect((await phone.see('Orizaba')).text).toBe('Orizaba');

  await fetch(`${backendUrl}/faults`, { method: 'DELETE' });
  await phone.type('Dirección de oficina', 'Havre');
  await phone.see(/Havre 91/);
  expect(phone.shows(says)).toBe(false);
});

/** A phone on which the location was refused once. Its question stays unanswered. */
const refused =
  (onLook = (_app: App) => {}): Play =>
  (app) => ({
    native: { DialogManagerAndroid: idle('showAlert') },
    expo: {
      ExpoLocation: {
        getForegroundPermissionsAsync: async () => {
          onLook(app);
          return { status: 'denied', canAskAgain: true };
        },
      },
    },
  });

test.runIf(os === 'android')('after a refusal, the position is asked for in Spanish', async () => {
  const { phone } = await startPhone({ signedInAs: 'nuevo@example.com', modules: refused() });
  // The first argument of the first call holds the dialog's words.
  const [words] = await phone.until(() => phone.calls('DialogManagerAndroid.showAlert')[0]);
  expect(words).toMatchObject({ title: 'Tu ubicación', message: expect.stringContaining('tu oficina') });
});

test.runIf(os === 'android')(
  'behind another app, nothing waits for a question that nobody sees',
  async () => {
    // The app goes to the background at the moment it looks up the permission, before any question
    // could be answered.
    const modules = refused((app) => app.setState('background'));
    const { phone } = await startPhone({ signedInAs: 'nuevo@example.com', modules });
    await phone.open();
    await phone.see('🇲🇽 +52');
  },
);

test('an approximate position gives the country, but no address', async () => {
  // An accuracy of 3000 metres is too coarse for an address but enough for a country.
  const coords = { latitude: 4.65, longitude: -74.05, accuracy: 3000 };
  const { phone } = await startPhone({
    modules: () => ({ expo: { ExpoLocation: { getCurrentPositionAsync: async () => ({ coords }) } } }),
  });
  const { network } = phone.app;
  // The original is bound and kept first, as the replacement calls it and would otherwise call
  // itself.
  const request = network.request.bind(network);
  network.request = async (url, init) => {
    const answer = await request(url, init);
    if (!url.includes('/geocode/')) return answer;
    // The geocoder's answer keeps its form. Just the country code is swapped, so the prefix must
    // become +57 instead of +52.
    return { ...answer, bytes: Buffer.from(String(answer.bytes).replaceAll('"MX"', '"CO"')) };
  };
  await signIn(phone, 'nuevo@example.com');
  await phone.see('🇨🇴+57');
  expect(phone.shows('Ubicación')).toBe(true);
});
