/*
 * Starts the app for a professional at work, leads it to the profile page and makes single changes
 * there. `openProfile` comes first and hands over the app; the other functions press on from that
 * page and don't open it themselves. They return after the last step, so the test itself waits for
 * what a change brings about.
 */
import { expect } from 'vitest';
import { profileFields as fields } from '../../../src/app/definition/controlNames/profile';
import { placeSearch } from '../../../src/app/definition/controlNames/registration';
import { pages } from '../../../src/app/definition/names';
import { picture, startWork, type TestApp } from '../../driver';
import { addressOfHavre, havre } from './registration';

/** The ways to what a professional changes in the profile. */

export async function openProfile({ pictures = [picture] } = {}) {
  const app = await startWork({ pictures });
  await app.press({ id: `${pages.dashboard}:0.0.0` });
  await app.press('Mi perfil');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'profile']));
  await app.until(() => expect(app.texts()).toContain('Terapia individual'));
  // `changeRegion` chooses from these items, so the page counts as open only once they are set.
  await app.until(() => expect(app.property(fields.region, 'items')).toBeTruthy());
  return app;
}

export async function changeRegion(app: TestApp, region = 'Puebla') {
  await app.choose(fields.region, region, region);
  await app.press('Actualizar');
  await app.answer('Si');
}

export async function changePhoto(app: TestApp) {
  await app.press('Cambiar foto');
  await app.answer('Si, Cambiar');
  await app.until(() => expect(app.texts()).toContain('Adjuntar imagen'));
  await app.press('Adjuntar imagen');
}

/** Up to the map, which shows the new address. */
export async function pickAddress(app: TestApp) {
  await app.press('Dirección');
  await app.answer('Si');
  await app.until(() => expect(app.openPages()).toEqual(['dashboard', 'profile', 'addressSearch']));
  // Hands the result straight to the search field's handler, so nothing is typed and no suggestion
  // is picked.
  await app.fire(placeSearch, 'onChange', { formattedAddress: addressOfHavre, location: havre });
  await app.until(() => expect(app.texts()).toContain(addressOfHavre));
}
