import { profileFields as fields } from '../../controlNames/profile';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  constant,
  contentOf,
  control,
  ours,
  outputOf,
  pageValue,
  recordOf,
  runProcess,
  type Step,
  userData,
  userEmail,
  userId,
  userName,
  userPhone,
} from '../../vocabulary/records';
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
  say,
  showLoader,
  toast,
} from '../shared/common';
import { keepInMember, read, save } from '../shared/database';
import { choosePictureFor } from '../shared/photo';
import { updateSearchIndex } from '../shared/searchIndex';

/** What the professional sees and changes of the own profile. `profilePhoto.ts` stores a new photo. */

// Filling the page, also at each return from the address pages

const address = outputOf('func_8XkXo8D7GnuudWyQZifa8p');
const request = outputOf('func_oursRequestOfProfile');

const showRequest = read(request.id, ['Solicitudes', userId], {
  successProcess: [
    change(ours, fields.speciality, 'text', request.at('Especialidad')),
    ifEmpty(ours, userData('profesion'), [change(ours, fields.profession, 'text', request.at('Profesion'))]),
    ifFilled(ours, request.at('Fotografia'), [change(ours, fields.photo, 'src', request.at('Fotografia'))]),
  ],
  errorProcess: [toast(ours, 'No pudimos cargar todo tu perfil. Revisa tu conexión.')],
});

export const showProfile = [
  change(ours, fields.name, 'text', userName),
  change(ours, fields.email, 'text', userEmail),
  change(ours, fields.phone, 'text', userPhone),
  change(ours, fields.profession, 'text', userData('profesion')),
  change(ours, fields.region, 'value', userData('region')),
  runProcess(ours, processes.showRegions, { Picker_Element: control(fields.region) }),
  showRequest,
  read(
    address.id,
    ['Solicitudes', userId, 'Direccion'],
    // On data alone: a refused read must not take away the address that is shown.
    { successProcess: [change('func_596ab79aQ9ne1g9PrrmoW2', fields.address, 'text', address.value)] },
  ),
];

/** From the side menu the profile opens above a page, from a tab bar in place of all pages. */
export const openProfileFromMenu = open(ours, pages.profile, { desdeMenu: constant(true) });
export const leaveProfile = [
  ifEmpty(ours, pageValue('desdeMenu'), [replaceAllWith(ours, pages.dashboard)], [goBack()]),
];

// Changing it

export const changePhoto = [
  ask(
    ours,
    { title: 'Aviso', subtitle: '¿Desea cambiar su foto? ', accept: 'Si, Cambiar', cancel: 'Cerrar' },
    choosePictureFor(fields.photo),
  ),
];

export const changeAddress = [
  ask(ours, { title: 'Aviso', subtitle: '¿Desea cambiar su dirección?', accept: 'Si', cancel: 'No' }, [
    open(ours, pages.addressSearch, { perfil: constant(true) }),
  ]),
];

const region = contentOf(fields.region);
const regionNotStored = fail('No se pudo actualizar la región. Inténtalo de nuevo.');

const storeRegion = (id: string, collection: string, then: Step[]) =>
  save(id, [collection, userId], recordOf({ Region: region }), {
    sucessProcess: then,
    errorProcess: regionNotStored,
  });

const keepRegion = keepInMember('func_dhGVg2sXWDgU5syMUUJvK6', 'region', region, {
  then: [hideLoader('func_mSxWmRWy7VzikWR9i9AQpj'), say('func_6ReRrVSJbLPmoTxw3QvRmR', 'Región actualizada')],
  error: regionNotStored,
  notLoggedIn: regionNotStored,
});

export const changeRegion = [
  ifEmpty(
    ours,
    region,
    [toast(ours, 'Elige una región.')],
    [
      ask(ours, { title: 'Aviso', subtitle: '¿Desea cambiar su región? ', accept: 'Si', cancel: 'No' }, [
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
