/*
 * Keeps a fixed table of process signatures and turns a signature into the record that is stored
 * for it. The table is plain data: a readable key leads to an id, a stored name, and the names of
 * inputs and outcomes. `pushProcesses` takes its five ids from the table instead of repeating
 * them, so they follow a change there. `processRecord` joins one signature with the functions
 * handed to it and leaves out whatever the signature does not have. Nothing here runs a process or
 * changes the table.
 */
import type { AppProcess } from '../../engine/core/model';

/**
 * The app processes: named lists of steps that events and other steps run, with
 * the inputs that they take and the outcomes that they answer with. The steps
 * stand with their topic in `steps/`; the few without any are named in
 * `blanks.ts`.
 */
export interface ProcessSignature {
  /**
   * Identifies the process, where the stored name cannot: `fillUserBlock`, `fillUserBlock2` and
   * `fillUserBlock3` are all called 'datos de usuario' but have three different ids.
   * `processRecord` does not copy the id into its result, so whoever stores a record has to keep
   * the id beside it. The type asks for a string and no more. It accepts ids with and without the
   * 'appp_' beginning, and it would not notice two entries with the same id.
   */
  id: string;
  /** The stored name. Nothing looks a process up by it, and some share one. */
  name: string;
  /**
   * These strings become the keys of `inputData` exactly as written, with their spaces, capitals
   * and underscores: `cancelAppointment` takes 'id cita', while `finishAppointment` takes
   * 'ID_Cita'. Tidying one up therefore makes it another input. The list must be readonly here,
   * because `as const` turns the arrays of the table into readonly tuples, and those do not fit a
   * plain `string[]`. An empty list means that the process takes nothing, and its record then has
   * no `inputData` at all.
   */
  inputs: readonly string[];
  /**
   * The names of the possible answers, which become the keys of `callbacks`. Their spelling
   * differs from process to process and has to be looked up for each: `checkRecharge` has
   * 'Success', `timeLeftToWithdraw` has 'success', and `checkHours` has none. `checkPhone` pairs
   * 'Error' with 'Valido', but `checkClosingAfterOpening` pairs it with 'Exito'. With an empty
   * list the record gets no `callbacks` key, not an empty object.
   */
  outcomes: readonly string[];
  description?: string;
  /**
   * Left out by most entries, and `processRecord` then writes false, so the stored flag is always
   * a definite boolean. Four entries set it to true: `updateIndex`, `saveInIndex`,
   * `removeFromIndex` and `removeFromIndex2`. The record calls the flag `runingOnCloud`; that
   * spelling belongs to the stored form and is not the one to use in this table.
   */
  runsInCloud?: boolean;
}

/**
 * `satisfies` checks each entry against `ProcessSignature` without widening it, and `as const`
 * keeps the strings literal. Together they let a misspelt property fail to compile while
 * `processes.checkPhone.outcomes` still has the exact type of 'Error' and 'Valido'. Annotating the
 * table as a `Record<string, ProcessSignature>` instead would lose the keys, and `ProcessName`
 * would become plain `string`. The keys have to be unique, so processes with the same stored name
 * are told apart by a number: `redirectUser` and `redirectUser3` are both 'Redirigir usuario',
 * with different ids.
 */
export const processes = {
  checkRecharge: {
    id: '19Pmbd2L1ztXFSG8LAjE5t',
    name: '💲Validar__Datos_Recarga',
    inputs: ['Comprobante', 'Detalle_Suscripcion', 'Monto_a_Recargar', 'N_Operacion', 'Tipo_Recarga'],
    outcomes: ['Success'],
  },
  withdrawDeletion: {
    id: '1CRcFX9psRSnmTChw1qUkg',
    name: 'Solicitar restaurar cuenta',
    inputs: [],
    outcomes: [],
    description: 'Solicita al administrador restaurar la cuenta',
  },
  limitPlaceSearch: {
    id: '1bW2u31j15yoSESFiMTNEK',
    name: 'Modificar_Autocompletar',
    inputs: [],
    outcomes: [],
  },
  freeBookedHour: {
    id: '2R7xtmXbYH1z8Lm6qHyF7H',
    name: 'Eliminar_Cita_Hora',
    inputs: ['ID_Cita'],
    outcomes: ['Success'],
  },
  selectOffer: {
    id: '41HjxdGwGqRL2hZtTEu1So',
    name: 'Seleccionar_Boton',
    inputs: ['Boton', 'Padre'],
    outcomes: [],
  },
  openWaze: {
    id: '4P5EPLD8BVZyKyLQU44XhS',
    name: 'Waze',
    inputs: ['Latitude', 'Longitude'],
    outcomes: [],
  },
  fillUserBlock2: {
    id: '5sYvUua7qaL4Ch1AfSP6Kt',
    name: 'datos de usuario',
    inputs: [],
    outcomes: [],
  },
  redirectUser2: {
    id: '5taBa6izspeCE3SyXqJQSL',
    name: 'Redirigir usuario2',
    inputs: [],
    outcomes: [],
  },
  askForDeletion: {
    id: '6hMLTfyxPVpBb74ppsV7Jm',
    name: 'Solicitar Eliminar Cuenta',
    inputs: [],
    outcomes: [],
    description: 'Envia solicitud para eliminar cuenta y cambia status del usuario a Eliminar',
  },
  checkSubscriptionDate: {
    id: '7ErHp5Ck8FnYaSeadvcA8h',
    name: '💲 Consulta_Fecha_Wallet',
    inputs: ['ID_Conductor'],
    outcomes: ['Vencido', 'Vigente'],
  },
  countryCodes: {
    id: '87KXHwF13L9XLQMijp4Wfd',
    name: 'Codigo de paises',
    inputs: ['Picker'],
    outcomes: ['Codigo'],
  },
  walletConsumptions: {
    id: '8g5SqPkP9ScTtSCfLMeqPP',
    name: '💲Wallet_Consumos',
    inputs: ['ID_Conductor'],
    outcomes: ['Success'],
  },
  checkPhone: {
    id: '8vxD8C38PoA2sWhQC6ZfHA',
    name: 'Validar_Telefono_REGEX',
    inputs: ['Telefono'],
    outcomes: ['Error', 'Valido'],
    description: 'Validar_Telefono REGEX',
  },
  transactionSheet: {
    id: '91WvUL6ee7pV3bYoGqa2JR',
    name: 'Detalle_Sheet',
    inputs: ['Data'],
    outcomes: [],
  },
  removeFromIndex2: {
    id: '9kDgKf1cqu2bvNsjduE1WW',
    name: 'Eliminar Algolia',
    inputs: [],
    outcomes: ['error', 'success'],
    description: 'Elimina el restaurante de algolia',
    runsInCloud: true,
  },
  showChatPartner: {
    id: '9u2NY557nriqXNbBmLL4Ga',
    name: 'Mostrar_Datos',
    inputs: ['Foto', 'Nombre'],
    outcomes: ['Success'],
  },
  checkPendingRating: {
    id: 'appp_2Qkj83ut7a4YbhSFhZ72hv',
    name: 'Verificar Calificacion Pendiente',
    inputs: [],
    outcomes: [],
  },
  showAppointments: {
    id: 'appp_2VhwDJVURRZTfbGf8wAyXb',
    name: 'Mostrar citas',
    inputs: ['Campo', 'Filtro'],
    outcomes: [],
  },
  defaultHours: {
    id: 'appp_3UREpGiW1duDShguoEH4iJ',
    name: 'Valores default',
    inputs: ['Fin', 'Inicio'],
    outcomes: [],
  },
  addHours: {
    id: 'appp_3UhWpijF4rjaMLusHHdmzt',
    name: 'ADD_Horarios',
    inputs: ['Data', 'Horarios'],
    outcomes: [],
  },
  switchHoursOff: {
    id: 'appp_3mztpcwv1N23ermUbKPxYE',
    name: 'Deshabilitar_Horarios',
    inputs: ['ID_Profesionista', 'Status_Horarios'],
    outcomes: ['Success'],
  },
  selectDuration: {
    id: 'appp_4RMiLQWCymXNVogY1YtSKT',
    name: 'Seleccionar duracion',
    inputs: ['Campo de mins de otro', 'Contenedor de otro', 'Current', 'Otro', 'Parent'],
    outcomes: [],
  },
  updateIndex: {
    id: 'appp_4Ucd65UnprxaUAJzcMJMBT',
    name: 'Actualizar algolia',
    inputs: ['id'],
    outcomes: ['Error', 'Exito'],
    runsInCloud: true,
  },
  newProcess: {
    id: 'appp_4kySa2BXnZ7Aume6uzxfyy',
    name: 'New process',
    inputs: [],
    outcomes: [],
  },
  seeAndDelete: {
    id: 'appp_4xiXfWcKMxV66RifD8g4uv',
    name: 'eliminaralver',
    inputs: [],
    outcomes: [],
    description: 'f',
  },
  requestApproved: {
    id: 'appp_5YPwWE3ox8yJqUAzKntQYT',
    name: 'SolicitudAprobada',
    inputs: [],
    outcomes: [],
  },
  setUser: {
    id: 'appp_63vEBTBEhyoRBu1zPq6Mnp',
    name: 'Set_User',
    inputs: [],
    outcomes: [],
  },
  checkStripeCustomer: {
    id: 'appp_6y4vYp5FvNVKQ8r5orYKV4',
    name: 'Verificar usuario en Stripe',
    inputs: [],
    outcomes: ['Error', 'Exito'],
  },
  addCard: {
    id: 'appp_8bYxE4fa3fiuNGhKj1c12R',
    name: 'Agregar tarjeta',
    inputs: ['CP', 'Codigo de seguridad', 'Numero de tarjeta', 'Titular', 'Vencimiento'],
    outcomes: ['Error', 'Exito'],
  },
  adminNotice: {
    id: 'appp_8opouKPKW3jsvXegpgYKxb',
    name: 'NotificacionAdmin',
    inputs: [],
    outcomes: [],
  },
  checkClosingAfterOpening: {
    id: 'appp_AYMjg5BQjtcrtUFDUcPoh',
    name: 'Validar cierre después de apertura',
    inputs: ['Fin', 'Inicio'],
    outcomes: ['Error', 'Exito'],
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
  cancelAppointment: {
    id: 'appp_aPsru1oAraeyPb3epgzkfC',
    name: 'Cancelar cita',
    inputs: ['id cita', 'status'],
    outcomes: ['Error', 'Exito'],
  },
  switchTabs: {
    id: 'appp_bfJW6VoDqbxJ8ArrubaxzA',
    name: 'Cambio de tabs',
    inputs: ['Contenedor', 'Contenedor activo', 'Texto activo'],
    outcomes: [],
  },
  rateWithStars: {
    id: 'appp_cFQg28BUDrRs951HiGsGh5',
    name: 'Estrellas',
    inputs: ['Actual', 'Contenedor'],
    outcomes: [],
  },
  fillUserBlock: {
    id: 'appp_d9qr12qdgxMniHxjqp4NdN',
    name: 'datos de usuario',
    inputs: [],
    outcomes: [],
  },
  hideSubscriptionButton: {
    id: 'appp_dmr6Ls1qpKdfQ4g1s8ETRW',
    name: 'Ocultar_Boton_Suscripcion',
    inputs: ['Value'],
    outcomes: [],
  },
  finishAppointment: {
    id: 'appp_e1XFhJa7GTZQSh5SAgQchY',
    name: 'Finalizar_Servicio',
    inputs: ['Detalle_Cita', 'ID_Cita'],
    outcomes: ['Success'],
  },
  rechargeApproved: {
    id: 'appp_eqZEVdEUPbL9jekkC8TdAa',
    name: 'RecargaAprobada',
    inputs: [],
    outcomes: [],
  },
  suspension: {
    id: 'appp_g16V6yf48NCriAbknhp7TT',
    name: 'Suspensión',
    inputs: [],
    outcomes: [],
  },
  appointmentStatusChange: {
    id: 'appp_gaRaD6hJthqfB2jwkvZmrG',
    name: 'Cambio de estatus cita',
    inputs: [],
    outcomes: [],
  },
  checkHours: {
    id: 'appp_hwZDzzwuVGBGy4y5pqq2cg',
    name: 'VerificarHorarios',
    inputs: [],
    outcomes: [],
  },
  newAppointment: {
    id: 'appp_iQYTXoZjj5SHxBfzBBCXUE',
    name: 'Nueva cita',
    inputs: [],
    outcomes: [],
  },
  refreshAppointments: {
    id: 'appp_ixoMjV8miwP6dBhRp9a3KT',
    name: 'Actualización de citas',
    inputs: [],
    outcomes: [],
  },
  newMessage: {
    id: 'appp_mSRJNo4U3AFnVHq7u2f2SZ',
    name: 'Nuevo mensaje',
    inputs: ['id cliente'],
    outcomes: [],
  },
  subscriptionOffers: {
    id: 'appp_mrwU4eR2c1RAhQDkYoZRBz',
    name: '💲Suscripciones_',
    inputs: [],
    outcomes: ['Success'],
  },
  redirectUser: {
    id: 'appp_pFcmGACRwvPEouC3iKuGSs',
    name: 'Redirigir usuario',
    inputs: [],
    outcomes: [],
  },
  evaluateSuspension: {
    id: 'appp_rb1fzaVToQnFYrWENMVb2E',
    name: 'EvaluarSuspensión',
    inputs: [],
    outcomes: [],
  },
  checkStripeSubscription: {
    id: 'appp_trywZFPRsLW8fU5LzraUq8',
    name: 'Verificar suscripción',
    inputs: [],
    outcomes: ['Activa', 'Vencida'],
  },
  placeSearchCountries: {
    id: 'appp_whMysX15sknKx89ecVgiky',
    name: 'Paises_Auto_Complete',
    inputs: ['Field'],
    outcomes: [],
    description: 'Paises_Auto_Complete',
  },
  updateUserInformation: {
    id: 'appp_xBnQ8rZtgfartu18siBpNm',
    name: 'Actualizar información del usuario',
    inputs: [
      'Apellidos',
      'Especialidad',
      'Fotografia',
      'Modalidad',
      'Nombre',
      'Profesion',
      'Region',
      'status',
      'telefono',
    ],
    outcomes: ['Exito'],
  },
  saveRecharge: {
    id: 'bHFeiXFwUm2SsUTjafUUZB',
    name: 'Guardar_Suscripcion',
    inputs: ['Comprobante', 'Detalle_Suscripcion', 'Monto_Recarga', 'N_Operaion', 'Tipo_Recarga'],
    outcomes: ['Success'],
  },
  showMarker: {
    id: 'eiKgBZaJx9baVrpVHY3Y9x',
    name: 'HU Mostrar Marker',
    inputs: ['Latitude Negocio', 'Logo_Image_Negocio', 'Longitude Negocio', 'MAP', 'Negocio Nombre'],
    outcomes: [],
  },
  formatMoney: {
    id: 'fCjysNd5TksximJFPTEfgB',
    name: 'Formatear Moneda',
    inputs: ['Cantidad'],
    outcomes: ['Formato'],
  },
  countryCodeHere: {
    id: 'fkiypPSrXAAkSFX6wFfrPt',
    name: 'Lada ubicacion',
    inputs: ['Ladas'],
    outcomes: ['Code'],
  },
  chooseElement: {
    id: 'frcBZcmbKXVmCbojFJQpCw',
    name: 'Elegir elemento',
    inputs: ['Elegido', 'Padre'],
    outcomes: [],
  },
  swapContainers: {
    id: 'hBQ4avjtEr1PuzZ5J2d6Hh',
    name: 'Cambiar_Contenedor',
    inputs: ['Container_A', 'Container_B', 'Value_A', 'Value_B'],
    outcomes: [],
    description: 'Cambiar_Contenedor',
  },
  walletBalance: {
    id: 'iV3UXqH8XCuJ8FiLMSLfsF',
    name: '💲Wallet_Saldo',
    inputs: [],
    outcomes: ['Success'],
  },
  timeLeftToWithdraw: {
    id: 'ixMw77JXHUwf8bp9aUHp5W',
    name: 'Calcula tiempo para cancelar',
    inputs: ['timeEliminar', 'timeSolicitud'],
    outcomes: ['success'],
    description: 'Calcula el tiempo restante para que se pueda cancelar la solicitud',
  },
  formatMoneyF: {
    id: 'jLsyajDmzD9QZ17Q1yEhqh',
    name: 'Formatear dinero f',
    inputs: ['numero'],
    outcomes: ['formato'],
  },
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
  redirectUser3: {
    id: 'nnhWFQ5EvjNvvHDNNzKvDX',
    name: 'Redirigir usuario',
    inputs: [],
    outcomes: [],
  },
  showRegions: {
    id: 'qvARYuyddsTkKG7vZe287d',
    name: '🚖 Mostrar_Region',
    inputs: ['Picker_Element'],
    outcomes: [],
  },
  walletRecharges: {
    id: 'r4N8b1LHPjUH9qTAsD8EWr',
    name: '💲Wallet_Recrgas_Solicitud',
    inputs: ['ID_Conductor', 'Status'],
    outcomes: ['Success'],
  },
  paymentMode: {
    id: 'r5BGsA4QcNmkDqMXk2cLmc',
    name: 'Ⓜ  Modalidad',
    inputs: ['Modalidad'],
    outcomes: ['Porcentaje', 'Suscripcion'],
  },
  saveInIndex: {
    id: 'sCYJAGjTJSVZccAVGGPzkh',
    name: 'Guardar en algolia',
    inputs: ['Restaurante id'],
    outcomes: ['Error', 'Exito'],
    runsInCloud: true,
  },
  resizeImage: {
    id: 'tqNqT4dnRR1u2TBrst4zuW',
    name: 'Redimensionar_Imagen',
    inputs: ['Imagen', 'SRC', 'Tamano'],
    outcomes: [],
  },
  removeFromIndex: {
    id: 'uC7Bpd19xZq2PY9bCZJhjP',
    name: 'Eliminar Algolia',
    inputs: [],
    outcomes: ['error', 'success'],
    description: 'Elimina el restaurante de algolia',
    runsInCloud: true,
  },
  addTransactions: {
    id: 'uGqnupQaDzKCxQveCL8wvT',
    name: '💲Wallet_ADD_Solicitud',
    inputs: ['Data'],
    outcomes: [],
  },
  checkPhoto: {
    id: 'uNCj4HcGHETA5LvBjTgA8Y',
    name: 'Validar_Carga_Imagen',
    inputs: ['SRC'],
    outcomes: ['Error', 'Valido'],
  },
  showMonthAppointments: {
    id: 'v3BWiL99dwp2PUfoocxr1D',
    name: 'Mostrar citas _HU',
    inputs: ['Campo', 'Filtro'],
    outcomes: ['Data', 'Empty'],
  },
  uploadPhoto: {
    id: 'vgyoYmUJ85yPCcWqVXN2Dz',
    name: '☁️☁️ Upload_Redimensionar_Imagen',
    inputs: ['Altura_Height', 'Ancho_Width', 'Imagen', 'SRC'],
    outcomes: ['End'],
  },
  pendingBalance: {
    id: 'wDLqoNPtjDHxiypGjRSkwQ',
    name: '💲Wallet_Saldo_Pendiente',
    inputs: ['Saldo'],
    outcomes: ['Success'],
  },
  longDate: {
    id: 'wpGNxmphnHtkTcAsRmBf1V',
    name: 'fecha',
    inputs: ['Timestamp'],
    outcomes: ['Fecha_Larga'],
  },
  fillUserBlock3: {
    id: 'xuj8KpywNW3D93hXm9BzLC',
    name: 'datos de usuario',
    inputs: [],
    outcomes: [],
  },
} as const satisfies Record<string, ProcessSignature>;

/**
 * The union of the table's keys, such as 'checkPhone' or 'longDate'; neither ids nor stored names
 * belong to it. It follows the table by itself: removing or renaming an entry makes the code that
 * is typed with the old key fail to compile. A string that arrives at run time, such as an id, is
 * not covered by this and has to be compared with the `id` values instead.
 */
export type ProcessName = keyof typeof processes;

/** The only ones that a push message may start: each opens the page that the message is about. */
export const pushProcesses: readonly string[] = [
  processes.newAppointment.id,
  processes.newMessage.id,
  processes.adminNotice.id,
  processes.rechargeApproved.id,
  processes.requestApproved.id,
];

/**
 * Turns a list of names into an object with one entry for each: ['Fin', 'Inicio'] becomes { Fin: {
 * type: 'string' }, Inicio: { type: 'string' } }. The type is 'string' for every name, whatever
 * the name suggests, so it tells nothing about the value. A name given twice would leave a single
 * entry. An empty list would give {}, which is why `processRecord` tests the length first:
 * spreading the false of a failed test adds no key. For `longDate` the record thus has `callbacks`
 * with 'Fecha_Larga', `inputData` with 'Timestamp', no `description`, and `runingOnCloud` false.
 */
const declared = (names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, { type: 'string' }]));

/** The stored form of a process that runs these steps. */
export const processRecord = (signature: ProcessSignature, functions: string[]): AppProcess => ({
  ...(signature.outcomes.length > 0 && { callbacks: declared(signature.outcomes) }),
  ...(signature.description !== undefined && { description: signature.description }),
  functions,
  ...(signature.inputs.length > 0 && { inputData: declared(signature.inputs) }),
  name: signature.name,
  runingOnCloud: signature.runsInCloud ?? false,
});
