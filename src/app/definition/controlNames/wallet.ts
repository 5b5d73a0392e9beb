import { box, field, picture, words } from './kinds';

/** The wallet's controls that its steps fill, mark, show and hide. */

export const card = {
  title: words('6bb4a840-20d4-11ec-8ec3-05a7227da904'),
  balanceBlock: box('6bb4a841-20d4-11ec-8ec3-05a7227da904'),
  balance: words('6bb4a843-20d4-11ec-8ec3-05a7227da904'),
  periodBlock: box('6bb4a844-20d4-11ec-8ec3-05a7227da904'),
  start: words('6bb4a847-20d4-11ec-8ec3-05a7227da904'),
  end: words('6bb4a849-20d4-11ec-8ec3-05a7227da904'),
  underReview: words('6bb4a84e-20d4-11ec-8ec3-05a7227da904'),
};

export const filterRow = box('6bb4a84f-20d4-11ec-8ec3-05a7227da904');

export const filterButtons = {
  processed: box('6bb4a851-20d4-11ec-8ec3-05a7227da904'),
  consumptions: box('6bb4a855-20d4-11ec-8ec3-05a7227da904'),
  pending: box('6bb4a859-20d4-11ec-8ec3-05a7227da904'),
  rejected: box('6bb4a85d-20d4-11ec-8ec3-05a7227da904'),
};
export type FilterName = keyof typeof filterButtons;

export const transactions = box('6bb4a860-20d4-11ec-8ec3-05a7227da904');

/** The ids in the sample row of the list. Every transaction's row is a copy of it. */
export const transactionRow = {
  date: '6bb4a866-20d4-11ec-8ec3-05a7227da904',
  kind: '6bb4a867-20d4-11ec-8ec3-05a7227da904',
  amount: '6bb4a868-20d4-11ec-8ec3-05a7227da904',
  details: '6bb4a86a-20d4-11ec-8ec3-05a7227da904',
};

/** The bottom sheet with one transaction. */
export const sheet = {
  amount: words('6bb4cf60-20d4-11ec-8ec3-05a7227da904'),
  date: words('6bb4cf62-20d4-11ec-8ec3-05a7227da904'),
  consumption: box('6bb4cf63-20d4-11ec-8ec3-05a7227da904'),
  recharge: box('6bb4cf71-20d4-11ec-8ec3-05a7227da904'),
  status: words('wallet:sheetStatus'),
  kind: words('6bb4f669-20d4-11ec-8ec3-05a7227da904'),
  receiptTitle: words('wallet:receiptTitle'),
  receipt: { id: 'wallet:receipt', tag: 'webView' },
};

/** Controls of the recharge page that steps read, fill or change. */

export const recharge = {
  offers: box('9ca530f3-20d4-11ec-8ec3-05a7227da904'),
  receiptNumber: field('9ca53101-20d4-11ec-8ec3-05a7227da904'),
  receipt: picture('9ca53114-20d4-11ec-8ec3-05a7227da904'),
};

/** The sample card of the offers: every offer is shown in a copy of it. */
export const offerCard = {
  card: 'recharge:offer',
  name: 'recharge:offer:name',
  duration: 'recharge:offer:duration',
  price: 'recharge:offer:price',
};

/** Where the professional transfers the money to, by the names that the settings give the details. */
export const accounts = {
  Cuenta_Logo_Banco: picture('recharge:bank:logo'),
  Cuenta_Numero_Banco: words('recharge:bank:number'),
  Cuenta_Nombre_Banco: words('recharge:bank:holder'),
  Cuenta_Logo_Billetera: picture('recharge:wallet:logo'),
  Cuenta_Numero_Billetera: words('recharge:wallet:number'),
  Cuenta_Nombre_Billetera: words('recharge:wallet:holder'),
};

/** For an account without a logo of its own. */
export const plainLogos = {
  Cuenta_Logo_Banco: { fileName: 'pGpu854rmnGmEwD9jKSaL4.png' },
  Cuenta_Logo_Billetera: { fileName: 'q5gnHQ3YvyQ6HHUSrMzPEt.png' },
};

/** What the receipt's place shows until there is a receipt. */
export const noReceipt = { fileName: '2jJ63KxXo81EJNEFzeere5.png' };
