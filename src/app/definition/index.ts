import type { BuildOrders } from '../../engine/core/model';
import { googleApiKey } from '../../settings';
import { sideMenu } from '../pages/shared/sideMenu';
import { apis } from './apis';
import { pages } from './names';
import { processes } from './processes';
import { account } from './sections/account';
import { appointments } from './sections/appointments';
import { chat } from './sections/chat';
import { hours } from './sections/hours';
import { profile } from './sections/profile';
import { registration } from './sections/registration';
import { shared } from './sections/shared';
import { wallet } from './sections/wallet';
import { unused } from './unused';
import { assemble } from './vocabulary/assemble';

/** The app, as the engine reads it. */
export const buildOrders: BuildOrders = assemble({
  apis,
  configurations: {
    appIcon: 'icon.png',
    currentNotificationSoundId: 276849,
    loadingLottieSrc: 'loading.json',
  },
  fontFamily: 'Fira Sans',
  googleApis: { googleApiKey },
  // A deep slate for titles, captions and grounds; a calm blue-green for the main actions.
  palette: { shadeBases: { primary: '#4b5d7e', secondary: '#23818a', black: 'black' } },
  menus: { sideMenu },
  sections: [account, registration, appointments, hours, chat, profile, wallet, shared],
  unused,
  names: { pages, processes },
});
