import type { FunctionType } from '../contract';
import { geoIndexOf } from './geoIndex';

export const geoFireRemove: FunctionType<
  'keyLocation' | 'groupName',
  'successProcess' | 'errorProcess'
> = async ({ entryVars: { keyLocation, groupName }, report, processor }) => {
  try {
    await geoIndexOf(processor, 'geoFireRemove', groupName).remove(keyLocation);
  } catch (error) {
    return report('errorProcess', error);
  }
  return report('successProcess');
};
