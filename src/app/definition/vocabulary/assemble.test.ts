import { expect, test } from 'vitest';
import { button, page, runProcess, type Step, step, text } from '.';
import { assemble } from './assemble';

/** The ids of all steps of an app whose pages each have one button. */
function stepIds(presses: Record<string, Step[]>) {
  const pages = Object.entries(presses).map(([name, onPress]) =>
    page(name, { name, controls: [button('Sí, ya.', {}, { onPress })] }),
  );
  const { functions } = assemble({
    sections: [{ pages, processes: [] }],
    unused: { pages: [], processes: [], steps: [], emptyProcesses: [] },
    names: { pages: {}, processes: {} },
  });
  return Object.keys(functions!);
}

const back = step('backSreen');

test('a step without an id gets one from the way to it, wherever else it is used', () => {
  const leave = step('func_leave', 'logout', undefined, { successProcess: [back, step('backSreen')] });
  const own = [
    'func_leave',
    'func_leave:successProcess:backSreen',
    'func_leave:successProcess:backSreen2',
    'func_wallet:Sí_ya_:onPress:backSreen',
  ];
  expect(stepIds({ wallet: [leave, back] })).toEqual(own);
  expect(stepIds({ chat: [back, leave], wallet: [leave, back] })).toEqual([
    'func_chat:Sí_ya_:onPress:backSreen',
    ...own,
  ]);
});

test('two different steps with one id are refused', () => {
  const presses = { wallet: [step('func_back', 'backSreen'), step('func_back', 'logout')] };
  expect(() => stepIds(presses)).toThrow('Two different steps have the id func_back');
});

/** What the compiler must refuse. */
void [
  // @ts-expect-error: an unknown type
  step('backScreen'),
  // @ts-expect-error: an unknown input
  step('sendAlert', { words: text('Hola') }),
  // @ts-expect-error: a misspelt outcome
  step('func_read', 'getDataDB', {}, { onEnd: [], sucessProcess: [] }),
  // @ts-expect-error: no id of a step
  step('page_wallet', 'backSreen'),
  // @ts-expect-error: an outcome that the process doesn't have
  runProcess({ id: 'a', name: 'A', inputs: [], outcomes: ['Error'] } as const, {}, { error: [] }),
];
