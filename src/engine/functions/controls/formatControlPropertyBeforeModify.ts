import { readNumber, valueIsNullOrUndef, valueIsString } from '../../core/values';
import { getControlsColorSpecificationByString } from '../colors';

const numbers = /^(zoom|region\.[^.]+|style\.border[^.]*Width|style\.[^.]+\.value)$/;
const colors = /^(style\.(background|color|borderColor|placeHolderColor|statusBarColor)|badge(Text)?Color)$/;

/**
 * The value in the form that control records keep at that property: steps pass
 * numbers and colours as texts. What a person typed or reads stays as it is.
 */
export function formatControlPropertyBeforeModify(property: string, value: unknown): unknown {
  // An absent text would show as "undefined".
  if (property === 'text') return valueIsNullOrUndef(value) ? '' : value;
  if (!valueIsString(value)) return value;
  if (colors.test(property)) {
    return getControlsColorSpecificationByString(value) ?? { type: 'custom', value };
  }
  // Some hold a word in a number's place, such as the "nowrap" of style.whiteSpace.value.
  return numbers.test(property) ? (readNumber(value) ?? value) : value;
}
