import type { FunctionType } from '../contract';
import type { GeoFire } from './GeoFire';
import { geoIndexOf } from './geoIndex';

export const geoFireGet: FunctionType<
  'keyLocation' | 'groupName',
  'successProcess' | 'noDataProcess' | 'errorProcess'
> = async ({ functionId, entryVars: { keyLocation, groupName }, callbacks, executeProcesses, processor }) => {
  let item: Awaited<ReturnType<GeoFire['get']>>;
  try {
    item = await geoIndexOf(processor, 'geoFireGet', groupName).get(keyLocation);
  } catch (error) {
    return executeProcesses(functionId, callbacks.errorProcess, error);
  }
  if (!item) return executeProcesses(undefined, callbacks.noDataProcess);
  const [latitude, longitude] = item.location;
  return executeProcesses(functionId, callbacks.successProcess, { latitude, longitude, data: item.data });
};
