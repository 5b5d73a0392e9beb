import { afterEach, expect, test, vi } from 'vitest';
import { answerAlert, dismissTopMessage, getMessages, showAlert, showToast } from './messageQueue';

afterEach(() => {
  while (dismissTopMessage());
  vi.useRealTimers();
});

const titles = () => getMessages().alerts.map(({ title }) => title);

test('an alert that a button opens stays open', () => {
  showAlert('Borrar', '¿Seguro?', [{ text: 'Sí', onPress: () => showAlert('Borrado') }]);
  const [{ key, buttons }] = getMessages().alerts;
  answerAlert(key, buttons[0]);
  expect(titles()).toEqual(['Borrado']);
});

test('a message that is open is not shown again, unless its button does something', () => {
  showAlert('Error', 'Sin conexión');
  showAlert('Error', 'Sin conexión', [{ text: 'Ok' }]);
  showAlert('Error', 'Sin conexión', [{ text: 'Reintentar', onPress: () => {} }]);
  expect(getMessages().alerts.map(({ buttons }) => buttons[0].text)).toEqual(['Ok', 'Reintentar']);
});

test('dismissing closes the alert on top, runs none of its buttons and tells whether there was one', () => {
  const onPress = vi.fn();
  showAlert('first');
  showAlert('second', undefined, [{ text: 'Ok', onPress }]);
  expect([dismissTopMessage(), titles(), dismissTopMessage(), dismissTopMessage()]).toEqual([
    true,
    ['first'],
    true,
    false,
  ]);
  expect(onPress).not.toHaveBeenCalled();
});

test('a toast is shown for its whole time, also when it follows another', () => {
  vi.useFakeTimers();
  showToast('Guardando');
  vi.advanceTimersByTime(2000);
  showToast('Guardado');
  vi.advanceTimersByTime(2000);
  expect(getMessages().toast?.message).toBe('Guardado');
  vi.advanceTimersByTime(600);
  expect(getMessages().toast).toBeUndefined();
});
