import { valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';

/** The values of a record as a list. */
export const arrayFromObject: FunctionType<'object', never> = ({ entryVars: { object } }) =>
  valueIsObject(object) ? Object.values(object) : [];
