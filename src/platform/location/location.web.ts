/*
 * Turns the browser's position callbacks into a promise. Calls made while one is running share its
 * answer, and so also the accuracy that the first caller asked for.
 */
import type { Location, Position } from '../contracts';
import { timeLimits } from '../timeLimits';
import { shareRequest } from './sharedRequest';

type Request = Parameters<Location['getPosition']>[0];

const findPosition = ({ accuracy }: Request) =>
  new Promise<Position>((resolve, reject) => {
    // "low", "balanced" and no accuracy at all come to the same here.
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ message }) => reject(new Error(message)),
      { enableHighAccuracy: accuracy === 'high', timeout: timeLimits.position },
    );
  });

export const location = { getPosition: shareRequest(findPosition) } satisfies Location;
