import type { Location } from '../../../platform/contracts';
import { messageOf, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

const accuracies = { lowPower: 'low', balancedPowerAccuracy: 'balanced', highAccuracy: 'high' } as const;

const isAccuracy = (name: string): name is keyof typeof accuracies => Object.hasOwn(accuracies, name);

/** One fix of the device's position. Definitions spell the title's input `permissionRequestTile`. */
export const getLocation =
  (
    location: Location,
  ): FunctionType<
    'desiredAccuracy' | 'permissionRequestTile' | 'permissionRequestMessage',
    'geoSuccess' | 'geoError'
  > =>
  async ({ entryVars, report }) => {
    const accuracy = textOf(entryVars.desiredAccuracy || 'balancedPowerAccuracy');
    if (!isAccuracy(accuracy)) return report('geoError', `Invalid desiredAccuracy: ${accuracy}`);
    let position: { latitude: number; longitude: number };
    try {
      position = await location.getPosition({
        accuracy: accuracies[accuracy],
        title: textOf(entryVars.permissionRequestTile ?? ''),
        message: textOf(entryVars.permissionRequestMessage ?? ''),
      });
    } catch (error) {
      return report('geoError', messageOf(error));
    }
    const { latitude, longitude } = position;
    return report('geoSuccess', { longitude, latitude });
  };
