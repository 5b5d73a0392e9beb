import { valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';

/** The names of a record's members, or the positions of a list's; of anything else, none. */
export const objectKeys: FunctionType<'object', never> = ({ entryVars: { object } }) =>
  valueIsObject(object) ? Object.keys(object) : [];
