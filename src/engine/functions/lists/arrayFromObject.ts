import type { FunctionType } from '../contract';

/** The values of a record as a list. */
export const arrayFromObject: FunctionType<'object', never> = ({ entryVars: { object } }) =>
  typeof object === 'object' && object !== null ? Object.values(object) : [];
