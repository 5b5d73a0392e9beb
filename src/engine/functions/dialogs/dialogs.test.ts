import { afterAll, expect, test } from 'vitest';
import { startEngine } from '../../../../test/engine/startEngine';
import type { Outcome } from '../../../../test/engine/steps';
import type { InputDialogContext } from '../../core/model';
import type { FunctionType } from '../contract';
import { confirmationAlert } from './confirmationAlert';
import { inputDialog } from './inputDialog';
import { interstitialAds } from './interstitialAds';
import { sendAlert } from './sendAlert';
import { toastNotification } from './toastNotification';
import { togglePageLoader } from './togglePageLoader';

const engine = await startEngine();
afterAll(engine.stop);

const shared = [1];

test.each([
  [{}, ['', '']],
  [{ title: 'Aviso', subtitle: 15 }, ['Aviso', '15']],
  [{ subtitle: { a: shared, b: shared } }, ['', '{"a":[1],"b":"[Recursive]"}']],
  [{ title: 'Aviso', imageSrc: 5 }, ['Aviso', '']],
  [{ subtitle: new Error('Permission denied') }, ['', 'Permission denied']],
])('sendAlert with %o', async (inputs, alert) => {
  expect((await engine.call(sendAlert, inputs)).alerts).toEqual([alert]);
  expect(engine.getState().openAlert).toBeUndefined();
});

test('an alert with a picture closes when it is confirmed', async () => {
  await engine.call(sendAlert, { title: 'Listo', imageSrc: 'https://example.com/a.png' });
  const alert = engine.getState().openAlert;
  expect(alert).toMatchObject({ isOpened: true, title: 'Listo', imageSrc: 'https://example.com/a.png' });
  alert?.onOk?.();
  expect(engine.getState().openAlert).toEqual({ isOpened: false, title: '', description: '' });
});

test('one closing step takes the loader away, however often it was opened', async () => {
  const loader = async (inputs: object) => {
    await engine.call(togglePageLoader, { ...inputs });
    return engine.getState().loadingPageContext;
  };
  expect(await loader({ lottie: 'a.json' })).toEqual({ isOpened: true, lottieUrl: 'a.json' });
  expect(await loader({ onlyEnable: false, lottie: 5 })).toEqual({ isOpened: true });
  expect(await loader({ onlyDisable: true, onlyEnable: true })).toEqual({ isOpened: false });
});

test.each([
  { press: 'onOk', outcome: 'onAccept' },
  { press: 'onCancel', outcome: 'onCancel' },
] as const)(
  'a question pressed twice answers once, and closes before its answer may ask the next one',
  async ({ press, outcome }) => {
    const { outcomes } = await engine.call(confirmationAlert, { subtitle: 5, acceptText: '' });
    const question = engine.getState().openConfirmAlert;
    expect(question).toMatchObject({
      title: undefined,
      description: '5',
      onOkText: 'Accept',
      onCancelText: 'Cancel',
    });
    question?.[press]?.();
    expect(engine.getState().openConfirmAlert?.isOpened).toBe(false);
    question?.[press]?.();
    expect(outcomes).toEqual([[outcome]]);
  },
);

test.each<[press: (dialog: InputDialogContext) => void, Outcome]>([
  [(dialog) => dialog.onSubmit?.(42 as unknown as string), ['onSubmit', '42']],
  [(dialog) => dialog.onClose?.(), ['onCancel']],
  [(dialog) => dialog.onEmpty?.(), ['onEmpty']],
])('a question for a text answers once: %s', async (press, outcome) => {
  const { outcomes } = await engine.call(inputDialog, { title: { a: 1 } });
  const dialog = engine.getState().openInputDialog!;
  expect(dialog).toMatchObject({ isOpened: true, title: '{"a":1}', description: '', mask: '' });
  press(dialog);
  expect(engine.getState().openInputDialog?.isOpened).toBe(false);
  press(dialog);
  expect(outcomes).toEqual([outcome]);
});

test.each<[FunctionType, object, string]>([
  [confirmationAlert, { acceptText: 5 }, 'The acceptText should be an string'],
  [confirmationAlert, { cancelText: null }, 'The cancelText should be an string'],
  [inputDialog, { title: null }, 'Title must be a string'],
  [inputDialog, { description: 5 }, 'Description must be a string'],
  [inputDialog, { mask: 5 }, 'Mask must be a string'],
])('%o refuses %o', async (type, inputs, message) => {
  const before = engine.getState();
  expect(await engine.call(type, { ...inputs })).toEqual({ outcomes: [], alerts: [['Error', message]] });
  expect(engine.getState()).toBe(before);
});

test('an advertisement stays until it is closed', async () => {
  const { outcomes } = await engine.call(interstitialAds);
  const ad = engine.getState().openAdMobInterstitialAds;
  ad?.onLoaded?.();
  expect(engine.getState().openAdMobInterstitialAds?.isOpened).toBe(true);
  ad?.onClosed?.();
  expect(engine.getState().openAdMobInterstitialAds?.isOpened).toBe(false);
  expect(outcomes).toEqual([['onLoaded'], ['onClosed']]);
});

test.each([
  [{ message: 'Hola', gravity: 'center', duration: 'long' }, 'Hola long center'],
  [{ message: { a: 1 }, gravity: 'middle', duration: 'LONG' }, '{"a":1} short bottom'],
  [{ message: new Error('Permission denied') }, 'Permission denied short bottom'],
  [{}, undefined],
])('toastNotification with %o', async (inputs, toast) => {
  let shown: string | undefined;
  const step = toastNotification((message, { duration, position } = {}) => {
    shown = [message, duration, position].join(' ');
  });
  await engine.call(step, inputs);
  expect(shown).toBe(toast);
});
