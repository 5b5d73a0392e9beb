import type { Printer } from '../../../platform/contracts';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** `error` answers a wrong address, `onError` a failed print: stored steps wire either. */
export const printRemotePDF =
  (printer: Printer): FunctionType<'uri', 'success' | 'error' | 'onError'> =>
  async ({ entryVars: { uri }, report }) => {
    if (typeof uri !== 'string') return report('error', 'uri is not a string');
    try {
      await printer.printPdf(uri);
    } catch (error) {
      return report('onError', textOf(error));
    }
    return report('success');
  };
