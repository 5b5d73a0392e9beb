import type { Clipboard } from '../../../platform/contracts';
import { textOf, valueIsNumber, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';

/** `onSucess` is the stored spelling. */
export const copyClipboard =
  (clipboard: Clipboard): FunctionType<'value', 'onSucess' | 'onError'> =>
  async ({ functionId, entryVars: { value }, callbacks, executeProcesses }) => {
    if (!valueIsString(value) && !valueIsNumber(value)) {
      return executeProcesses(functionId, callbacks.onError, 'Invalid value');
    }
    try {
      await clipboard.copy(textOf(value));
    } catch (error) {
      return executeProcesses(functionId, callbacks.onError, error);
    }
    return executeProcesses(undefined, callbacks.onSucess);
  };
