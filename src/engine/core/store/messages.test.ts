/*
 * Checks alerts and toasts from the messenger through the store's state: answering, dropping
 * repeats, and closing by promise or by time. Messages are closed by key, so one that ends late
 * must not take a newer one with it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { buildMemoryStore } from '../../../../test/memoryStore';
import { answerAlert, buildMessenger } from './messages';
import { createAppStore } from './store';

afterEach(() => void vi.useRealTimers());

/**
 * A new store for each test keeps open messages from spilling over. The state is read anew on each
 * call of shown.
 */
function start() {
  const store = createAppStore({ appId: 'a', projectId: 'p', buildOrders: {}, storage: buildMemoryStore() });
  return { ...buildMessenger(store), dispatch: store.dispatch, shown: () => store.getState().messages };
}

test('an alert that a button opens stays open', () => {
  const { alert, dispatch, shown } = start();
  alert('Borrar', '¿Seguro?', [{ text: 'Sí', onPress: () => alert('Borrado') }]);
  const [{ key, buttons }] = shown().alerts;
  answerAlert(dispatch, key, buttons[0]);
  expect(shown().alerts.map(({ title }) => title)).toEqual(['Borrado']);
});

test('a message that is open is not shown again, unless its button does something', () => {
  const { alert, shown } = start();
  alert('Error', 'Sin conexión');
  // This one is dropped: title and message match the open alert, whose empty button list became a
  // single 'Ok', and its own button has no onPress.
  alert('Error', 'Sin conexión', [{ text: 'Ok' }]);
  alert('Error', 'Sin conexión', [{ text: 'Reintentar', onPress: () => {} }]);
  expect(shown().alerts.map(({ buttons }) => buttons[0].text)).toEqual(['Ok', 'Reintentar']);
});

test('an alert that tells of a wait goes with its end, good or bad, and no other does', async () => {
  const { alert, shown } = start();
  alert('Subiendo', undefined, [], Promise.reject(new Error('refused')));
  alert('Guardando', undefined, [], Promise.resolve());
  alert('Error');
  // No promise callback can run before the test first waits, so all three are still open here.
  expect(shown().alerts).toHaveLength(3);
  await vi.waitFor(() => expect(shown().alerts.map(({ title }) => title)).toEqual(['Error']));
});

test('a toast is shown for its whole time, also when it follows another', () => {
  vi.useFakeTimers();
  const { showToast, shown } = start();
  showToast('Guardando');
  vi.advanceTimersByTime(2000);
  showToast('Guardado');
  vi.advanceTimersByTime(2000);
  // At 4000 ms the first toast's close, due at 2500, has passed without matching the new key. The
  // second is due at 2000 + 2500 = 4500, so it is gone at 4600.
  expect(shown().toast?.message).toBe('Guardado');
  vi.advanceTimersByTime(600);
  expect(shown().toast).toBeUndefined();
});
