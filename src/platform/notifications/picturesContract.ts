import type { NotificationRequestInput } from 'expo-notifications';
import type { ShownNotification } from '../contracts';

/** Notifications with pictures, which the two phones show in ways of their own. */
export interface Pictures {
  /** `plain` is the notification as it would be without them. Rejects where they can't be shown. */
  show(notification: ShownNotification, plain: NotificationRequestInput): Promise<void>;
  onOpened(listener: (id: string | undefined, data: Record<string, unknown>) => void): () => void;
}
