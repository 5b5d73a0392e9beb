/*
 * Picks the browser's messaging as the module loads; the local backend's keeps its token in
 * `localStorage`.
 */
import { settings } from '../settings';
import { noMessaging } from './connectFirebase';
import type { MessagingService } from './contracts';
import { connectLocalMessaging } from './localMessaging';

/** A real Firebase project sends no messages to browsers. */
export const messaging = (
  settings.firebase
    ? noMessaging
    : connectLocalMessaging({
        backendUrl: settings.backendUrl,
        storage: localStorage,
        // Asked when a message arrives, since a tab may be hidden or shown at any time.
        isInBackground: () => document.visibilityState === 'hidden',
      })
) satisfies MessagingService;
