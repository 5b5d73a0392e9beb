import { expect, test } from 'vitest';
import type { PageName } from '../../src/app/definition/names';
import { startApp } from '../driver';

const cases: { who: string; email: string; opens: PageName }[] = [
  { who: 'never applied', email: 'nuevo@example.com', opens: 'registration' },
  { who: 'waits for approval', email: 'pendiente@example.com', opens: 'underReview' },
  { who: 'was refused', email: 'rechazado@example.com', opens: 'landing' },
  { who: 'asked for deletion', email: 'eliminar@example.com', opens: 'accountDeletion' },
  { who: 'has no hours yet', email: 'sinhorario@example.com', opens: 'firstHours' },
  { who: 'is ready to work', email: 'activo@example.com', opens: 'dashboard' },
];

test.each(cases)('a professional who $who starts on $opens', async ({ email, opens }) => {
  const app = await startApp({ signedInAs: email });
  // Alone on the stack: "back" must not lead to a page of another state.
  await app.until(() => expect(app.openPages()).toEqual([opens]));
  await app.loaded();
});
