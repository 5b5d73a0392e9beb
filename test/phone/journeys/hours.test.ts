import { expect, test } from 'vitest';
import { startPhone } from '../start';

test('the first hours are set, and one day is changed afterwards', async () => {
  const { phone, read } = await startPhone({ signedInAs: 'sinhorario@example.com' });
  await phone.tap('Hora de inicio');
  await phone.tap('10:00');
  await phone.tap('Hora de termino');
  await phone.tap('19:00');
  await phone.tap('Siguiente');
  await phone.tap('Miércoles');
  await phone.tap('Siguiente');
  await phone.tap('45');
  await phone.tap('Siguiente');
  await phone.see('Esta Semana');

  await phone.tap('Horarios');
  await phone.tap('Disponibilidad');
  await phone.tap('Lunes');
  await phone.tap('Hora de inicio');
  await phone.tap('11:00');
  await phone.tap('Guardar');
  await phone.see(/^11:00 - /);
  const day = (Inicio: string) => ({ Inicio, Fin: '19:00' });
  expect(await read('Horarios/demo-sinhorario')).toEqual({
    duracion: '45',
    Horarios: { 0: day('11:00'), 1: day('10:00'), 3: day('10:00'), 4: day('10:00') },
  });
});
