/*
 * Declares the contracts of the wallet's processes, from listing offers and payment accounts,
 * through checking and saving a recharge, to showing the subscription and the transactions. A
 * caller fills the named inputs and handles the named outcomes; an empty `outcomes` list means
 * that the process reports nothing back by name. The bodies stand in the step files that the
 * comments between the entries point to, and `index.ts` merges the record into `processes`.
 */
import type { ProcessSignature } from '../vocabulary';

/**
 * Input names are matched as spelled, and similar processes differ: `checkRecharge` takes
 * `Monto_a_Recargar` and `N_Operacion`, `saveRecharge` takes `Monto_Recarga` and `N_Operaion`.
 * Inputs put together for one therefore don't fit the other. `walletRecharges` needs a `Status`
 * besides `ID_Conductor`, `walletConsumptions` the id alone. The id of `rechargeApproved` is also
 * listed in `pushProcesses`, so a push message can start it, and it declares no inputs that such a
 * message would have to fill.
 */
export const wallet = {
  // steps/wallet/expiry.ts
  switchHoursOff: {
    id: 'appp_3mztpcwv1N23ermUbKPxYE',
    name: 'Deshabilitar_Horarios',
    inputs: ['ID_Profesionista', 'Status_Horarios'],
    outcomes: ['Success'],
  },

  // steps/wallet/money.ts
  formatMoney: {
    id: 'fCjysNd5TksximJFPTEfgB',
    name: 'Formatear Moneda',
    inputs: ['Cantidad'],
    outcomes: ['Formato'],
  },

  // steps/wallet/recharge.ts
  subscriptionOffers: {
    id: 'appp_mrwU4eR2c1RAhQDkYoZRBz',
    name: '💲Suscripciones_',
    inputs: [],
    outcomes: ['Success'],
  },
  selectOffer: {
    id: '41HjxdGwGqRL2hZtTEu1So',
    name: 'Seleccionar_Boton',
    inputs: ['Boton', 'Padre'],
    outcomes: [],
  },
  showPaymentAccounts: {
    id: 'appp_aP6Qt5BP84T39L2bpLU7xG',
    name: '💲Wallet_Mostrar_Mformas_de_pago',
    inputs: [
      'Cuenta_Logo_Banco',
      'Cuenta_Logo_Billetera',
      'Cuenta_Nombre_Banco',
      'Cuenta_Nombre_Billetera',
      'Cuenta_Numero_Banco',
      'Cuenta_Numero_Billetera',
    ],
    outcomes: [],
  },

  // steps/wallet/sendRecharge.ts
  checkRecharge: {
    id: '19Pmbd2L1ztXFSG8LAjE5t',
    name: '💲Validar__Datos_Recarga',
    inputs: ['Comprobante', 'Detalle_Suscripcion', 'Monto_a_Recargar', 'N_Operacion', 'Tipo_Recarga'],
    outcomes: ['Success'],
  },
  saveRecharge: {
    id: 'bHFeiXFwUm2SsUTjafUUZB',
    name: 'Guardar_Suscripcion',
    inputs: ['Comprobante', 'Detalle_Suscripcion', 'Monto_Recarga', 'N_Operaion', 'Tipo_Recarga'],
    outcomes: ['Success'],
  },

  // steps/wallet/subscription.ts
  showSubscription: {
    id: 'jvjJhUTVgocDRsbt2mF6Xw',
    name: '💲Detalle_Suscripcion_HU',
    inputs: [
      'Container_Saldo',
      'Container_Suscripcion',
      'Fin',
      'ID_Usuario',
      'Inicio',
      'Modalidad',
      'Modalidad_Text',
      'Text_Saldo',
    ],
    outcomes: [],
  },

  // steps/wallet/transactions.ts
  walletRecharges: {
    id: 'r4N8b1LHPjUH9qTAsD8EWr',
    name: '💲Wallet_Recrgas_Solicitud',
    inputs: ['ID_Conductor', 'Status'],
    outcomes: ['Success'],
  },
  walletConsumptions: {
    id: '8g5SqPkP9ScTtSCfLMeqPP',
    name: '💲Wallet_Consumos',
    inputs: ['ID_Conductor'],
    outcomes: ['Success'],
  },
  longDate: {
    id: 'wpGNxmphnHtkTcAsRmBf1V',
    name: 'fecha',
    inputs: ['Timestamp'],
    outcomes: ['Fecha_Larga'],
  },
  addTransactions: {
    id: 'uGqnupQaDzKCxQveCL8wvT',
    name: '💲Wallet_ADD_Solicitud',
    inputs: ['Data'],
    outcomes: [],
  },
  transactionSheet: {
    id: '91WvUL6ee7pV3bYoGqa2JR',
    name: 'Detalle_Sheet',
    inputs: ['Data'],
    outcomes: [],
  },

  // steps/wallet/wallet.ts
  pendingBalance: {
    id: 'wDLqoNPtjDHxiypGjRSkwQ',
    name: '💲Wallet_Saldo_Pendiente',
    inputs: ['Saldo'],
    outcomes: ['Success'],
  },
  chooseElement: {
    id: 'frcBZcmbKXVmCbojFJQpCw',
    name: 'Elegir elemento',
    inputs: ['Elegido', 'Padre'],
    outcomes: [],
  },
  rechargeApproved: {
    id: 'appp_eqZEVdEUPbL9jekkC8TdAa',
    name: 'RecargaAprobada',
    inputs: [],
    outcomes: [],
  },
} as const satisfies Record<string, ProcessSignature>;
