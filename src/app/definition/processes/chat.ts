/*
 * Declares the chat section's processes as constant data that the compiler checks against
 * `ProcessSignature`.
 */
import type { ProcessSignature } from '../vocabulary';

/**
 * `newMessage` needs 'id cliente', written with a space; `adminNotice` takes nothing and answers
 * nothing.
 */
export const chat = {
  // steps/chat/chat.ts
  showChatPartner: {
    id: '9u2NY557nriqXNbBmLL4Ga',
    name: 'Mostrar_Datos',
    inputs: ['Foto', 'Nombre'],
    outcomes: ['Success'],
  },
  newMessage: {
    id: 'appp_mSRJNo4U3AFnVHq7u2f2SZ',
    name: 'Nuevo mensaje',
    inputs: ['id cliente'],
    outcomes: [],
  },

  // steps/chat/notices.ts
  adminNotice: {
    id: 'appp_8opouKPKW3jsvXegpgYKxb',
    name: 'NotificacionAdmin',
    inputs: [],
    outcomes: [],
  },
} as const satisfies Record<string, ProcessSignature>;
