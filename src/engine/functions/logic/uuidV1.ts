/*
 * Returns a new id from `makeTimeUuid`; it takes no inputs and reports nothing.
 */
import { makeTimeUuid } from '../../core/timeUuid';
import type { FunctionType } from '../contract';

export const uuidV1: FunctionType<never, never> = () => makeTimeUuid();
