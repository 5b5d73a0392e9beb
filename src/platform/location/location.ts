import * as ExpoLocation from 'expo-location';
import { Alert, Platform } from 'react-native';
import type { Location, Position } from '../contracts';
import { withTimeLimit } from '../timeLimits';
import { shareRequest } from './sharedRequest';

type Request = Parameters<Location['getPosition']>[0];

const accuracies = {
  low: ExpoLocation.Accuracy.Low,
  balanced: ExpoLocation.Accuracy.Balanced,
  high: ExpoLocation.Accuracy.High,
};

/** Android wants a reason before it asks again after a refusal; iOS shows the app's own text by itself. */
async function explain({ title, message }: Request): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  const { status, canAskAgain } = await ExpoLocation.getForegroundPermissionsAsync();
  if (status !== ExpoLocation.PermissionStatus.DENIED || !canAskAgain) return true;
  return new Promise((resolve) => {
    Alert.alert(
      title || 'Access your location',
      message || 'We need your location in order to function properly',
      [
        { text: 'Cancel', onPress: () => resolve(false) },
        { text: 'OK', onPress: () => resolve(true) },
      ],
      { onDismiss: () => resolve(false) },
    );
  });
}

async function findPosition(request: Request): Promise<Position> {
  const isAllowed =
    (await explain(request)) && (await ExpoLocation.requestForegroundPermissionsAsync()).granted;
  if (!isAllowed) throw new Error('Location permission was denied');
  const { coords } = await withTimeLimit(
    'position',
    ExpoLocation.getCurrentPositionAsync({ accuracy: accuracies[request.accuracy ?? 'balanced'] }),
    () => Promise.reject(new Error('Location request timed out')),
  );
  return { latitude: coords.latitude, longitude: coords.longitude };
}

export const location = { getPosition: shareRequest(findPosition) } satisfies Location;
