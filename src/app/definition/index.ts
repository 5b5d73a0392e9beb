import type { BuildOrders } from '../../engine/core/model';
import { settings } from '../../settings';
import { accountDeletionPage } from '../pages/accountDeletion';
import { addressMapPage } from '../pages/addressMap';
import { addressSearchPage } from '../pages/addressSearch';
import { appointmentPage } from '../pages/appointment';
import { appointmentBriefPage } from '../pages/appointmentBrief';
import { chatPage } from '../pages/chat';
import { chatsPage } from '../pages/chats';
import { dashboardPage } from '../pages/dashboard';
import { firstHoursPage } from '../pages/firstHours';
import { hoursPage } from '../pages/hours';
import { landingPage } from '../pages/landing';
import { notificationsPage } from '../pages/notifications';
import { passwordRecoveryPage } from '../pages/passwordRecovery';
import { profilePage } from '../pages/profile';
import { ratingPage } from '../pages/rating';
import { rechargePage } from '../pages/recharge';
import { registrationPage } from '../pages/registration';
import { sessionLengthPage } from '../pages/sessionLength';
import { sideMenu } from '../pages/sideMenu';
import { signInPage } from '../pages/signIn';
import { signUpPage } from '../pages/signUp';
import { startPage } from '../pages/start';
import { statisticsPage } from '../pages/statistics';
import { underReviewPage } from '../pages/underReview';
import { walletPage } from '../pages/wallet';
import { weekdayHoursPage } from '../pages/weekdayHours';
import { weekOverviewPage } from '../pages/weekOverview';
import { workingDaysPage } from '../pages/workingDays';
import { apis } from './apis';
import { assemble } from './assemble';
import { emptyProcesses } from './blanks';
import { accountStatusProcesses, unusedAccountStatusSteps } from './steps/accountStatus';
import { addressProcesses, unusedAddressSteps } from './steps/address';
import { appointmentProcesses } from './steps/appointment';
import { appointmentActionProcesses, unusedAppointmentActionSteps } from './steps/appointmentActions';
import { unusedAppointmentListSteps } from './steps/appointmentLists';
import { appointmentReviewProcesses, unusedAppointmentReviewSteps } from './steps/appointmentReview';
import { cardProcesses, unusedCardSteps } from './steps/cards';
import { chatProcesses } from './steps/chat';
import { unusedChatSteps } from './steps/chats';
import { countryCodeProcesses } from './steps/countryCode';
import { dashboardProcesses, unusedDashboardSteps } from './steps/dashboard';
import { earlierRegistrationProcesses, unusedEarlierRegistrationSteps } from './steps/earlierRegistration';
import { firstHoursProcesses } from './steps/firstHours';
import { hoursProcesses, unusedHoursSteps } from './steps/hours';
import { moneyProcesses, unusedMoneySteps } from './steps/money';
import { noticeProcesses, unusedNoticeSteps } from './steps/notices';
import { periodTabProcesses } from './steps/periodTabs';
import { photoProcesses, unusedPhotoSteps } from './steps/photo';
import { unusedProfilePhotoSteps } from './steps/profilePhoto';
import { ratingProcesses } from './steps/rating';
import { rechargeProcesses } from './steps/recharge';
import { redirectProcesses, unusedRedirectSteps } from './steps/redirect';
import { registrationProcesses } from './steps/registration';
import { searchIndexProcesses } from './steps/searchIndex';
import { sendRechargeProcesses, unusedSendRechargeSteps } from './steps/sendRecharge';
import { sendRegistrationProcesses } from './steps/sendRegistration';
import { sessionLengthProcesses, unusedSessionLengthSteps } from './steps/sessionLength';
import { unusedSignOutSteps } from './steps/signOut';
import { unusedStatisticsSteps } from './steps/statistics';
import { straySteps } from './steps/strays';
import { subscriptionProcesses, unusedSubscriptionSteps } from './steps/subscription';
import { unusedSupportSteps } from './steps/support';
import { transactionProcesses } from './steps/transactions';
import { unusedUserBlockSteps, userBlockProcesses } from './steps/userBlock';
import { unusedWalletSteps, walletProcesses } from './steps/wallet';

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
