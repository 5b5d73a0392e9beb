/*
 * Declares what the processes around appointments take and answer, from the map and the dashboard
 * to the rating. It is constant data without any state, and `satisfies` has the compiler check the
 * shape of each entry while the exact names stay known.
 */
import type { ProcessSignature } from '../vocabulary';

/**
 * Entries that look alike do not share their names. `cancelAppointment` takes 'id cita' and can
 * answer 'Error' or 'Exito', while `finishAppointment` takes 'ID_Cita' and has 'Success' alone.
 * `showMonthAppointments` answers 'Data' or 'Empty', but `showAppointments` takes 'Dias' as well
 * and has no outcome to wait for. Copying a call from one to the other therefore means changing
 * both its inputs and its outcomes.
 */
export const appointments = {
  // steps/appointments/appointment.ts
  showMarker: {
    id: 'eiKgBZaJx9baVrpVHY3Y9x',
    name: 'HU Mostrar Marker',
    inputs: ['Latitude Negocio', 'Logo_Image_Negocio', 'Longitude Negocio', 'MAP', 'Negocio Nombre'],
    outcomes: [],
  },
  openWaze: {
    id: '4P5EPLD8BVZyKyLQU44XhS',
    name: 'Waze',
    inputs: ['Latitude', 'Longitude'],
    outcomes: [],
  },

  // steps/appointments/appointmentActions.ts
  cancelAppointment: {
    id: 'appp_aPsru1oAraeyPb3epgzkfC',
    name: 'Cancelar cita',
    inputs: ['aviso', 'cita', 'desde', 'id cita', 'status'],
    outcomes: ['Error', 'Exito'],
  },
  finishAppointment: {
    id: 'appp_e1XFhJa7GTZQSh5SAgQchY',
    name: 'Finalizar_Servicio',
    inputs: ['aviso', 'Detalle_Cita', 'ID_Cita'],
    outcomes: ['Success'],
  },

  // steps/appointments/dashboard.ts
  swapContainers: {
    id: 'hBQ4avjtEr1PuzZ5J2d6Hh',
    name: 'Cambiar_Contenedor',
    inputs: ['Container_A', 'Container_B', 'Value_A', 'Value_B'],
    outcomes: [],
    description: 'Cambiar_Contenedor',
  },
  showMonthAppointments: {
    id: 'v3BWiL99dwp2PUfoocxr1D',
    name: 'Mostrar citas _HU',
    inputs: ['Campo', 'Filtro'],
    outcomes: ['Data', 'Empty'],
  },
  hideSubscriptionButton: {
    id: 'appp_dmr6Ls1qpKdfQ4g1s8ETRW',
    name: 'Ocultar_Boton_Suscripcion',
    inputs: ['Value'],
    outcomes: [],
  },
  newAppointment: {
    id: 'appp_iQYTXoZjj5SHxBfzBBCXUE',
    name: 'Nueva cita',
    inputs: [],
    outcomes: [],
  },

  // steps/appointments/periodTabs.ts
  showAppointments: {
    id: 'appp_2VhwDJVURRZTfbGf8wAyXb',
    name: 'Mostrar citas',
    inputs: ['Campo', 'Dias', 'Filtro'],
    outcomes: [],
  },
  switchTabs: {
    id: 'appp_bfJW6VoDqbxJ8ArrubaxzA',
    name: 'Cambio de tabs',
    inputs: ['Contenedor', 'Contenedor activo', 'Texto activo'],
    outcomes: [],
  },

  // steps/appointments/rating.ts
  checkPendingRating: {
    id: 'appp_2Qkj83ut7a4YbhSFhZ72hv',
    name: 'Verificar Calificacion Pendiente',
    inputs: [],
    outcomes: [],
  },
  rateWithStars: {
    id: 'appp_cFQg28BUDrRs951HiGsGh5',
    name: 'Estrellas',
    inputs: ['Actual', 'Contenedor'],
    outcomes: [],
  },
} as const satisfies Record<string, ProcessSignature>;
