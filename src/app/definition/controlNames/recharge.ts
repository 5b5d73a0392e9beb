import { box, field, picture, words } from './kinds';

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

/** What the receipt's place shows until there is a receipt. */
export const noReceipt = { fileName: '2jJ63KxXo81EJNEFzeere5.png' };
