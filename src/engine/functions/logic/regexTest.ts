import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** Builds both types: `regexTest` asks whether the whole text fits the pattern, `regexTest2` whether a part does. */
const regexTestBuilder =
  (wholeText?: true): FunctionType<'regex' | 'text', 'successProcess' | 'errorProcess'> =>
  async ({ functionId, entryVars: { regex, text }, callbacks, executeProcesses }) => {
    let pattern: RegExp;
    try {
      pattern = new RegExp(wholeText ? `^(?:${textOf(regex)})$` : textOf(regex));
    } catch (error) {
      return executeProcesses(functionId, callbacks.errorProcess, textOf(error));
    }
    const fits = typeof text === 'string' && pattern.test(text);
    await executeProcesses(undefined, fits ? callbacks.successProcess : callbacks.errorProcess);
    return fits;
  };

export const regexTest = regexTestBuilder(true);
export const regexTest2 = regexTestBuilder();
