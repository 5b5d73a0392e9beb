import type { Binding, Slot } from './vocabulary';

/**
 * What steps keep across presses and pages, all in this one place. It ends with the session.
 * `steps/shared/memory.ts` has the steps that use it.
 */

const one = (key: string): Slot => ({ key });
/** One value for each client, appointment or the like. */
const each =
  (key: string) =>
  (entry: Binding): Slot => ({ key, entry });

export const memory = {
  /** By route: a press on it is being carried out. See `once`. */
  underWay: each('underWay'),
  /** By route: the picture that was chosen last. */
  latestPicture: each('latestPicture'),
  /** By notice to a client: a run is storing or sending it, or its push has arrived. */
  noticeInHand: each('noticeInHand'),

  // Account
  preparedForWork: one('preparedForWork'),
  askedForPush: one('askedForPush'),
  caughtUp: one('caughtUp'),
  /** The status by which the open page was chosen, and whether its changes are watched. */
  accountStatus: one('accountStatus'),
  statusWatched: one('statusWatched'),

  // Profile
  /** The photo that was chosen last, and the map on which an address was saved last: their pages may be opened anew meanwhile. */
  latestProfilePhoto: one('latestProfilePhoto'),
  latestOfficeMap: one('latestOfficeMap'),

  // Appointments
  /** The month that the dashboard's lists begin with, and whether they have had an answer for it. */
  listedMonth: one('listedMonth'),
  monthsAnswered: one('monthsAnswered'),
  /** The dashboard's tab. Without one it shows both months. */
  chosenPeriod: one('chosenPeriod'),
  /** The very day, week or month that the list below the tabs stands for. */
  listedPeriod: one('listedPeriod'),
  ratingAsked: one('ratingAsked'),
  /** Its rating is asked for before all others. */
  finishedLast: one('finishedLast'),
  /** By a tapped message: no page that opens by itself takes its place. */
  dashboardAskedFor: one('dashboardAskedFor'),

  // Wallet
  /** The day on which the end of the plan was looked after last. */
  planDay: one('planDay'),
  /** By route: the filter that the list stands for, and whether it was chosen by a press. */
  walletFilter: each('walletFilter'),
  filterPressed: each('filterPressed'),
  /** What the card is to show. See `withLatestMoney`. */
  latestBalance: one('latestBalance'),
  latestSum: one('latestSum'),
  /** By route: the currency could not be read. */
  noCurrency: each('noCurrency'),
  /** By route: there has been an answer to choose from. */
  offersLoaded: each('offersLoaded'),
  toldOfLowBalance: one('toldOfLowBalance'),
  /** One at a time, also when its page is opened anew. */
  sendingRecharge: one('sendingRecharge'),

  // Chat
  /** Whose messages the list shows, and for whom the words in the field are. */
  clientInChat: one('clientInChat'),
  /** Whose name and photo stand above them. The list of chats sets those before the page opens. */
  clientInHeader: one('clientInHeader'),
  /** By client: words that are neither sent nor in the field. */
  draft: each('draft'),
  /** By client: the message that was sent last, until it has its outcome. */
  latestMessage: each('latestMessage'),
  /** A press of "Enviar" is taking the words out of the field. */
  takingMessage: one('takingMessage'),
};
