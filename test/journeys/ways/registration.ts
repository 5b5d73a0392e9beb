/*
 * Opens the registration form for a new user at a known position and fills it in. `entries` pairs
 * each step with the message for its absence, so a test can stop before any step and expect that
 * message, while `fillIn` runs them all. The coordinates and addresses are shared with the ways
 * through the profile.
 */
import { expect } from 'vitest';
import { registrationFields as fields } from '../../../src/app/definition/controlNames/registration';
import { picture, startApp, type TestApp } from '../../driver';

/** The way through the registration form. */

export const orizaba = { latitude: 19.4189, longitude: -99.1607 };
export const addressOfOrizaba = 'Calle Orizaba 9101, Roma Norte, 06700 Ciudad de México, CDMX, México';
export const havre = { latitude: 19.4276, longitude: -99.1632 };
export const addressOfHavre = 'Calle Havre 9103, Juárez, 06600 Ciudad de México, CDMX, México';

/**
 * The caller's options are spread last and replace a default as a whole: `pictures: []` leaves no
 * picture to pick.
 */
export async function openForm(options: Parameters<typeof startApp>[0] = {}) {
  const app = await startApp({
    signedInAs: 'nuevo@example.com',
    position: orizaba,
    pictures: [picture],
    ...options,
  });
  await app.until(() => expect(app.openPages()).toEqual(['registration']));
  await app.until(() => expect(app.property(fields.region, 'items')).toBeTruthy());
  return app;
}

export async function chooseSpeciality(app: TestApp) {
  await app.choose(fields.category, 'categoria-2', 'Nutrición');
  // The specialities get their items after the category is chosen, so the second choice has to
  // wait for them.
  await app.until(() => expect(app.property(fields.speciality, 'items')).toBeTruthy());
  await app.choose(fields.speciality, 'Nutrición clínica', 'Nutrición clínica');
}

async function addPhoto(app: TestApp) {
  await app.press('Subir foto de perfil');
  await app.press('Adjuntar imagen');
  await app.until(() => expect(app.property(fields.photo, 'src')).toMatch(/^http/));
  await app.loaded();
  // Checked once, without waiting: by now the menu must have closed.
  expect(app.texts()).not.toContain('Adjuntar imagen');
}

/** In the order of the checks, with the message that is shown while the entry is missing. */
export const entries: { message: string; enter: (app: TestApp) => Promise<unknown> }[] = [
  { message: 'Debes aceptar los términos', enter: (app) => app.choose(fields.terms, true, '') },
  { message: 'Debes agregar un nombre', enter: (app) => app.type(fields.firstName, 'Nadia') },
  { message: 'Indique numero de teléfono.', enter: (app) => app.type(fields.phone, '5512345678') },
  { message: 'Debes seleccionar una especialidad', enter: chooseSpeciality },
  { message: 'Indique  región.', enter: (app) => app.choose(fields.region, 'Puebla', 'Puebla') },
  { message: 'Debe cargar una foto de perfil', enter: addPhoto },
];

export const fillIn = async (app: TestApp) => {
  // No entry types the address. It has to appear by itself, and must be exactly that of the
  // default position.
  await app.until(() => expect(app.property(fields.address, 'text')).toBe(addressOfOrizaba));
  // One at a time, since each step works on the page that the previous one left.
  for (const { enter } of entries) await enter(app);
};
