/*
 * Checks the registration form and stores it as a request together with the member's own data. The
 * checks are nested, each holding the next as its success branch, so they are declared from last
 * to first: a press runs terms, name, phone, speciality, category, region, address and photo in
 * that order, and then the sending. The phone number is computed between the name and phone
 * checks, and the member record reads that same output later. After the save the form is emptied
 * and another page takes the place of all others.
 */
import { registrationFields as fields } from '../../controlNames/registration';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  computed,
  constant,
  contentOf,
  input,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  runProcess,
  type StepId,
  step,
  text,
  userEmail,
  userId,
  write,
} from '../../vocabulary';
import { announceRegistration } from '../account/catchUp';
import { redirect } from '../account/redirect';
import {
  alert,
  allowAgain,
  booleanResult,
  change,
  empty,
  giveUp,
  hideLoader,
  ifEmpty,
  ifProfileLoaded,
  ifTrue,
  once,
  replaceAllWith,
  sayInMiddle,
  scrollTo,
  showLoader,
} from '../shared/common';
import { holds, saveTogether } from '../shared/database';
import { owing } from '../shared/followUps';
import { choosePictureFor, forgetWaitingPicture } from '../shared/photo';
import { join, joined, trimmed } from '../shared/values';
import { completeNumber, phoneNumber } from './phoneNumber';

/** "Enviar solicitud": each check stops at its message, so that one press shows one message. */

const notSent = 'No se pudo enviar la solicitud. Inténtalo de nuevo.';

/**
 * The number is worked out under two ids: this one feeds the check and the member record,
 * storedPhone only the request's Telefono.
 */
const phone = outputOf('func_84zzHvQQhZ4b4y4kypYErB');
const storedPhone = outputOf('func_5pPZFwxf4aZqfEfEuHvwgX');

/**
 * Joins code and number and drops what stands between them: '+52' with '044 55 1234 5678' gives
 * '+525512345678'.
 */
const takePhone = (id: StepId, about?: { note: string }) => join(id, [phoneNumber], about);

const firstName = trimmed('func_firstName', contentOf(fields.firstName));
const surname = trimmed('func_surname', contentOf(fields.surname));

/**
 * Status is what guards against a second request: store saves only while it is null, and this
 * record sets it to 'pendiente'. The address and its coordinates come from page values, not from
 * the text that the field shows.
 */
const request = recordOf({
  Apellido: surname,
  CategoriaID: contentOf(fields.category),
  Direccion: pageValue('direccion'),
  Email: userEmail,
  Especialidad: contentOf(fields.speciality),
  Fotografia: contentOf(fields.photo, 'src'),
  Modalidad: text('Suscripcion'),
  Nombre: firstName,
  Profesion: contentOf(fields.category, 'label'),
  Region: contentOf(fields.region),
  Status: text('pendiente'),
  Telefono: computed(takePhone(storedPhone.id), result('func_kFLM89vNmGo47kJGSZweBb', storedPhone.value)),
  latitude: pageValue('latitude'),
  longitude: pageValue('longitude'),
});

/**
 * No check asks for a surname, so this text may end in the space; member trims it once more.
 */
const fullName = joined(
  'func_2Y46L5VmGRCF7QzFvGoqPU',
  [firstName, text(' '), surname],
  'func_uEDF4uBDsHdzdGgZmNx5bj',
);

/**
 * phone.value is there only because checkName has run takePhone before the checks that lead here.
 */
const member = recordOf({
  name: trimmed('func_trimmedName', fullName),
  phone: phone.value,
  photoURL: contentOf(fields.photo, 'src'),
  customData: recordOf({
    Modalidad: text('Suscripcion'),
    profesion: contentOf(fields.category, 'label'),
    region: contentOf(fields.region),
    ...owing('registrationNotice'),
  }),
});

/**
 * allowAgain releases the mark that once has set; without it the next press would only be told
 * that the last one is still being sent. The address is emptied by its 'text', since that is the
 * property it is shown with.
 */
const finish = [
  forgetWaitingPicture,
  announceRegistration,
  allowAgain,
  empty('func_aDpNyU6pvW5T182qnfgFj2', fields.firstName),
  empty('func_nSR3w3DjpYDBErsDWkqVjs', fields.surname),
  empty('func_3MbKfHb9LvjhWL1h8LnvvK', fields.category),
  empty('func_a4zL1EUXoipMYRuMubY8vU', fields.speciality),
  empty('func_anmgMdaCFzTJKWvpdKBiDb', fields.phone),
  empty('func_9EWhhwmnb23LyPVkrNbzw8', fields.address, 'text'),
  hideLoader('func_6wP5FA2C7tXZDXdMeGPgkQ'),
  replaceAllWith('func_qTatQa7TWUTd3hhy4jG4iF', pages.underReview),
];

/** No page can change the member's name and phone later: they are stored with the request, or nothing is. */
const store = saveTogether(
  'func_j6vrDG13fbNxVMBTVSCLSW',
  {
    writes: [write(['Solicitudes', userId], request)],
    member,
    onlyIf: [holds(['Solicitudes', userId, 'Status'], constant(null))],
  },
  {
    sucessProcess: finish,
    errorProcess: giveUp(notSent),
    onChanged: [...giveUp('Ya habías enviado una solicitud.'), redirect()],
  },
);

/** Without the profile the request would lack its e-mail address. */
const send = [ifProfileLoaded([once(showLoader('func_5d9ziJpFQRtzK1CeDWR5sJ'), store)], [alert(notSent)])];

/**
 * Only a picture with an http or https address passes, so an empty source or a path on the device
 * stops here. The failure also lets the person choose a picture straight away.
 */
const checkPhoto = runProcess(
  'func_5GdFvgZQQG81NCDL8wSsc9',
  processes.checkPhoto,
  { SRC: contentOf(fields.photo, 'src') },
  {
    Error: [
      scrollTo(fields.photo),
      sayInMiddle('func_hA4o7i71xNg5MynmF7FKf6', 'Debe cargar una foto de perfil'),
      ...choosePictureFor(fields.photo, 'imagen', { picture: 'func_qS8MsmmdvFQQBP4STbpxwk' }),
    ],
    Valido: send,
  },
);

/**
 * Tests the page value, because the field itself shows the word 'Ubicación' while no address is
 * known.
 */
const checkAddress = ifEmpty(
  'func_2fHiSjvxFq39CbvXH8s49s',
  pageValue('direccion'),
  [scrollTo(fields.address), sayInMiddle('func_jRmsgShsMqSrY3mverMYhe', 'Debes agregar una dirección')],
  [checkPhoto],
  { note: 'direccion', ...booleanResult },
);

const checkRegion = ifEmpty(
  'func_cC85xbf6GHcVfpDGhqAGGG',
  contentOf(fields.region),
  [scrollTo(fields.region), sayInMiddle('func_fLe5ANy6uPy2zCb1TN75nG', 'Indique  región.')],
  [checkAddress],
  { note: 'region' },
);

/** Deleted by an administrator, it goes from its picker and leaves its speciality behind. */
const checkCategory = ifEmpty(
  contentOf(fields.category),
  [scrollTo(fields.category), sayInMiddle('Elige de nuevo qué tipo de profesionista eres.')],
  [checkRegion],
);

/**
 * Comes before the category check: with neither chosen, the message asks for the speciality. The
 * category's own message appears when a speciality is left without its category.
 */
const checkSpeciality = ifEmpty(
  'func_5i39d5h7WypcEffBe7zDpW',
  contentOf(fields.speciality),
  [
    scrollTo(fields.speciality),
    sayInMiddle('func_7dXKfYCgPTkK4jSkhcm8Dz', 'Debes seleccionar una especialidad'),
  ],
  [checkCategory],
  { note: 'especialidad' },
);

/**
 * Tests the joined number, not the typed one. '+57' with '3001234567' passes, with one digit less
 * it gets the same message as an empty field.
 */
const checkPhone = runProcess(
  'func_agbtaYTMgSUaRGcGcJfVEF',
  processes.checkPhone,
  { Telefono: phone.value },
  {
    Error: [
      scrollTo(fields.phone),
      sayInMiddle('func_ahCurvVW6WW5oBT1SS2ihf', 'Indique numero de teléfono.'),
    ],
    Valido: [checkSpeciality],
  },
);

/**
 * takePhone has to stand before checkPhone, which reads its output.
 */
const checkName = ifEmpty(
  firstName,
  [
    scrollTo(fields.firstName),
    change(fields.firstName, 'focus', constant(true)),
    sayInMiddle('Debes agregar un nombre'),
  ],
  [takePhone(phone.id, { note: 'TELEFONO' }), checkPhone],
  { note: 'nombre' },
);

export const sendRequest = [
  ifTrue(
    [contentOf(fields.terms), '==', constant(true)],
    [checkName],
    [alert('Debes aceptar los términos', 'Aviso importante:')],
  ),
];

/** Answers "Valido" when the whole text fits the pattern. */
const checkText = (id: StepId, value: Binding, pattern: string) =>
  step(
    id,
    'regexTest',
    { regex: text(pattern), text: value },
    { successProcess: [answer('Valido')], errorProcess: [answer('Error')] },
  );

/**
 * The answers' names must match the branches 'Valido' and 'Error' in checkPhone and checkPhoto, or
 * neither branch would run.
 */
export const sendRegistrationProcesses = [
  processBody(processes.checkPhone, [
    checkText('func_t2VavuCY2yfPTWZqf5CLaB', input('Telefono'), completeNumber),
  ]),
  processBody(processes.checkPhoto, [checkText('func_vB9FP7gFgC46ZXvTqRQYzC', input('SRC'), 'https?://.+')]),
];
