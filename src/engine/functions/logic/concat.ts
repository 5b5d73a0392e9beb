import { textOf, valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';

/** The texts joined in order; one that is missing adds nothing. */
export const concat: FunctionType<'value1' | 'value2' | 'value3' | 'valueDynamic', never> = ({
  entryVars: { value1, value2, value3, valueDynamic },
}) =>
  [
    ...[value1, value2, value3].filter((value) => value !== undefined),
    ...(valueIsRecord(valueDynamic) ? Object.values(valueDynamic) : []),
  ]
    .map(textOf)
    .join('');
