/*
 * Looks up one point by its key in the index of a group and reports its coordinates and data; a
 * key without an item ends in `noDataProcess`.
 */
import type { FunctionType } from '../contract';
import type { GeoFire } from './GeoFire';
import { geoIndexOf } from './geoIndex';

export const geoFireGet: FunctionType<
  'keyLocation' | 'groupName',
  'successProcess' | 'noDataProcess' | 'errorProcess'
> = async ({ entryVars: { keyLocation, groupName }, report, processor }) => {
  let item: Awaited<ReturnType<GeoFire['get']>>;
  try {
    // `geoIndexOf` throws without a project id, so it stays inside the `try`.
    item = await geoIndexOf(processor, 'geoFireGet', groupName).get(keyLocation);
  } catch (error) {
    return report('errorProcess', error);
  }
  if (!item) return report('noDataProcess');
  const [latitude, longitude] = item.location;
  return report('successProcess', { latitude, longitude, data: item.data });
};
