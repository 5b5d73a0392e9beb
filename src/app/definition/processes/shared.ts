/*
 * Declares the contracts of processes that belong to no single section: settling a notice,
 * uploading a photo and keeping the search index up to date.
 */
import type { ProcessSignature } from '../vocabulary';

/**
 * Spread last in `index.ts`, so a key repeated here would win over that of any other section.
 * Outcome names are exact literals: `updateIndex` answers 'Error' or 'Exito', `removeFromIndex`
 * 'error' or 'success'.
 */
export const shared = {
  // steps/shared/clientNotices.ts
  settleNotice: {
    id: 'appp_settleNotice',
    name: 'Saldar aviso',
    inputs: ['clave', 'id'],
    outcomes: [],
  },

  // steps/shared/photo.ts
  uploadPhoto: {
    id: 'vgyoYmUJ85yPCcWqVXN2Dz',
    name: '☁️☁️ Upload_Redimensionar_Imagen',
    inputs: ['Altura_Height', 'Ancho_Width', 'Imagen', 'SRC'],
    outcomes: ['End'],
  },

  // steps/shared/searchIndex.ts
  updateIndex: {
    id: 'appp_4Ucd65UnprxaUAJzcMJMBT',
    name: 'Actualizar algolia',
    inputs: ['id'],
    outcomes: ['Error', 'Exito'],
    runsInCloud: true,
  },
  removeFromIndex: {
    id: 'uC7Bpd19xZq2PY9bCZJhjP',
    name: 'Eliminar Algolia',
    inputs: [],
    outcomes: ['error', 'success'],
    description: 'Elimina el restaurante de algolia',
    runsInCloud: true,
  },
} as const satisfies Record<string, ProcessSignature>;
