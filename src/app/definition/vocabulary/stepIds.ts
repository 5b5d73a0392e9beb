import type { FunctionRecord } from '../../../engine/core/model';

/**
 * A step needs an id only where something names it, such as a later step that
 * reads its output. `assemble.ts` gives all others one that says where they stand.
 */

export type StepId = `func_${string}`;
export type Step = Omit<FunctionRecord, 'id'> & { id?: StepId };

/** Makes a step of its arguments, before which may stand the step's id. */
interface StepHelper<Args extends unknown[]> {
  (...args: Args): Step;
  (id: StepId | undefined, ...args: Args): Step;
}

/** `alert('Hola')` and `alert('func_greeting', 'Hola')`, of a helper that itself knows no ids. */
export const optionalId =
  <Args extends unknown[]>(make: (...args: Args) => Step): StepHelper<Args> =>
  (...args: unknown[]) => {
    const [first, ...rest] = args;
    const startsWithId = first === undefined || (typeof first === 'string' && first.startsWith('func_'));
    return startsWithId ? { ...make(...(rest as Args)), id: first as StepId } : make(...(args as Args));
  };

const lists = new WeakMap<object, { name: string; steps: Step[] }>();

/**
 * Steps are written inside the outcome, event or binding that runs them, where
 * the engine expects ids. This stands for those ids until the definition is put together.
 */
export function idsToCome(name: string, steps: Step[]): string[] {
  const ids: string[] = [];
  lists.set(ids, { name, steps });
  return ids;
}

export const stepsBehind = (ids: object) => lists.get(ids);
