/*
 * Writes many points into one index side by side, finding each location by the same dotted path
 * within its entry. The entry's key in the collection becomes the point's key.
 */
import { getValueByPathFromUnknown, textOf, valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';
import { geoIndexOf, looseNumber, storeInIndex } from './geoIndex';

/** Stores a point for every entry of a collection. A wrong entry is reported, the others are stored all the same. */
export const geoFireSetMultiple: FunctionType<
  'collection' | 'pathToLocation' | 'groupName',
  'successProcess' | 'errorProcess' | 'onWaiting'
> = async (call) => {
  const { entryVars, report, processor } = call;
  const { collection, pathToLocation, groupName } = entryVars;
  try {
    if (typeof pathToLocation !== 'string') {
      throw new Error(`Invalid pathToLocation ${textOf(pathToLocation)}`);
    }
    if (!valueIsObject(collection)) throw new Error(`Invalid collection ${textOf(collection)}`);
    // "address.location" gives two steps, to which `latitude` or `longitude` is added. An empty
    // path reads them from the entry itself.
    const path = pathToLocation.split('.').filter(Boolean);
    const index = geoIndexOf(processor, 'geoFireSetMultiple', groupName);
    const store = async ([key, entry]: [string, unknown]) => {
      const latitude = looseNumber(getValueByPathFromUnknown(entry, [...path, 'latitude']));
      const longitude = looseNumber(getValueByPathFromUnknown(entry, [...path, 'longitude']));
      if (latitude === undefined || longitude === undefined) throw new Error('Invalid format for location');
      if (key) await index.set(key, [latitude, longitude]);
    };
    // `store` is async, so a wrong entry rejects its own promise and `map` still starts the rest.
    // `Promise.all` rejects with the first failure, so several wrong entries give one error.
    await storeInIndex(call, () => Promise.all(Object.entries(collection).map(store)));
  } catch (error) {
    return report('errorProcess', error);
  }
  return report('successProcess');
};
