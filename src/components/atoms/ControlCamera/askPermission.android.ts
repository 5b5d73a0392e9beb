import { PermissionsAndroid, type Rationale } from 'react-native';

/** The words are shown when the user has refused before. */
export const askPermission = async (words: Rationale): Promise<boolean> =>
  (await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, words)) ===
  PermissionsAndroid.RESULTS.GRANTED;
