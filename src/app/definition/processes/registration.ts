/*
 * Declares the contracts of the processes behind the registration form: the id of each, the inputs
 * a caller hands over and the outcomes it can answer with. `index.ts` spreads them into the one
 * `processes` record, and the comments between them point to the step files.
 */
import type { ProcessSignature } from '../vocabulary';

/**
 * `satisfies` checks each entry against `ProcessSignature`, while `as const` keeps ids, inputs and
 * outcomes as literal types. A key must be unique across the sections: `index.ts` spreads `wallet`
 * after this record, so a second `checkPhone` there would replace this one without an error.
 */
export const registration = {
  // steps/registration/address.ts
  placeSearchCountries: {
    id: 'appp_whMysX15sknKx89ecVgiky',
    name: 'Paises_Auto_Complete',
    inputs: ['Field'],
    outcomes: [],
    description: 'Paises_Auto_Complete',
  },
  limitPlaceSearch: {
    id: '1bW2u31j15yoSESFiMTNEK',
    name: 'Modificar_Autocompletar',
    inputs: [],
    outcomes: [],
  },

  // steps/registration/countryCode.ts
  countryCodes: {
    id: '87KXHwF13L9XLQMijp4Wfd',
    name: 'Codigo de paises',
    inputs: ['Picker'],
    outcomes: ['Codigo'],
  },
  countryCodeHere: {
    id: 'fkiypPSrXAAkSFX6wFfrPt',
    name: 'Lada ubicacion',
    inputs: ['Ladas'],
    outcomes: ['Code'],
  },

  // steps/registration/registration.ts
  showRegions: {
    id: 'qvARYuyddsTkKG7vZe287d',
    name: '🚖 Mostrar_Region',
    inputs: ['Picker_Element'],
    outcomes: [],
  },

  // steps/registration/sendRegistration.ts
  checkPhone: {
    id: '8vxD8C38PoA2sWhQC6ZfHA',
    name: 'Validar_Telefono_REGEX',
    inputs: ['Telefono'],
    outcomes: ['Error', 'Valido'],
    description: 'Validar_Telefono REGEX',
  },
  checkPhoto: {
    id: 'uNCj4HcGHETA5LvBjTgA8Y',
    name: 'Validar_Carga_Imagen',
    inputs: ['SRC'],
    outcomes: ['Error', 'Valido'],
  },
} as const satisfies Record<string, ProcessSignature>;
