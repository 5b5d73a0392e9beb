/*
 * Builds the step lists that fill the profile page and that change its photo, address and region.
 * `showProfile` first writes what the member's own data gives, then lets the database reads under
 * `Solicitudes` add to it, so the page has content before an answer comes. The region runs through
 * a shared page value that tells a stored region from one just picked. Each change asks first; the
 * region is saved here, while photo and address go on to steps and pages elsewhere.
 */
import { profileFields as fields } from '../../controlNames/profile';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  type Binding,
  type ControlName,
  constant,
  contentOf,
  control,
  outputOf,
  pageValue,
  runProcess,
  userData,
  userEmail,
  userId,
  userName,
  userPhone,
} from '../../vocabulary';
import {
  alert,
  allowAgain,
  ask,
  change,
  empty,
  giveUp,
  goBack,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifUntouched,
  once,
  open,
  replaceAllWith,
  sayInMiddle,
  setPageValue,
  showLoader,
  showStored,
  toast,
  whenProfileLoaded,
} from '../shared/common';
import { follow, readHoweverLate } from '../shared/database';
import { saveProfile } from '../shared/ownRecords';
import { choosePictureFor } from '../shared/photo';
import { updateSearchIndex } from '../shared/searchIndex';

/** What the professional sees and changes of the own profile. `profilePhoto.ts` stores a new photo. */

// Filling the page, also at each return from the address pages

const address = outputOf('func_8XkXo8D7GnuudWyQZifa8p');
const request = outputOf('func_requestOfProfile');
const storedRegion = outputOf('func_regionOfProfile');

/** The request stands in for what the member's own record lacks. A choice made meanwhile stays. */
const fillGap = (field: ControlName, property: string, value: Binding) =>
  ifEmpty(contentOf(field, property), [change(field, property, value)]);

const region = contentOf(fields.region);
/**
 * Page value that goes with the region field: `showRegion` and `followRegion` pass it on with the
 * field, and `storeRegion` renews it after a save. All three have to use the same name, or a
 * picked region could no longer be told from a shown one.
 */
const shownRegion = 'regionMostrada';
const showRegion = (stored: Binding) => showStored(fields.region, shownRegion, stored);

/**
 * Goes through `ifUntouched`, so a stored region that arrives while the user has picked another
 * but not yet saved it leaves the pick alone.
 */
const followRegion = follow(storedRegion.id, ['Solicitudes', userId, 'Region'], {
  successProcess: [ifUntouched(fields.region, shownRegion, showRegion(storedRegion.value))],
});

/**
 * Speciality is written without a test because `showProfile` has emptied it and has no other
 * source for it. Phone and profession go through `fillGap`: if the member has a phone, `Telefono`
 * of the request is ignored. Without a `Fotografia`, the picture on the page stays.
 */
const showRequest = readHoweverLate(request.id, ['Solicitudes', userId], {
  successProcess: [
    change(fields.speciality, 'text', request.at('Especialidad')),
    fillGap(fields.phone, 'text', request.at('Telefono')),
    fillGap(fields.profession, 'text', request.at('Profesion')),
    ifFilled(request.at('Fotografia'), [change(fields.photo, 'src', request.at('Fotografia'))]),
  ],
  errorProcess: [toast('No pudimos cargar todo tu perfil. Revisa tu conexión.')],
});

const showAccount = [change(fields.name, 'text', userName), change(fields.email, 'text', userEmail)];

/**
 * The order matters: `fillGap` tests what the fields contain, so the member's values must stand
 * there before `showRequest` runs. Speciality and address are emptied so that a read without a
 * result leaves no value of an earlier filling.
 */
export const showProfile = [
  ...showAccount,
  empty(fields.speciality, 'text'),
  empty(fields.address, 'text'),
  change(fields.phone, 'text', userPhone),
  change(fields.profession, 'text', userData('profesion')),
  ...showRegion(userData('region')),
  runProcess(processes.showRegions, { Picker_Element: control(fields.region) }),
  followRegion,
  showRequest,
  readHoweverLate(address.id, ['Solicitudes', userId, 'Direccion'], {
    successProcess: [change('func_596ab79aQ9ne1g9PrrmoW2', fields.address, 'text', address.value)],
  }),
  // Again, for a profile that comes late.
  whenProfileLoaded(showAccount),
];

/** From the side menu the profile opens above a page, from a tab bar in place of all pages. */
export const openProfileFromMenu = open(pages.profile, { desdeMenu: constant(true) });
/**
 * `desdeMenu` is set only by `openProfileFromMenu`. With it there is a page below to go back to;
 * without it the dashboard replaces everything.
 */
export const leaveProfile = [ifEmpty(pageValue('desdeMenu'), [replaceAllWith(pages.dashboard)], [goBack()])];

// Changing it

export const changePhoto = [
  ask(
    { title: 'Aviso', subtitle: '¿Desea cambiar su foto? ', accept: 'Si, Cambiar', cancel: 'Cerrar' },
    choosePictureFor(fields.photo),
  ),
];

/**
 * The search page hands `perfil` on to the map, which then saves the address to the profile
 * instead of returning it to the registration form.
 */
export const changeAddress = [
  ask({ title: 'Aviso', subtitle: '¿Desea cambiar su dirección?', accept: 'Si', cancel: 'No' }, [
    open(pages.addressSearch, { perfil: constant(true) }),
  ]),
];

/**
 * The region goes into the record's `Region` and into the member's `region`, which `showProfile`
 * reads first. The index is updated only after that save, so its failure leaves the region stored
 * and merely brings an alert. `allowAgain` comes before the index update, so a new change need not
 * wait for it.
 */
const storeRegion = saveProfile(
  'func_5xVLu5vZhdCj6HgpVq94Wu',
  { fields: { Region: region }, customData: { region } },
  {
    sucessProcess: [
      allowAgain,
      setPageValue(shownRegion, userData('region')),
      updateSearchIndex('func_ibZQFT4XeJroF6wAHrfte2', {
        done: [
          hideLoader('func_mSxWmRWy7VzikWR9i9AQpj'),
          sayInMiddle('func_6ReRrVSJbLPmoTxw3QvRmR', 'Región actualizada'),
        ],
        failed: [hideLoader(), alert('Guardamos tu región, pero tus clientes tardarán un poco en verla.')],
      }),
    ],
    errorProcess: giveUp('No se pudo actualizar la región. Inténtalo de nuevo.'),
  },
);

/**
 * The empty field is caught before the question. `once` stands inside the accepted answer, so a
 * "No" never reaches it and the next press asks again.
 */
export const changeRegion = [
  ifEmpty(
    region,
    [toast('Elige una región.')],
    [
      ask({ title: 'Aviso', subtitle: '¿Desea cambiar su región? ', accept: 'Si', cancel: 'No' }, [
        once(showLoader(), storeRegion),
      ]),
    ],
  ),
];
