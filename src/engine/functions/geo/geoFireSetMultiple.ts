import { getValueByPathFromUnknown, textOf, valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';
import { geoIndexOf, looseNumber } from './geoIndex';

/** Stores a point for every entry of a collection. A wrong entry is reported, the others are stored all the same. */
export const geoFireSetMultiple: FunctionType<
  'collection' | 'pathToLocation' | 'groupName',
  'successProcess' | 'errorProcess'
> = async ({ entryVars, report, processor }) => {
  const { collection, pathToLocation, groupName } = entryVars;
  try {
    if (typeof pathToLocation !== 'string') {
      throw new Error(`Invalid pathToLocation ${textOf(pathToLocation)}`);
    }
    if (!valueIsObject(collection)) throw new Error(`Invalid collection ${textOf(collection)}`);
    const path = pathToLocation.split('.').filter(Boolean);
    const index = geoIndexOf(processor, 'geoFireSetMultiple', groupName);
    await Promise.all(
      Object.entries(collection).map(async ([key, entry]) => {
        const latitude = looseNumber(getValueByPathFromUnknown(entry, [...path, 'latitude']));
        const longitude = looseNumber(getValueByPathFromUnknown(entry, [...path, 'longitude']));
        if (latitude === undefined || longitude === undefined) throw new Error('Invalid format for location');
        if (key) await index.set(key, [latitude, longitude]);
      }),
    );
  } catch (error) {
    return report('errorProcess', error);
  }
  return report('successProcess');
};
