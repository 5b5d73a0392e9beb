import { Camera } from 'expo-camera';
import type { Rationale } from 'react-native';

/** iPhones and browsers ask in words of their own. */
export const askPermission = async (_words: Rationale): Promise<boolean> =>
  (await Camera.requestCameraPermissionsAsync()).granted;
