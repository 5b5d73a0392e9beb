import { profileFields as fields } from '../../controlNames/profile';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  constant,
  contentOf,
  control,
  outputOf,
  pageValue,
  recordOf,
  runProcess,
  type Step,
  type StepId,
  userData,
  userEmail,
  userId,
  userName,
  userPhone,
} from '../../vocabulary';
import {
  ask,
  change,
  fail,
  goBack,
  hideLoader,
  ifEmpty,
  ifFilled,
  open,
  replaceAllWith,
  sayInMiddle,
  showLoader,
  toast,
} from '../shared/common';
import { keepInMember, read, save } from '../shared/database';
import { choosePictureFor } from '../shared/photo';
import { updateSearchIndex } from '../shared/searchIndex';

/** What the professional sees and changes of the own profile. `profilePhoto.ts` stores a new photo. */

// Filling the page, also at each return from the address pages

const address = outputOf('func_8XkXo8D7GnuudWyQZifa8p');
const request = outputOf('func_requestOfProfile');

const showRequest = read(request.id, ['Solicitudes', userId], {
  successProcess: [
    change(fields.speciality, 'text', request.at('Especialidad')),
    ifEmpty(userData('profesion'), [change(fields.profession, 'text', request.at('Profesion'))]),
    ifFilled(request.at('Fotografia'), [change(fields.photo, 'src', request.at('Fotografia'))]),
  ],
  errorProcess: [toast('No pudimos cargar todo tu perfil. Revisa tu conexión.')],
});

export const showProfile = [
  change(fields.name, 'text', userName),
  change(fields.email, 'text', userEmail),
  change(fields.phone, 'text', userPhone),
  change(fields.profession, 'text', userData('profesion')),
  change(fields.region, 'value', userData('region')),
  runProcess(processes.showRegions, { Picker_Element: control(fields.region) }),
  showRequest,
  read(
    address.id,
    ['Solicitudes', userId, 'Direccion'],
    // On data alone: a refused read must not take away the address that is shown.
    { successProcess: [change('func_596ab79aQ9ne1g9PrrmoW2', fields.address, 'text', address.value)] },
  ),
];

/** From the side menu the profile opens above a page, from a tab bar in place of all pages. */
export const openProfileFromMenu = open(pages.profile, { desdeMenu: constant(true) });
export const leaveProfile = [ifEmpty(pageValue('desdeMenu'), [replaceAllWith(pages.dashboard)], [goBack()])];

// Changing it

export const changePhoto = [
  ask(
    { title: 'Aviso', subtitle: '¿Desea cambiar su foto? ', accept: 'Si, Cambiar', cancel: 'Cerrar' },
    choosePictureFor(fields.photo),
  ),
];

export const changeAddress = [
  ask({ title: 'Aviso', subtitle: '¿Desea cambiar su dirección?', accept: 'Si', cancel: 'No' }, [
    open(pages.addressSearch, { perfil: constant(true) }),
  ]),
];

const region = contentOf(fields.region);
const regionNotStored = fail('No se pudo actualizar la región. Inténtalo de nuevo.');

const storeRegion = (id: StepId, collection: string, then: Step[]) =>
  save(id, [collection, userId], recordOf({ Region: region }), {
    sucessProcess: then,
    errorProcess: regionNotStored,
  });

const keepRegion = keepInMember('func_dhGVg2sXWDgU5syMUUJvK6', 'region', region, {
  then: [
    hideLoader('func_mSxWmRWy7VzikWR9i9AQpj'),
    sayInMiddle('func_6ReRrVSJbLPmoTxw3QvRmR', 'Región actualizada'),
  ],
  error: regionNotStored,
  notLoggedIn: regionNotStored,
});

export const changeRegion = [
  ifEmpty(
    region,
    [toast('Elige una región.')],
    [
      ask({ title: 'Aviso', subtitle: '¿Desea cambiar su región? ', accept: 'Si', cancel: 'No' }, [
        showLoader(),
        storeRegion('func_5xVLu5vZhdCj6HgpVq94Wu', 'Solicitudes', [
          storeRegion('func_9b6k4mYDNq96jJgmGbJ3wD', 'Solicitudes aprobadas', [
            updateSearchIndex('func_ibZQFT4XeJroF6wAHrfte2', {
              done: [keepRegion],
              failed: regionNotStored,
            }),
          ]),
        ]),
      ]),
    ],
  ),
];
