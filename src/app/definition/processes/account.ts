/*
 * Describes the processes of the account section as constant data, grouped under the path of the
 * steps that each group belongs to. Nothing is run or registered here, and the import is for types
 * alone, so it loads no module at run time.
 */
import type { ProcessSignature } from '../vocabulary';

/**
 * The stored names of the two redirects differ only by a final 2, so the key or the id is the
 * surer way to tell them apart. `timeLeftToWithdraw` is the one entry here with inputs and an
 * outcome, and that outcome is 'success' in small letters.
 */
export const account = {
  // steps/account/accountStatus.ts
  evaluateSuspension: {
    id: 'appp_rb1fzaVToQnFYrWENMVb2E',
    name: 'EvaluarSuspensión',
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
  timeLeftToWithdraw: {
    id: 'ixMw77JXHUwf8bp9aUHp5W',
    name: 'Calcula tiempo para cancelar',
    inputs: ['timeEliminar', 'timeSolicitud'],
    outcomes: ['success'],
    description: 'Calcula el tiempo restante para que se pueda cancelar la solicitud',
  },
  withdrawDeletion: {
    id: '1CRcFX9psRSnmTChw1qUkg',
    name: 'Solicitar restaurar cuenta',
    inputs: [],
    outcomes: [],
    description: 'Solicita al administrador restaurar la cuenta',
  },
  requestApproved: {
    id: 'appp_5YPwWE3ox8yJqUAzKntQYT',
    name: 'SolicitudAprobada',
    inputs: [],
    outcomes: [],
  },

  // steps/account/redirect.ts
  redirectUser: {
    id: 'appp_pFcmGACRwvPEouC3iKuGSs',
    name: 'Redirigir usuario',
    inputs: [],
    outcomes: [],
  },
  redirectUser2: {
    id: '5taBa6izspeCE3SyXqJQSL',
    name: 'Redirigir usuario2',
    inputs: [],
    outcomes: [],
  },

  // steps/account/userBlock.ts
  fillUserBlock: {
    id: 'appp_d9qr12qdgxMniHxjqp4NdN',
    name: 'datos de usuario',
    inputs: [],
    outcomes: [],
  },
} as const satisfies Record<string, ProcessSignature>;
