import { PermissionsAndroid, Platform } from 'react-native';
import type { Files } from '../contracts';

const { READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;

/**
 * From Android 13 on the system refuses these permissions without asking, and
 * picked files can be read without them. Android 11 and 12 know only reading.
 */
const permissionsFor = (version: number) => {
  if (version >= 33) return [];
  return version >= 30 ? [READ_EXTERNAL_STORAGE] : [READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE];
};

export const requestAccess: Files['requestAccess'] = async (words) => {
  for (const permission of permissionsFor(Number(Platform.Version))) {
    const answer = await PermissionsAndroid.request(permission, {
      ...words,
      buttonNegative: 'Cancel',
      buttonPositive: 'OK',
    });
    if (answer !== PermissionsAndroid.RESULTS.GRANTED) return false;
  }
  return true;
};
