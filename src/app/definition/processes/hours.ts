/*
 * Declares the processes for working hours and session length as constant, type-checked data.
 */
import type { ProcessSignature } from '../vocabulary';

/**
 * `checkClosingAfterOpening` lists 'Fin' before 'Inicio', so its inputs are to be given by name,
 * not by the order of time.
 */
export const hours = {
  // steps/hours/hours.ts
  addHours: {
    id: 'appp_3UhWpijF4rjaMLusHHdmzt',
    name: 'ADD_Horarios',
    inputs: ['Data', 'Horarios'],
    outcomes: [],
  },
  checkClosingAfterOpening: {
    id: 'appp_AYMjg5BQjtcrtUFDUcPoh',
    name: 'Validar cierre después de apertura',
    inputs: ['Fin', 'Inicio'],
    outcomes: ['Error', 'Exito'],
  },

  // steps/hours/sessionLength.ts
  selectDuration: {
    id: 'appp_4RMiLQWCymXNVogY1YtSKT',
    name: 'Seleccionar duracion',
    inputs: ['Campo de mins de otro', 'Contenedor de otro', 'Current', 'Otro', 'Parent'],
    outcomes: [],
  },
} as const satisfies Record<string, ProcessSignature>;
