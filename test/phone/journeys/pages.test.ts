/*
 * Opens the pages behind the tabs and the side menu and waits on each for words from the demo
 * data. Both tests walk the same table and add entries of their own, so a changed demo text is
 * corrected in one place.
 */
import { test } from 'vitest';
import { startPhone } from '../start';

/** What each page shows of the demo data, so that a list that stays empty is noticed. */
const tabs = {
  Horarios: 'Disponibilidad',
  Mensajes: 'Perfecto, ahí estaré.',
  Estadísticas: '128',
  Suscripción: /199/,
};
const appointments = 'Programada';

test('every tab opens its page', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  // Inicio comes last, so it is opened from another tab and not from itself.
  for (const [tab, content] of Object.entries({ ...tabs, Inicio: appointments })) {
    await phone.tap(tab);
    await phone.see(content);
  }
});

test('every entry of the side menu opens its page', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  // Citas comes last, so its appointments are what the closing check finds again after the profile
  // and the declined question.
  const entries = { ...tabs, Notificaciones: 'Bienvenida a Tarvelio', Citas: appointments };
  for (const [entry, content] of Object.entries(entries)) {
    await phone.tap('Abrir el menú');
    await phone.tap(entry);
    await phone.see(content);
  }

  await phone.tap('Abrir el menú');
  await phone.tap('Mi perfil');
  await phone.see('Terapia individual');
  await phone.tap('Volver');

  await phone.tap('Abrir el menú');
  await phone.tap('Eliminar cuenta');
  await phone.tap('No, gracias');
  await phone.see(appointments);
});
