/*
 * Checks a point and writes it to the index of its group under the given key. All checks run
 * before `storeInIndex`, so wrong input fails without waiting for a connection.
 */
import { readNumber, textOf, valueIsFilledText } from '../../core/values';
import type { FunctionType } from '../contract';
import { geoIndexOf, storeInIndex } from './geoIndex';

/** A ten-millionth of a degree is about a centimetre. */
const decimals = 7;

/**
 * Throws on an unreadable value, naming the coordinate. Otherwise it rounds: 19.432607712 becomes
 * the text "19.4326077" and then that number.
 */
function coordinateOf(name: string, value: unknown): number {
  const degrees = readNumber(value);
  if (degrees === undefined) throw new Error(`Invalid ${name} [${textOf(value)}]`);
  return Number(degrees.toFixed(decimals));
}

/** Stores or moves one point. */
export const geoFireSet: FunctionType<
  'keyLocation' | 'latitude' | 'longitude' | 'groupName' | 'data',
  'successProcess' | 'errorProcess' | 'onWaiting'
> = async (call) => {
  const { entryVars, report, processor } = call;
  const { keyLocation, groupName, data } = entryVars;
  try {
    const index = geoIndexOf(processor, 'geoFireSet', groupName);
    const latitude = coordinateOf('latitude', entryVars.latitude);
    const longitude = coordinateOf('longitude', entryVars.longitude);
    if (!valueIsFilledText(keyLocation)) throw new Error('Key location must to be an string');
    // Empty data of any kind, also 0 or false, is passed on as undefined.
    await storeInIndex(call, () => index.set(keyLocation, [latitude, longitude], data || undefined));
  } catch (error) {
    return report('errorProcess', textOf(error));
  }
  return report('successProcess');
};
