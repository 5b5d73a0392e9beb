import { messageOf, readNumber, textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import type { Device } from '../device';

/** Opens the maps app with the way to a point. */
export const openGeoMap =
  ({
    links,
    platformOS,
  }: Pick<Device, 'links' | 'platformOS'>): FunctionType<'latitude' | 'longitude', 'success' | 'onError'> =>
  async ({ entryVars, report }) => {
    const fail = (message: string) => report('onError', message);
    const latitude = readNumber(entryVars.latitude);
    if (latitude === undefined) return fail('Latitude value should be a number or a string');
    const longitude = readNumber(entryVars.longitude);
    if (longitude === undefined) return fail('Longitude value should be a number or a string');
    const destination = `${latitude},${longitude}`;
    try {
      await links.open(
        platformOS === 'ios'
          ? `maps:?daddr=@${destination}`
          : `https://maps.google.com/maps?daddr=${destination}()`,
      );
    } catch (error) {
      return fail(messageOf(error));
    }
    return report('success', {
      latitude: textOf(latitude),
      longitude: textOf(longitude),
    });
  };
