import type { AppState, BackButton, Locale, Notifications, SplashScreen } from '../../platform/contracts';
import type { GraphqlClient } from '../core/backend/graphql';
import type { Device } from '../functions/device';
import type { BootServices } from './bootProcessor';

/** Everything that the entry file hands to the root component. */
export interface Boot extends BootServices, Pick<Device, 'secureStore' | 'socialSignIn'> {
  graphqlClient: GraphqlClient;
  notifications: Notifications;
  appState: AppState;
  backButton: BackButton;
  splashScreen: SplashScreen;
  locale: Locale;
  notificationChannel: string;
  /** The processes that a push message may start. */
  pushProcesses: readonly string[];
}
