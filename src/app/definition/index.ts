import type { BuildOrders } from '../../engine/core/model';
import { settings } from '../../settings';
import { accountDeletionPage } from '../pages/account/accountDeletion';
import { landingPage } from '../pages/account/landing';
import { passwordRecoveryPage } from '../pages/account/passwordRecovery';
import { signInPage } from '../pages/account/signIn';
import { signUpPage } from '../pages/account/signUp';
import { startPage } from '../pages/account/start';
import { underReviewPage } from '../pages/account/underReview';
import { appointmentPage } from '../pages/appointments/appointment';
import { appointmentBriefPage } from '../pages/appointments/appointmentBrief';
import { dashboardPage } from '../pages/appointments/dashboard';
import { ratingPage } from '../pages/appointments/rating';
import { chatPage } from '../pages/chat/chat';
import { chatsPage } from '../pages/chat/chats';
import { notificationsPage } from '../pages/chat/notifications';
import { firstHoursPage } from '../pages/hours/firstHours';
import { hoursPage } from '../pages/hours/hours';
import { sessionLengthPage } from '../pages/hours/sessionLength';
import { weekdayHoursPage } from '../pages/hours/weekdayHours';
import { weekOverviewPage } from '../pages/hours/weekOverview';
import { workingDaysPage } from '../pages/hours/workingDays';
import { profilePage } from '../pages/profile/profile';
import { statisticsPage } from '../pages/profile/statistics';
import { addressMapPage } from '../pages/registration/addressMap';
import { addressSearchPage } from '../pages/registration/addressSearch';
import { registrationPage } from '../pages/registration/registration';
import { sideMenu } from '../pages/shared/sideMenu';
import { rechargePage } from '../pages/wallet/recharge';
import { walletPage } from '../pages/wallet/wallet';
import { apis } from './apis';
import { emptyProcesses } from './blanks';
import { pages } from './names';
import { processes } from './processes';
import { accountStatusProcesses, unusedAccountStatusSteps } from './steps/account/accountStatus';
import { redirectProcesses, unusedRedirectSteps } from './steps/account/redirect';
import { unusedSignOutSteps } from './steps/account/signOut';
import { unusedUserBlockSteps, userBlockProcesses } from './steps/account/userBlock';
import { appointmentProcesses } from './steps/appointments/appointment';
import {
  appointmentActionProcesses,
  unusedAppointmentActionSteps,
} from './steps/appointments/appointmentActions';
import { unusedAppointmentListSteps } from './steps/appointments/appointmentLists';
import {
  appointmentReviewProcesses,
  unusedAppointmentReviewSteps,
} from './steps/appointments/appointmentReview';
import { dashboardProcesses, unusedDashboardSteps } from './steps/appointments/dashboard';
import { periodTabProcesses } from './steps/appointments/periodTabs';
import { ratingProcesses } from './steps/appointments/rating';
import { chatProcesses } from './steps/chat/chat';
import { unusedChatSteps } from './steps/chat/chats';
import { noticeProcesses, unusedNoticeSteps } from './steps/chat/notices';
import { firstHoursProcesses } from './steps/hours/firstHours';
import { hoursProcesses, unusedHoursSteps } from './steps/hours/hours';
import { sessionLengthProcesses, unusedSessionLengthSteps } from './steps/hours/sessionLength';
import { unusedProfilePhotoSteps } from './steps/profile/profilePhoto';
import { unusedStatisticsSteps } from './steps/profile/statistics';
import { addressProcesses, unusedAddressSteps } from './steps/registration/address';
import { countryCodeProcesses } from './steps/registration/countryCode';
import {
  earlierRegistrationProcesses,
  unusedEarlierRegistrationSteps,
} from './steps/registration/earlierRegistration';
import { registrationProcesses } from './steps/registration/registration';
import { sendRegistrationProcesses } from './steps/registration/sendRegistration';
import { photoProcesses, unusedPhotoSteps } from './steps/shared/photo';
import { searchIndexProcesses } from './steps/shared/searchIndex';
import { unusedSupportSteps } from './steps/shared/support';
import { moneyProcesses, unusedMoneySteps } from './steps/wallet/money';
import { rechargeProcesses } from './steps/wallet/recharge';
import { sendRechargeProcesses, unusedSendRechargeSteps } from './steps/wallet/sendRecharge';
import { subscriptionProcesses, unusedSubscriptionSteps } from './steps/wallet/subscription';
import { transactionProcesses } from './steps/wallet/transactions';
import { unusedWalletSteps, walletProcesses } from './steps/wallet/wallet';
import { cardProcesses, unusedCardSteps } from './unused/cards';
import { straySteps } from './unused/strays';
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
  googleApis: { googleApiKey: settings.googleKey },
  // A calm blue-green for what goes well and the main actions, a warm rose for what needs attention.
  palette: { shadeBases: { primary: '#c2496b', secondary: '#23818a', black: 'black' } },
  menus: { sideMenu },
  names: Object.fromEntries([
    ...Object.entries(pages).map(([name, id]) => [id, name]),
    ...Object.entries(processes).map(([name, { id }]) => [id, name]),
  ]),
  pages: [
    startPage,
    landingPage,
    signInPage,
    signUpPage,
    passwordRecoveryPage,
    registrationPage,
    addressSearchPage,
    addressMapPage,
    underReviewPage,
    accountDeletionPage,
    dashboardPage,
    appointmentPage,
    appointmentBriefPage,
    ratingPage,
    hoursPage,
    firstHoursPage,
    workingDaysPage,
    sessionLengthPage,
    weekOverviewPage,
    weekdayHoursPage,
    chatsPage,
    chatPage,
    notificationsPage,
    statisticsPage,
    profilePage,
    walletPage,
    rechargePage,
  ],
  processBodies: [
    ...registrationProcesses,
    ...countryCodeProcesses,
    ...photoProcesses,
    ...addressProcesses,
    ...sendRegistrationProcesses,
    ...earlierRegistrationProcesses,
    ...searchIndexProcesses,
    ...userBlockProcesses,
    ...redirectProcesses,
    ...accountStatusProcesses,
    ...dashboardProcesses,
    ...periodTabProcesses,
    ...appointmentProcesses,
    ...appointmentActionProcesses,
    ...appointmentReviewProcesses,
    ...ratingProcesses,
    ...hoursProcesses,
    ...firstHoursProcesses,
    ...sessionLengthProcesses,
    ...chatProcesses,
    ...noticeProcesses,
    ...walletProcesses,
    ...transactionProcesses,
    ...subscriptionProcesses,
    ...moneyProcesses,
    ...rechargeProcesses,
    ...sendRechargeProcesses,
    ...cardProcesses,
  ],
  emptyProcesses,
  unusedSteps: [
    ...unusedPhotoSteps,
    ...unusedAddressSteps,
    ...unusedEarlierRegistrationSteps,
    ...unusedUserBlockSteps,
    ...unusedRedirectSteps,
    ...unusedSignOutSteps,
    ...unusedSupportSteps,
    ...unusedAccountStatusSteps,
    ...unusedAppointmentListSteps,
    ...unusedDashboardSteps,
    ...unusedAppointmentReviewSteps,
    ...unusedAppointmentActionSteps,
    ...unusedHoursSteps,
    ...unusedSessionLengthSteps,
    ...unusedChatSteps,
    ...unusedNoticeSteps,
    ...unusedStatisticsSteps,
    ...unusedProfilePhotoSteps,
    ...unusedWalletSteps,
    ...unusedSubscriptionSteps,
    ...unusedMoneySteps,
    ...unusedSendRechargeSteps,
    ...unusedCardSteps,
    ...straySteps,
  ],
});
