import { registrationFields as fields } from '../../controlNames/registration';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  type Binding,
  color,
  constant,
  contentOf,
  control,
  eventValue,
  input,
  outputOf,
  pageValue,
  processBody,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userEmail,
} from '../../vocabulary';
import {
  alert,
  booleanResult,
  change,
  closeSheet,
  empty,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifTrue,
  offerReload,
  open,
  scrollTo,
  setPageValue,
  whenProfileLoaded,
} from '../shared/common';
import { follow, read } from '../shared/database';
import { choosePictureFor, pickPicture, takePicture, uploadPicture } from '../shared/photo';
import { join } from '../shared/values';
import { positionWords } from './address';
import { offerCountryCodes } from './countryCode';

/** The registration form: filled when it opens, then by its choices. `sendRegistration.ts` sends it. */

// Filling the form. The page runs this again at each return from the address pages, so nothing
// here may undo a choice.

const offerToReadAgain = (what: string) => {
  const steps = offerReload(`No pudimos cargar ${what}. Revisa tu conexión e inténtalo de nuevo.`);
  return { onNoData: steps, errorProcess: steps };
};

const categories = outputOf('func_a3DjN4UAGgS5DHhWN94Gwr');
const offerCategories = read(categories.id, ['Categorias'], {
  successProcess: [
    change('func_fEVbPaPAnVdZdxkCypXvqo', fields.category, 'items', categories.value),
    step('func_4tfGfCXyvyfjqVA9jL8ioq', 'togglePageLoader', {
      onlyDisable: constant(true),
      onlyEnable: constant(false),
    }),
  ],
  ...offerToReadAgain('los tipos de profesionista'),
});

const regions = outputOf('func_ueGfaThAykU9ppJJd3TKQp');
const offerRegions = processBody(processes.showRegions, [
  read(regions.id, ['Regiones'], {
    successProcess: [change(input('Picker_Element'), 'items', regions.value)],
    ...offerToReadAgain('las regiones'),
  }),
]);

const position = outputOf('func_kKA568vqdMtaLWxiJN8NWF');
const addressHere = outputOf('func_pHBgCT658ncoQ2Hf338ePn');

/** From here on the field reads like an entry and no longer like its name. */
const showAddress = (id: StepId, address: Binding) => [
  change(id, fields.address, 'text', address),
  change(fields.address, 'style.color', color('palette:black:900')),
];

const findAddress = ifEmpty(
  'func_365g6oVdzS3vm3hEULXQZ6',
  pageValue('direccion'),
  [
    // A page that is opened afresh has forgotten the address that its field still shows.
    change(fields.address, 'text', text('Ubicación')),
    change(fields.address, 'style.color', color('palette:black:200')),
    step(
      position.id,
      'getLocation',
      { desiredAccuracy: text('lowPower'), ...positionWords },
      {
        // Switched off: no loader waits for the position, and by then the request may be on its way under one.
        geoError: [hideLoader('func_9cs16KaV7Y9W4dhhVtGkyP', { disabled: true })],
        geoSuccess: [
          step(
            addressHere.id,
            'geocoding',
            { latitude: position.at('latitude'), longitude: position.at('longitude') },
            {
              success: [
                ...showAddress('func_6D3NCgHxV5CXGyHgTWSUYH', addressHere.at('formattedAddress')),
                setPageValue('func_mm9JDxsuCZ221cRTQZQ2Uf', 'latitude', addressHere.at('location.latitude')),
                setPageValue('longitude', addressHere.at('location.longitude')),
                setPageValue('direccion', addressHere.at('formattedAddress')),
              ],
            },
          ),
        ],
      },
    ),
  ],
  showAddress('func_xg1V9JwDGx9xXsfSAELaYP', pageValue('direccion')),
  booleanResult,
);

const category = outputOf('func_chosenCategory');
const specialities = outputOf('func_specialities');
/** A quick second choice overtakes the first one's answer, which then offers the wrong specialities. */
const ifStillChosen = (steps: Step[]) => [ifTrue([contentOf(fields.category), '==', category.value], steps)];

const chooseAgain = (message: string) =>
  ifStillChosen([empty(fields.category), scrollTo(fields.category), alert(message)]);

const readSpecialities = [
  join(category.id, [contentOf(fields.category)]),
  // Followed, since an administrator may delete the category while the form is filled in.
  follow(
    specialities.id,
    ['Categorias', category.value, 'Especialidades'],
    {
      successProcess: ifStillChosen([change(fields.speciality, 'items', specialities.value)]),
      onNoData: chooseAgain(
        'Este tipo de profesionista no está disponible por ahora. Elige otro o inténtalo más tarde.',
      ),
      errorProcess: chooseAgain(
        'No pudimos cargar las especialidades. Elige de nuevo qué tipo de profesionista eres.',
      ),
    },
    { outputs: { result: { name: 'Data DB', type: 'object' } } },
  ),
];

export const fillForm = [
  change(fields.email, 'disabled', constant(true)),
  offerCategories,
  // Whoever goes on to the address before their answer has come leaves it behind.
  ifFilled(contentOf(fields.category), [ifEmpty(contentOf(fields.speciality, 'items'), readSpecialities)]),
  runProcess('func_aRi7vCcYizBaqB9rgdK4Ep', processes.showRegions, {
    Picker_Element: control(fields.region),
  }),
  ifEmpty(contentOf(fields.countryCode), [offerCountryCodes]),
  findAddress,
  whenProfileLoaded([change(fields.email, 'value', userEmail)]),
];

// Choosing

export const offerSpecialities = [
  step('dismissKeyboard'),
  change(fields.speciality, 'items', constant(false)),
  change(fields.speciality, 'value', constant(false)),
  ifFilled(eventValue(), [
    // On a small screen nothing else shows that the form goes on below the category.
    scrollTo(fields.address),
    ...readSpecialities,
  ]),
];

export const choosePhoto = choosePictureFor(fields.photo);

const pick = (
  id: StepId,
  isMediaGalery: boolean,
  ids: { upload: StepId; sheet: StepId; loader: StepId },
): Step[] => [
  pickPicture(
    id,
    [
      uploadPicture(ids.upload, {
        picture: outputOf(id).value,
        then: [closeSheet(ids.sheet), hideLoader(ids.loader)],
      }),
    ],
    isMediaGalery,
  ),
];

export const pickPhoto = [
  step('basedOnCurrentOs', undefined, {
    onAndroid: pick('func_cXvrByhdrBfWLka4jkgkpe', false, {
      upload: 'func_6wpq8QgtKpMgeU6j8WhqhF',
      sheet: 'func_shd1aXk72XaGGtAcNYbKVP',
      loader: 'func_mMrpAPjrxxUn8vgvi9b7tY',
    }),
    // The documents of an iPhone don't hold its photos.
    onIos: pick('func_oTTYKNm121Rh4Krg5eBqJx', true, {
      upload: 'func_295jeAj9uHyLZDYaKo2Vt3',
      sheet: 'func_vVUoRdZLAdQgFquiUCuCMS',
      loader: 'func_nR3t99W73XLLcHbUjYCcLn',
    }),
    onWeb: pick('func_pLssHUdUSQc78D1uM67zHW', true, {
      upload: 'func_fYM4Ve3xe7b3kjT2TLaBDV',
      sheet: 'func_oP7bBPoUmGqzBuAR38j3Mo',
      loader: 'func_2b1Hy11ExcMgvxo8Ejsxg4',
    }),
  }),
];

const taken = outputOf('func_5oU4edJpCduX93XCpCGVFW');
export const takePhoto = [
  takePicture(taken.id, [
    uploadPicture('func_cFAgFDYUoe77hajdSJUW8G', {
      picture: taken.value,
      then: [closeSheet('func_2RJ38XLoxx1DWgL8C6NWMQ'), hideLoader('func_cJTdcEADdCnbJ5DLrHJ8t9')],
    }),
  ]),
];

export const chooseAddress = [open(pages.addressSearch)];

export const registrationProcesses = [offerRegions];
