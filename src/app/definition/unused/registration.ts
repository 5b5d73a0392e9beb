/*
 * Assembles three processes and a set of loose steps for registering a professional: checking the
 * form, uploading the photo, storing the request and copying values to the member. Steps are
 * nested, each later one sitting in a branch of the one before it, so the nesting gives the order
 * of execution. Values travel either as process inputs or through the output of an earlier step,
 * as the uploaded photo does on its way into the stored request.
 */
import { field, picker } from '../controlNames/kinds';
import { registrationFields as fields } from '../controlNames/registration';
import { pages } from '../names';
import { processes } from '../processes';
import {
  alert,
  ask,
  booleanResult,
  change,
  empty,
  goBack,
  hideLoader,
  ifEmpty,
  ifTrue,
  openSheet,
  partner,
  replaceAllWith,
  say,
} from '../steps/shared/common';
import { keepInMember, save } from '../steps/shared/database';
import { convert } from '../steps/shared/values';
import {
  answer,
  type Binding,
  computed,
  constant,
  contentOf,
  inOneText,
  input,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userId,
} from '../vocabulary';

/** Another form of the checks and of the sending. It reads three fields that the form does not have. */

export const missingFields = {
  phone: field('516068bb-9a2d-11ea-ba7b-bf691c5d38ce'),
  email: field('51608fb2-9a2d-11ea-ba7b-bf691c5d38ce'),
  paymentMode: picker('07aa7ca2-2195-11ec-a7cc-19d36a5eb612'),
};

/**
 * The input names are a contract: callers pass values under them and the process body reads them
 * back with input(), so a rename has to be made on both sides. The outcome names bind in the same
 * way, since Exito is what updateMember answers and what earlierSending listens for.
 */
const signatures = {
  updateUserInformation: {
    id: 'appp_xBnQ8rZtgfartu18siBpNm',
    name: 'Actualizar información del usuario',
    inputs: [
      'Apellidos',
      'Especialidad',
      'Fotografia',
      'Modalidad',
      'Nombre',
      'Profesion',
      'Region',
      'status',
      'telefono',
    ],
    outcomes: ['Exito'],
  },
  newProcess: {
    id: 'appp_4kySa2BXnZ7Aume6uzxfyy',
    name: 'New process',
    inputs: [],
    outcomes: [],
  },
  setUser: {
    id: 'appp_63vEBTBEhyoRBu1zPq6Mnp',
    name: 'Set_User',
    inputs: [],
    outcomes: [],
  },
} as const;

/**
 * Names no single recipient: sendToAll is true, and targetAppId, looked up through partner, says
 * which app the message goes to.
 */
const tellAdministrators = (id: StepId) =>
  step(id, 'sendPush', {
    title: text('Nuevo registro'),
    body: text('Nuevo registro de profesional'),
    sendToAll: constant(true),
    targetAppId: partner('adminAppId', 'newRegistration'),
  });

/**
 * Here key is the name stored with the member and name is the process input it is taken from; the
 * two differ in case for region and profesion. A following step is required, so the last call of a
 * chain is given an answer.
 */
const keep = (id: StepId, key: string, name: string, then: Step) =>
  keepInMember(id, key, input(name), { then: [then] });
/**
 * Has the shape of keep, but takes a ready binding instead of an input's name, which is what lets
 * the joined full name through.
 */
const keepInProfile = (id: StepId, key: string, value: Binding, then: Step) =>
  step(id, 'updateAuthInfo', { key: text(key), value }, { then: [then] });

/**
 * The blank is a part of its own: Nombre 'Ana' and Apellidos 'Ruiz' give 'Ana Ruiz'.
 */
const fullName = inOneText(input('Nombre'), text(' '), input('Apellidos'));

/**
 * Five writes run one after another, read from the outside in: Modalidad, region, name, phone,
 * profesion. Exito is the innermost step, so a caller waiting for it goes on only after the last
 * write. A new write has to be put inside this chain, because one placed beside it would not hold
 * Exito back.
 */
const updateMember = processBody(signatures.updateUserInformation, [
  keep(
    'func_9LNLfgkeY96VFc8zkMtR2X',
    'Modalidad',
    'Modalidad',
    keep(
      'func_1izntvRuD9z8ka2vdfBHwT',
      'region',
      'Region',
      keepInProfile(
        'func_3rbJe2DDZMcLoA5vmwVj9C',
        'name',
        fullName,
        keepInProfile(
          'func_hqoMD8Mj995HCjUVehpeeU',
          'phone',
          input('telefono'),
          keep('func_uh5pyzys8HW6BYqGPijLhc', 'profesion', 'Profesion', answer('Exito')),
        ),
      ),
    ),
  ),
]);

/**
 * Shared by both calls of updateUserInformation. The phone is left out because its source differs:
 * one call takes it from a form field, the other from a step's output. The photo is read by its
 * src and the category by its label, not by their default content.
 */
const memberInputs = {
  Apellidos: contentOf(fields.surname),
  Especialidad: contentOf(fields.speciality),
  Fotografia: contentOf(fields.photo, 'src'),
  Nombre: contentOf(fields.firstName),
  Profesion: contentOf(fields.category, 'label'),
  status: text('pendiente'),
};

/**
 * Stores two values directly, then runs updateUserInformation, and leaves the form only on Exito.
 * The fields are emptied inside that branch for a reason: the call takes its inputs from the same
 * controls, so emptying them beforehand would send blanks. The loader is hidden and the page
 * replaced last.
 */
const earlierSending = processBody(signatures.setUser, [
  keepInMember('func_9cA98oXnhLvfyaxnSSLWPo', 'Modalidad', contentOf(missingFields.paymentMode), {
    then: [
      keepInMember('func_gfErTHoau2HDmssPB4yCV6', 'region', contentOf(fields.region), {
        then: [
          runProcess(
            'func_1bj99CXgWZdrr9XE2tfFXP',
            signatures.updateUserInformation,
            { ...memberInputs, telefono: contentOf(missingFields.phone) },
            {
              Exito: [
                empty('func_kQd7ydF1cf5Um37jd7Q211', fields.photo, 'src'),
                empty('func_drruvoaZquGWTUu3jR35Sx', fields.firstName),
                empty('func_dYX4RAM1UeQ7dixFzK9Aw6', fields.category),
                empty('func_6FDgcyTpEwkKXP621f7PP3', missingFields.phone),
                empty('func_914q5buN2zLygStcEk2upC', missingFields.email),
                empty('func_htev75MjrCUpAkEruHFj2i', fields.address, 'text'),
                hideLoader('func_4kszznCTpX3EVZhXrMhLny'),
                replaceAllWith('func_a1GBovM58ZYmLKsRmtRknz', pages.underReview),
              ],
            },
          ),
        ],
      }),
    ],
  }),
]);

/**
 * Checks one field at a time. The phone is looked at only in the branch where the first name is
 * filled, so with both fields empty the user sees the message about the name and not the one about
 * the phone.
 */
const earlierNameCheck = processBody(signatures.newProcess, [
  ifEmpty(
    'func_bqKYsVrJZZLq91nrhYCzgi',
    contentOf(fields.firstName),
    [say('func_9mtSsJSYCfw2jDHV3naEDz', 'Debes agregar un nombre')],
    [
      ifEmpty(
        'func_52RWcMRJAP4ApELSHxxvWk',
        contentOf(missingFields.phone),
        [alert('func_fzNv1WRuHZrwkUqsMqU9tL', 'Indique numero de teléfono.')],
        undefined,
        { note: 'telefono', ...booleanResult },
      ),
    ],
    { note: 'nombre' },
  ),
]);

/**
 * Stands before the request because the request reads its value, while the upload step further
 * down takes its id from here.
 */
const uploadedPhoto = outputOf('func_9zppS4dpMuaoYA7en5F6Xs');
/**
 * The record saved under Solicitudes and the user's id. The category goes in twice, as its content
 * in CategoriaID and as its label in Profesion, and the address and coordinates come from page
 * values, not from controls. Fotografia is the upload's output, so the record is complete only
 * once the upload has succeeded.
 */
const earlierRequest = recordOf({
  Apellido: contentOf(fields.surname),
  CategoriaID: contentOf(fields.category),
  Direccion: pageValue('direccion'),
  Email: contentOf(missingFields.email),
  Especialidad: contentOf(fields.speciality),
  Fotografia: uploadedPhoto.value,
  Modalidad: contentOf(missingFields.paymentMode),
  Nombre: contentOf(fields.firstName),
  Profesion: contentOf(fields.category, 'label'),
  Region: contentOf(fields.region),
  Status: text('pendiente'),
  Telefono: contentOf(missingFields.phone),
  latitude: pageValue('latitude'),
  longitude: pageValue('longitude'),
});

/**
 * Links the conversion step to the result step after it, which turns the file name into a value
 * that a condition can compare.
 */
const fileName = outputOf('func_fileNameOfPhoto');
/** Only the placeholder has one: a photo has an address. */
const fileNameOfPhoto = computed(
  convert(fileName.id, contentOf(fields.photo, 'src'), ['object', 'fileName'], 'get'),
  result(fileName.value),
);

/**
 * The long chain among the steps checks region, address and photo in that order, each check
 * holding the next in its second branch. The first gap therefore ends the chain with one message,
 * and nothing is uploaded until all three pass. With region and address filled but the placeholder
 * still in place, the file names are equal, so the user is asked for a photo and a sheet opens.
 * Saving sits in successProcess because the record needs the upload's output.
 */
export const unusedRegistration = {
  processes: [updateMember, earlierSending, earlierNameCheck],
  steps: [
    runProcess('func_8QKznLGrDBnoT5xswj45XB', signatures.updateUserInformation, {
      ...memberInputs,
      Modalidad: text('Suscripcion'),
      Region: contentOf(fields.region),
      telefono: outputOf('func_84zzHvQQhZ4b4y4kypYErB').value,
    }),
    ifEmpty(
      'func_ict5RdF5qwpDi7bPgbJgAi',
      contentOf(fields.region),
      [say('func_4HSKcxckQVpD2NMDnDBGCJ', 'Indique  región.')],
      [
        ifEmpty(
          'func_6CPK6K7HsE11dYghMWCCqe',
          pageValue('direccion'),
          [alert('func_djgbag3gWG2r8mmMRsT8nu', 'Debes agregar una direccion')],
          [
            ifTrue(
              'func_hkEixmGUK3pvs8QK8Yxaoz',
              [fileNameOfPhoto, text('=='), text('sJyDEZ9u8mBUMUsFs935kT.png')],
              [
                say('func_9aDc2xd2vRwSvS4Mm9oZDx', 'Debe cargar una foto de perfil'),
                openSheet('func_eY7AkJWxedVg1zUvBF2A4W'),
              ],
              [
                step(
                  uploadedPhoto.id,
                  'uploadFile',
                  { uri: contentOf(fields.photo, 'src') },
                  {
                    successProcess: [
                      save('func_2oAiFYo365UEXWpUQV2Trd', ['Solicitudes', userId], earlierRequest),
                    ],
                  },
                ),
              ],
              { note: 'imagen' },
            ),
          ],
          { note: 'direccion', ...booleanResult },
        ),
      ],
      { note: 'region' },
    ),
    ifEmpty(
      'func_ezcz3HpjxV9Y8mNdSnKozW',
      contentOf(fields.firstName),
      [change('func_3FkHwbdVkHPe7TQiugtP1Y', fields.firstName, 'focus', constant(true))],
      [
        ifEmpty(
          'func_h7GYXQxuFZL7iy3VNUt1Pa',
          contentOf(fields.phone),
          [alert('func_eSpbbhycR2MLdgkdFTqr1V', 'Indique numero de teléfono.')],
          undefined,
          { note: 'telefono' },
        ),
      ],
      { note: 'nombre' },
    ),
    say('func_1Ui2GnXc73RsaT6Ez6Y51D', 'Debe cargar una foto de perfil'),
    tellAdministrators('func_ekdaqeMd9CKyXu2ZBLttGg'),
    runProcess('func_mwT3gRHYVzJDtE7GoszK3E', processes.limitPlaceSearch),
    ask(
      'func_kzNb19NgXnXMb2JYBoPJz5',
      { title: 'Confirma', subtitle: '¿Esta seguro de salir?', accept: 'SALIR', cancel: 'CANCELAR' },
      [goBack('func_tiFzjF6oYhjb3GcuWZqveq')],
    ),
  ],
};
