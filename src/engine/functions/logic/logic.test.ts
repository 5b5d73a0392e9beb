/*
 * Runs the logic steps through `callStep` and compares the outcomes they report, the value they
 * return and the alerts they raise. Steps that need no particular moment share one table, while
 * the delay, the debounce and the interval have tests of their own that move a fake clock by hand.
 * The debounce keeps its pending timer in its module, so the two calls in its test affect each
 * other.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { callStep, type Outcome } from '../../../../test/engine/steps';
import type { UnknownRecord } from '../../core/model';
import type { FunctionType } from '../contract';
import { arithmetic } from './arithmetic';
import { concat } from './concat';
import { conditional } from './conditional';
import { debounce } from './debounce';
import { isUndefined } from './isUndefined';
import { objectKeys } from './objectKeys';
import { randomNumber } from './randomNumber';
import { rangeIterator } from './rangeIterator';
import { regexTest, regexTest2 } from './regexTest';
import { searchInObject } from './searchInObject';
import { setInterval } from './setInterval';
import { setTimeOut } from './setTimeOut';
import { switch as switchCase } from './switch';

/**
 * The null entry checks that a gap does not break the search: it becomes a record with nothing but
 * an id, and so has no text to match. The "MX" entry is found with the id "2", its position, which
 * replaces its own id.
 */
const ladas = [{ Code: 'US', Lada: '+1' }, null, { Code: 'MX', Lada: '+52', id: 'own' }];

/**
 * One row of the table. What a row leaves out is still checked: no `outcomes` means that none may
 * be reported, no `result` means undefined, and no `alert` means that none may be raised.
 */
interface Case {
  type: FunctionType;
  inputs: UnknownRecord;
  /**
   * Each outcome is its name followed by the arguments it was reported with.
   */
  outcomes?: Outcome[];
  result?: unknown;
  /**
   * The arguments of a single alert, its title and its message.
   */
  alert?: string[];
}

/**
 * Adds the step to each of its cases, so that a group names it once.
 */
const table = (type: FunctionType, cases: Omit<Case, 'type'>[]): Case[] =>
  cases.map((one) => ({ type, ...one }));

// Some rows rest on details of the steps. In the sum without `a`, the missing value counts as 0
// and the null operand is skipped: 0 + 5 + 2 = 7. In `concat`, a missing `value3` adds nothing,
// but an undefined member of `valueDynamic` is written out, and its key 1 comes before "b".
// `randomNumber` gets equal bounds, so that its result is certain.
test.each<Case>([
  ...table(isUndefined, [
    ...[undefined, null, 0, false, '', Number.NaN, {}, []].map((valueToTest) => ({
      inputs: { valueToTest },
      outcomes: [['successProcess']] satisfies Outcome[],
      result: true,
    })),
    ...['0', ' ', [0], { a: undefined }].map((valueToTest) => ({
      inputs: { valueToTest },
      outcomes: [['errorProcess']] satisfies Outcome[],
      result: false,
    })),
  ]),

  ...table(conditional, [
    { inputs: { a: '5', operator: '==', b: 5 }, outcomes: [['successProcess', true]], result: true },
    { inputs: { a: null, operator: '==', b: undefined }, outcomes: [['successProcess', true]], result: true },
    { inputs: { a: '5', operator: '===', b: 5 }, outcomes: [['errorProcess']], result: false },
    { inputs: { a: '10', operator: '>', b: '9' }, outcomes: [['successProcess', true]], result: true },
    { inputs: { a: 5, operator: '=>', b: 4 }, outcomes: [['errorProcess']], result: false },
    {
      inputs: { a: 'abc', operator: '<', b: 4 },
      outcomes: [['errorProcess', 'Error: Cannot convert [abc] to number']],
    },
  ]),

  ...table(switchCase, [
    // Whole-number keys come first, and the key names the outcome.
    {
      inputs: { case: { Recarga: '15', 30: '15', 15: '15' }, value: '15' },
      outcomes: [['15', '15']],
      result: '15',
    },
    {
      inputs: { case: { Recarga: 'Porcentaje' }, value: 'Porcentaje' },
      outcomes: [['Recarga', 'Porcentaje']],
      result: 'Porcentaje',
    },
    { inputs: { case: { 15: '15' }, value: 15 }, outcomes: [['onDefault']] },
    { inputs: { case: null, value: 15 }, outcomes: [['onDefault']] },
    { inputs: { case: 'text', value: 'text' } },
  ]),

  ...table(concat, [
    { inputs: { value1: 'Ana', value2: ' ', value3: undefined }, result: 'Ana ' },
    {
      inputs: { value1: 1, value2: null, valueDynamic: { b: 'x', 1: undefined } },
      result: '1nullundefinedx',
    },
  ]),

  ...table(arithmetic, [
    { inputs: { a: '10', operator: '-', b: '4' }, outcomes: [['onResult', 6]], result: 6 },
    {
      inputs: { operator: '+', b: 5, moreOperators: { x: null, y: '2' } },
      outcomes: [['onResult', 7]],
      result: 7,
    },
    {
      inputs: { a: 0, operator: '*', b: 7, moreOperators: { x: 2 } },
      outcomes: [['onResult', 0]],
      result: 0,
    },
    { inputs: { a: 3, operator: '*', b: 7, c: 0 }, outcomes: [['onResult', 0]], result: 0 },
    { inputs: { a: 8, operator: '/', b: 2, c: '2' }, outcomes: [['onResult', 2]], result: 2 },
    { inputs: { a: 8, operator: '/', b: 0, c: 2 }, alert: ['Aritmetic error:', 'Cannot divie by 0 [B]'] },
    { inputs: { a: 8, operator: '/', b: 2, c: 0 }, alert: ['Aritmetic error:', 'Cannot divide by 0 [C]'] },
    { inputs: { a: '1,5', operator: '+' }, alert: ['Aritmetic error:', 'Cannot convert [1,5] to number'] },
    { inputs: { a: 1, operator: '%' }, alert: ['Aritmetic error:', 'Invalid operator [%]'] },
    {
      inputs: { operator: '+', moreOperators: { x: true } },
      alert: ['Aritmetic error:', 'Invalid extra value: key[x], value: [true]'],
    },
  ]),

  ...table(rangeIterator, [
    {
      inputs: { start: '1', end: '6', interval: '2' },
      outcomes: [
        ['onIteration', 1],
        ['onIteration', 3],
        ['onIteration', 5],
        ['onFinish', [1, 3, 5]],
      ],
    },
    {
      inputs: { start: 1, end: 2, interval: 0 },
      outcomes: [
        ['onIteration', 1],
        ['onFinish', [1]],
      ],
    },
    { inputs: { start: '7', end: '7' }, outcomes: [['onFinish', []]] },
    { inputs: { end: '7' }, outcomes: [['onError', 'Invalid start value: [undefined]']] },
    { inputs: { start: 0, end: '1.5' }, outcomes: [['onError', 'Invalid end value: [1.5]']] },
    {
      inputs: { start: 0, end: 0 },
      outcomes: [['onError', 'Invalid end value: [0], should be more than 0']],
    },
  ]),

  ...table(randomNumber, [
    { inputs: { min: '4', max: 4 }, outcomes: [['success', 4]] },
    { inputs: { min: 'a' }, outcomes: [['onError', 'Invalid min or max: [a,undefined]']] },
  ]),

  ...table(searchInObject, [
    {
      inputs: { object: ladas, path: 'Code', valueToMatch: 'MX' },
      outcomes: [['onMatch', [{ Code: 'MX', Lada: '+52', id: '2' }]]],
    },
    {
      inputs: { object: ['uno', 'dos'], path: 'data', valueToMatch: 'dos' },
      outcomes: [['onMatch', [{ data: 'dos', id: '1' }]]],
    },
    { inputs: { object: ladas, path: 'Code', valueToMatch: 'FR' }, outcomes: [['onEmpty', []]] },
    { inputs: { object: ladas, path: 'Code' }, outcomes: [['onError', 'Invalid definition']] },
    {
      inputs: { object: 'MX', path: 'Code', valueToMatch: 'MX' },
      outcomes: [['onError', 'Invalid data to search']],
    },
  ]),

  ...table(objectKeys, [
    { inputs: { object: { b: 1, 2: 1 } }, result: ['2', 'b'] },
    { inputs: { object: ['x'] }, result: ['0'] },
    { inputs: { object: 'text' }, result: [] },
  ]),

  { type: regexTest, inputs: { regex: '\\d{2}', text: '123' }, outcomes: [['errorProcess']], result: false },
  {
    type: regexTest2,
    inputs: { regex: '\\d{2}', text: '123' },
    outcomes: [['successProcess']],
    result: true,
  },
])('$type.name $inputs', async ({ type, inputs, outcomes = [], result, alert }) => {
  // The whole answer is compared, so an extra outcome or an unexpected alert fails the row too.
  expect(await callStep(type, inputs)).toEqual({ outcomes, result, alerts: alert ? [alert] : [] });
});

// The fake clock is set for each test, the rows of the table included. `void` keeps the hook from
// returning anything to the test runner.
beforeEach(() => void vi.useFakeTimers());
// Gives the real timers back, so that no test leaves its clock to the next.
afterEach(() => void vi.useRealTimers());

test('a delay of up to 20 seconds', async () => {
  // Not awaited here: the call ends after its delay, and the clock stands still until the test
  // moves it. 20 is the longest delay allowed.
  const waiting = callStep(setTimeOut, { delay: '20' });
  await vi.advanceTimersByTimeAsync(19_999);
  // The race goes to the plain text if the step is still pending; a finished step would win, as it
  // comes first.
  expect(await Promise.race([waiting, 'still waiting'])).toBe('still waiting');
  // 19,999 + 1 = 20,000 milliseconds, the full 20 seconds.
  await vi.advanceTimersByTimeAsync(1);
  expect((await waiting).outcomes).toEqual([['onDone']]);

  const message = 'Your delay 21 must be less than or equal to 20 seconds';
  // Refused at once, so this call can be awaited without moving the clock.
  expect(await callStep(setTimeOut, { delay: '21' })).toMatchObject({ alerts: [['Invalid delay', message]] });
});

test('only the last of several debounced steps runs, and a computation waits for it', async () => {
  // Due at 300 ms, unless another call comes before that.
  const first = callStep(debounce, { timeMilliSeconds: '300' });
  await vi.advanceTimersByTimeAsync(100);
  const answered = vi.fn();
  // Comes at 100 ms, which calls off the first and sets a new end at 400 ms. The spy hears of it
  // when the call and its tracked work are over.
  void callStep(debounce, { timeMilliSeconds: '300' }).then(({ outcomes }) => answered(outcomes));
  // Now at 399 ms, past the 300 at which the first would have run and one short of the second's
  // end.
  await vi.advanceTimersByTimeAsync(299);
  expect(answered).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(answered).toHaveBeenCalledWith([['onActivated']]);
  // The first call ends as well, without an outcome: being called off settles its wait instead of
  // leaving it open.
  expect((await first).outcomes).toEqual([]);
});

test('an interval', async () => {
  // `globalThis` is needed, because the imported step hides the built-in function of the same
  // name.
  const root = { registerInterval: (tick: () => void, time: number) => globalThis.setInterval(tick, time) };
  const interval = await callStep(setInterval, { time: 20 }, { root });
  // 40 seconds hold two rounds of 20.
  await vi.advanceTimersByTimeAsync(40_000);
  // The handle is reported first, before any round. Its value belongs to the timer, so the test
  // asks just that there is one.
  expect(interval.outcomes).toEqual([['onRegister', expect.anything()], ['onDone'], ['onDone']]);

  const message = 'Your time 21 must be less than or equal to 20 seconds';
  expect((await callStep(setInterval, { time: '21' }, { root })).alerts).toEqual([['Invalid time', message]]);
});
