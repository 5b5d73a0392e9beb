import * as ExpoLocation from 'expo-location';
import { Alert, AppState, Platform } from 'react-native';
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
  // Behind another app Android drops the question, and nobody would ever answer.
  if (AppState.currentState !== 'active') return false;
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

/**
 * People may allow an approximate position only, up to kilometres away. Low accuracy is asked for where an
 * address is written down unseen, and one that is further away than so many metres would be another street's.
 */
const vaguest = 1000;

const timedOut = () => Promise.reject(new Error('Location request timed out'));

const findCoordinates = shareRequest(async (request: Request) => {
  const isAllowed =
    (await explain(request)) && (await ExpoLocation.requestForegroundPermissionsAsync()).granted;
  if (!isAllowed) throw new Error('Location permission was denied');
  // Android asks whoever has the location switched off, and behind its question no time counts. Without Google's
  // services it neither asks nor answers.
  await withTimeLimit('position', ExpoLocation.enableNetworkProviderAsync(), timedOut);
  const { coords } = await withTimeLimit(
    'position',
    ExpoLocation.getCurrentPositionAsync({ accuracy: accuracies[request.accuracy ?? 'balanced'] }),
    timedOut,
  );
  return coords;
});

async function getPosition(request: Request): Promise<Position> {
  const { latitude, longitude, accuracy } = await findCoordinates(request);
  if (request.accuracy === 'low' && accuracy && accuracy > vaguest)
    throw new Error('The position is too vague');
  return { latitude, longitude };
}

export const location = { getPosition } satisfies Location;
