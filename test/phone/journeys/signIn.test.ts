import { test } from 'vitest';
import { startPhone } from '../start';

test('a professional stays signed in over a restart', async () => {
  const { phone } = await startPhone({ signedInAs: 'activo@example.com' });
  await phone.see(/^Citas para el mes/);

  phone.close();
  await phone.open();
  await phone.see(/^Citas para el mes/);
});
