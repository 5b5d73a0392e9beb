/*
 * Builds a step that puts a text or a number on the clipboard as text and reports whether that
 * worked.
 */
import type { Clipboard } from '../../../platform/contracts';
import { textOf, valueIsNumber, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';

/** Definitions spell its success `onSucess`. */
export const copyClipboard =
  (clipboard: Clipboard): FunctionType<'value', 'onSucess' | 'onError'> =>
  async ({ entryVars: { value }, report }) => {
    // Tests the type, not truthiness: 0 is copied as "0", while null ends in `onError`.
    if (!valueIsString(value) && !valueIsNumber(value)) return report('onError', 'Invalid value');
    try {
      await clipboard.copy(textOf(value));
    } catch (error) {
      return report('onError', error);
    }
    return report('onSucess');
  };
