/**
 * The images that ship with the app. Controls name one by its stored file name;
 * the comment says what it shows.
 */
export const imageStaticSourcesByFileName: Record<string, number> = {
  /** A calendar page, for the appointments on the dashboard. */
  'u1vz2kugcw7G9AZsv4uJVt.png': require('./u1vz2kugcw7G9AZsv4uJVt.png'),
  /** An empty receipt, where none is attached yet. */
  '2jJ63KxXo81EJNEFzeere5.png': require('./2jJ63KxXo81EJNEFzeere5.png'),
  /** The logo with the app's name, for header bars. */
  '9V6XH3ib8sqVcFysuXyewC.png': require('./9V6XH3ib8sqVcFysuXyewC.png'),
  '77MvmoRxXzr99yPy6xJ8ZK.png': require('./77MvmoRxXzr99yPy6xJ8ZK.png'),
  /** A professional and the day's appointments, for the welcome page. */
  '7sh2fp7fPnyYrU4PTge5dT.png': require('./7sh2fp7fPnyYrU4PTge5dT.png'),
  /** The same grey figure for everybody without a photo. */
  'b14uJFWxmAz2j8dGPzHkHo.png': require('./b14uJFWxmAz2j8dGPzHkHo.png'),
  'ph3A9x2NkFPXGML5BVy1CH.png': require('./ph3A9x2NkFPXGML5BVy1CH.png'),
  'aVZNt7VVBMgYQccEbZoCDG.png': require('./aVZNt7VVBMgYQccEbZoCDG.png'),
  'sJyDEZ9u8mBUMUsFs935kT.png': require('./sJyDEZ9u8mBUMUsFs935kT.png'),
  /** The two accounts that money can be sent to: a bank, a wallet. */
  'pGpu854rmnGmEwD9jKSaL4.png': require('./pGpu854rmnGmEwD9jKSaL4.png'),
  'q5gnHQ3YvyQ6HHUSrMzPEt.png': require('./q5gnHQ3YvyQ6HHUSrMzPEt.png'),
  /** A map marker, an empty calendar and a conversation. No page shows them yet. */
  't6bxxzyDS2xhNcM2qBPyJM.png': require('./t6bxxzyDS2xhNcM2qBPyJM.png'),
  'igMQSPKRVSyp2bfZFgPBhR.png': require('./igMQSPKRVSyp2bfZFgPBhR.png'),
  'rmK7Tk3xUiBS2Fs1HoCmQF.png': require('./rmK7Tk3xUiBS2Fs1HoCmQF.png'),
  /** On the wallet: between the card's two halves, and above the word "Recargar". */
  'walletCard.png': require('./walletCard.png'),
  'recharge.png': require('./recharge.png'),
  /** A quiet ground for pages that want one. */
  'pageBackground.png': require('./pageBackground.png'),
};

export const mapMarker: number = require('./t6bxxzyDS2xhNcM2qBPyJM.png');
export const videoPlaceholder: number = require('./videoPlaceholder.png');
