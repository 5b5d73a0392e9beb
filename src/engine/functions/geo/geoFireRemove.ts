/*
 * Deletes one point from the index of a group. The index is built before `storeInIndex` waits for
 * a connection, so a bad group name fails at once.
 */
import type { FunctionType } from '../contract';
import { geoIndexOf, storeInIndex } from './geoIndex';

export const geoFireRemove: FunctionType<
  'keyLocation' | 'groupName',
  'successProcess' | 'errorProcess' | 'onWaiting'
> = async (call) => {
  const { entryVars, report, processor } = call;
  try {
    const index = geoIndexOf(processor, 'geoFireRemove', entryVars.groupName);
    await storeInIndex(call, () => index.remove(entryVars.keyLocation));
  } catch (error) {
    return report('errorProcess', error);
  }
  return report('successProcess');
};
