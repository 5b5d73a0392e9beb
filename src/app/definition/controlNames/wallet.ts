import { box, field, words } from './kinds';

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

/** The fields of a page for payment cards, which the app doesn't have. */
export const paymentCardFields = {
  number: field('3b4763fd-af6a-11ea-9d8d-b5cd3eda5f56'),
  securityCode: field('3b476401-af6a-11ea-9d8d-b5cd3eda5f56'),
  expiry: field('3b476403-af6a-11ea-9d8d-b5cd3eda5f56'),
  postalCode: field('3b476406-af6a-11ea-9d8d-b5cd3eda5f56'),
  holder: field('3b476409-af6a-11ea-9d8d-b5cd3eda5f56'),
};
