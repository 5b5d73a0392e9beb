/*
 * Walks a signed-in or signed-out phone to a page by tapping the words on it, then checks what a
 * screen reader gets there: selected states, labels, announcements and the place of the focus. The
 * tables hold the way to the page and what is expected on it. Both tables that visit the rating
 * share `toRating`, the taps that lead there.
 */
import { expect, test } from 'vitest';
import { startPhone } from '../start';

/** What people hear who can't see the screen. */

const toRating = ['Hoy', '13:00', 'Marcar Como finalizada', 'FINALIZAR'];

test.each<{ what: string; account?: string; way: string[]; choices: string[] }>([
  { what: 'period', way: [], choices: ['Hoy', 'Esta Semana'] },
  { what: 'filter', way: ['Suscripción'], choices: ['Recargas realizadas', 'Consumos'] },
  { what: 'offer', way: ['Suscripción', 'Recargar'], choices: ['Mensual', 'Trimestral'] },
  { what: 'rating', way: toRating, choices: ['5 estrellas', '4 estrellas'] },
  { what: 'length', account: 'sinhorario', way: ['Siguiente', 'Siguiente'], choices: ['30', '45'] },
])('the chosen $what is selected, and no other', async ({ account = 'activo', way, choices }) => {
  const { phone } = await startPhone({ signedInAs: `${account}@example.com` });
  for (const words of way) await phone.tap(words);
  for (const choice of choices) {
    await phone.tap(choice);
    // The list must hold exactly one entry, so this fails with nothing selected as well as with
    // two. After "45" is tapped, a "30" that is still selected would be the second.
    expect(phone.findAll(({ props }) => props.accessibilityState?.selected).map(String)).toEqual([
      expect.stringContaining(choice),
    ]);
  }
});

test('each message of a chat says who wrote it', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  for (const words of ['Mensajes', 'Ana Ejemplo']) await phone.tap(words);
  await phone.see('Tú: Claro, el jueves a las 13:00.');
  const answer = await phone.see('Cliente: Perfecto, ahí estaré.');
  // The author belongs to what is spoken, while the text itself stays the bare message.
  expect(answer.text).toBe('Perfecto, ahí estaré.');
});

test.each<{ account?: string; way: string[]; names: string[] }>([
  { way: ['Registro'], names: ['Correo electrónico', 'Contraseña', 'Repite tu contraseña'] },
  { account: 'nuevo', way: [], names: ['Código de país', 'Telefono'] },
  { account: 'sinhorario', way: ['Siguiente', 'Siguiente', 'Otro'], names: ['Duración en minutos'] },
  { account: 'activo', way: ['Suscripción', 'Recargar'], names: ['Nº de comprobante'] },
  { account: 'activo', way: toRating, names: ['¿Cómo estuvo la cita?', 'Notas (opcional)'] },
])('fields are called $names, not by their example', async ({ account, way, names }) => {
  const { phone } = await startPhone({ signedInAs: account && `${account}@example.com` });
  for (const words of way) await phone.tap(words);
  // Pickers with the role `combobox` count as fields too. Further fields on the page do no harm,
  // as `arrayContaining` asks just for the given names.
  const fields = phone.findAll(({ isField, props }) => isField || props.accessibilityRole === 'combobox');
  expect(fields.map(({ props }) => props.accessibilityLabel)).toEqual(expect.arrayContaining(names));
});

test('the loader and an alert are spoken, and the focus goes into the alert and back', async () => {
  const { phone } = await startPhone();
  const spoken = () => phone.calls(/announceForAccessibility/).map(([words]) => words);
  await phone.tap('Inicio sesión');
  await phone.type('Correo electrónico', 'nadie@example.com');
  await phone.type('Contraseña', 'secreto');
  await phone.tap('Entrar');
  // Title and message are one announcement, joined by a line break, and it comes after the
  // loader's.
  expect(spoken()).toEqual(['Cargando', 'Error\nError al iniciar sesión']);
  expect(String(phone.screen.readerFocus)).toContain('Error');
  await phone.tap('Ok');
  expect(String(phone.screen.readerFocus)).toContain('Entrar');
});

test('after "Volver" the focus is back on the button that led away', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  for (const words of ['Horarios', 'Disponibilidad', 'Lunes', 'Volver']) await phone.tap(words);
  expect(String(phone.screen.readerFocus)).toContain('Lunes');
});
