/*
 * Opens the profile on one device, starts a second one for the same account, and changes data on
 * either until the other shows it. The steps build on each other: the photo, region and name
 * changed early are what the chat list, the side menu and the profile are compared with later.
 */
import { expect, test } from 'vitest';
import { userBlock } from '../../src/app/definition/controlNames/account';
import { profileFields } from '../../src/app/definition/controlNames/profile';
import { settings } from '../../src/settings';
import { ana, me, messagesOf, send } from './ways/chat';
import { changePhoto, changeRegion, openProfile } from './ways/profile';

/** A professional has a phone and a tablet, and both are open. */

test('what changes on the tablet counts on the phone at once', async () => {
  const tablet = await openProfile();
  const phone = await tablet.startOtherDevice();
  await changePhoto(tablet);
  await tablet.until(() => expect(tablet.notes.toasts).toContain('Foto actualizada'));
  await changeRegion(tablet);
  await tablet.until(() => expect(tablet.notes.toasts).toContain('Región actualizada'));

  await phone.press('Mensajes');
  await phone.until(() => expect(phone.texts()).toContain('Ana Ejemplo'));
  await phone.press('Ana Ejemplo');
  await phone.until(() => expect(messagesOf(phone)).toHaveLength(3));
  // An administrator corrects the name.
  await phone.database.write(`../apps/${settings.appId}/members/${me}/name`, 'Alma Corregida');
  await phone.until(() => expect(phone.processor.root.userInfo?.name).toBe('Alma Corregida'));
  await send(phone, 'Hasta el jueves.');
  // Read from the stored member, so the entry in Ana's chat list and the side menu are both held
  // against what the tablet really saved.
  const { photoURL } = await phone.member(me);
  await phone.until(async () =>
    expect(await phone.database.read(`Lista de chats/${ana}/Lista de chats/${me}`)).toMatchObject({
      'Ultimo mensaje': 'Hasta el jueves.',
      Fotografia: photoURL,
      Nombre: 'Alma Corregida',
    }),
  );
  await phone.press('Volver');
  await phone.press('Abrir el menú');
  await phone.until(() => expect(phone.property(userBlock.photo, 'backgroundImage')).toBe(photoURL));
  await phone.press('Mi perfil');
  await phone.until(() => expect(phone.property(profileFields.region)).toBe('Puebla'));

  // Open on both, it doesn't offer the former region to be stored again.
  await phone.loaded();
  // The phone has its profile page open during this change, so the field has to follow while it is
  // on show.
  await changeRegion(tablet, 'Veracruz');
  await phone.until(() => expect(phone.property(profileFields.region)).toBe('Veracruz'));
  // Nor does the device that stored it, once it is done.
  await tablet.until(() => expect(tablet.notes.toasts.slice(1)).toEqual(Array(2).fill('Región actualizada')));
  // The tablet's second region toast has been awaited, so its own update is over. Now the change
  // goes the other way, and the tablet must leave 'Veracruz' for 'Jalisco'.
  await changeRegion(phone, 'Jalisco');
  await tablet.until(() => expect(tablet.property(profileFields.region)).toBe('Jalisco'));
});
