import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** Builds both types: `regexTest` asks whether the whole text fits the pattern, `regexTest2` whether a part does. */
const regexTestBuilder =
  (wholeText?: true): FunctionType<'regex' | 'text', 'successProcess' | 'errorProcess'> =>
  async ({ entryVars: { regex, text }, report }) => {
    let pattern: RegExp;
    try {
      pattern = new RegExp(wholeText ? `^(?:${textOf(regex)})$` : textOf(regex));
    } catch (error) {
      return report('errorProcess', textOf(error));
    }
    const fits = typeof text === 'string' && pattern.test(text);
    await report(fits ? 'successProcess' : 'errorProcess');
    return fits;
  };

export const regexTest = regexTestBuilder(true);
export const regexTest2 = regexTestBuilder();
