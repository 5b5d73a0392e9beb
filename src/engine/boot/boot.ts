import type { AppState, BackButton, Locale, SplashScreen } from '../../platform/contracts';
import type { GraphqlClient } from '../core/backend/graphql';
import type { BootServices } from './bootProcessor';

/** Everything that the entry file hands to the root component. */
export interface Boot extends BootServices {
  graphqlClient: GraphqlClient;
  appState: AppState;
  backButton: BackButton;
  splashScreen: SplashScreen;
  locale: Locale;
  notificationChannel: string;
  /** The processes that a push message may start. */
  pushProcesses: readonly string[];
}
