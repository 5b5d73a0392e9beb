/*
 * Chooses the browser's messaging once, as the module loads; without Firebase settings it is the
 * local backend's, with its token in `keyValueStore`.
 */
import { settings } from '../../settings';
import type { MessagingService } from '../contracts';
import { keyValueStore } from '../storage/keyValueStore';
import { noMessaging } from './connectFirebase';
import { connectLocalMessaging } from './localMessaging';

/** A real Firebase project sends no messages to browsers. */
export const messaging = (
  settings.firebase
    ? noMessaging
    : connectLocalMessaging({
        backendUrl: settings.backendUrl,
        storage: keyValueStore,
        // A hidden tab's messages go to the background handler, not to the listeners.
        isInBackground: () => document.visibilityState === 'hidden',
      })
) satisfies MessagingService;
