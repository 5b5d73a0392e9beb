/*
 * Lays out the form with which a professional asks to be admitted. The header, the scrolling form,
 * the terms and the send button stand one below the other; the last three take 72%, 8% and 10% of
 * the height, leaving 10% for the header. fillForm runs on load, and sendRequest when the button
 * is pressed. Between them, controls start steps of their own: choosePhoto for the photo,
 * offerSpecialities when the category changes, chooseAddress for the address. The bottom sheet
 * leads to pickPhoto or takePhoto. Steps and controls meet through the names in `fields`.
 */
import { registrationFields as fields } from '../../definition/controlNames/registration';
import { pages } from '../../definition/names';
import { leave } from '../../definition/steps/account/signOut';
import { countryCodes } from '../../definition/steps/registration/countryCode';
import {
  chooseAddress,
  choosePhoto,
  fillForm,
  offerSpecialities,
  pickPhoto,
  takePhoto,
} from '../../definition/steps/registration/registration';
import { sendRequest } from '../../definition/steps/registration/sendRegistration';
import {
  button,
  type Control,
  type ControlOptions,
  icon,
  image,
  inner,
  label,
  page,
  picker,
  type StyleWords,
  textInput,
  toggle,
  wrapper,
} from '../../definition/vocabulary';
import { backHeader } from '../shared/blocks';
import { box, cell, centred, fromTop, scrolling, stacked } from '../shared/layout';
import { photoSheet } from '../shared/photoSheet';

/**
 * `style` comes last, so a caller can undo the frame: the terms row sets border and margin to 0
 * and takes a height of 8%. A margin passed in replaces all four sides, which is why the address
 * row repeats the 6 at the top.
 */
const row = (cells: Control[], style: StyleWords = {}, options: ControlOptions = {}) =>
  wrapper(
    {
      width: '90%',
      height: 58,
      margin: [6, 0, 0, 0],
      border: 1,
      borderColor: 'black:200',
      radius: 10,
      background: 'transparent',
      ...style,
    },
    cells,
    options,
  );

/** A line parts it from the cell at its left. */
const nextCell = (width: `${number}%`, control: Control) =>
  inner({ width, height: '100%', ...centred, border: [0, 0, 0, 1], borderColor: 'black:200' }, [control]);

/**
 * Shared by text inputs and pickers so that they look alike inside a row. It has no border, since
 * the row draws the frame; 85% of a row of 58 leaves the field about 49 high.
 */
const fieldStyle: StyleWords = {
  width: '90%',
  height: '85%',
  color: 'black:900',
  placeHolderColor: 'black:200',
  fontSize: 15,
};

/**
 * `width` is spread after fieldStyle and is a share of the cell, not of the row: the phone field
 * takes 90% of its 80% cell, thus 72% of the row. The two name fields ask for 80% because they
 * share one row. `options` comes last and can replace both index values.
 */
const field = (placeholder: string, options: ControlOptions, width: `${number}%` = '90%') =>
  textInput(placeholder, { ...fieldStyle, width }, { index: 0, currentIndex: 0, ...options });

/**
 * `prop` names the property that is shown and also the one that is returned, unless the options
 * say otherwise. The category does so: it shows 'Categoria' but returns 'CategoriaID'. This works
 * only because `options` is spread last. Speciality and region return the same text that they
 * show.
 */
const choice = (placeholder: string, prop: string, options: ControlOptions) =>
  picker(placeholder, fieldStyle, {
    placeholder: 'Qué tipo de profesionista eres...',
    propLabel: prop,
    propValue: prop,
    arrowsEnabled: false,
    ...options,
  });

/**
 * The press belongs to the box, so the whole pill reacts and not only the words; the picture above
 * it does not react. The radius is half the height of 50, which makes the ends round.
 */
const photoButton = box(
  { width: '50%', height: 50, margin: [6, 0, 0, 0], radius: 25, border: 1, borderColor: 'secondary:500' },
  centred,
  [
    label('Subir foto de perfil', {
      width: '100%',
      heightAuto: true,
      color: 'secondary:700',
      fontSize: 12,
      fontWeight: 'bold',
      textAlign: 'center',
      textDecoration: 'underline',
    }),
  ],
  { onPress: choosePhoto },
);

/**
 * The length matters: the row that shows this is 8% of the page high. At size 10, enlarged 1.2
 * times at most, the letters reach 12, and a longer text would need more room.
 */
const terms = '*Acepto los términos y condiciones, la política de privacidad y el tratamiento de mis datos.';

/**
 * The order of this list is the order on the screen, with the category above the speciality that
 * depends on it. The widths in a row add up to 100%: 50 and 50 for the names, 20 and 80 for
 * country code and number. Code and number are two separate controls; the code picker shows
 * 'Bandera' and returns 'Lada'. The address is a label rather than an input, so it changes through
 * the row's chooseAddress, and its row is 74 high instead of 58.
 */
const form = [
  image(
    'sJyDEZ9u8mBUMUsFs935kT.png',
    { width: 80, height: 80, margin: [8, 0, 0, 0], radius: 40, border: 2, borderColor: 'secondary:500' },
    { as: fields.photo, name: 'Fotografia de usuario_' },
  ),
  photoButton,
  row([
    cell('50%', [
      field(
        'Nombre',
        { as: fields.firstName, name: 'nombre', keyboardReturnKeyType: 'next', blurOnSubmit: true },
        '80%',
      ),
    ]),
    nextCell('50%', field('Apellido', { as: fields.surname, name: 'apellido' }, '80%')),
  ]),
  row(
    [
      cell('20%', [
        picker(
          ' +00',
          { ...fieldStyle, width: '94%', fontSize: 14 },
          {
            as: fields.countryCode,
            accessibilityLabel: 'Código de país',
            items: countryCodes,
            propLabel: 'Bandera',
            propValue: 'Lada',
            defaultValue: '',
          },
        ),
      ]),
      nextCell(
        '80%',
        field('Telefono', {
          as: fields.phone,
          name: 'Telefono',
          keyboardType: 'number-pad',
          keyboardReturnKeyType: 'done',
        }),
      ),
    ],
    {},
    { name: 'contenedortelefono' },
  ),
  row(
    [
      cell('100%', [
        field('Email', {
          as: fields.email,
          name: 'email',
          keyboardType: 'email-address',
          keyboardReturnKeyType: 'done',
        }),
      ]),
    ],
    // It shows the account's own address, which is not typed here.
    { background: 'black:100' },
  ),
  row([
    cell('100%', [
      choice('Qué tipo de profesionista eres...', 'Categoria', {
        as: fields.category,
        name: 'Categoria_profesionistas_',
        propValue: 'CategoriaID',
        onChange: offerSpecialities,
      }),
    ]),
  ]),
  row([
    cell('100%', [
      choice('Especialidad', 'Especialidad', { as: fields.speciality, name: 'Especialidad_Sub' }),
    ]),
  ]),
  row([cell('100%', [choice('Región', 'Region', { as: fields.region, name: 'Region' })])]),
  row(
    [
      cell('100%', [
        label(
          'Ubicación',
          { width: '90%', heightAuto: true, color: 'black:200', fontSize: 15, textAlign: 'left' },
          { as: fields.address, name: 'Ubicacion' },
        ),
      ]),
    ],
    { height: 74, margin: [6, 0, 6, 0] },
    { onPress: chooseAddress },
  ),
];

/** Stands below what scrolls: it is the first thing that sending asks for, also on a small screen. */
const termsRow = row(
  [
    cell('80%', [
      label(
        terms,
        {
          width: '100%',
          heightAuto: true,
          color: 'black:600',
          fontSize: 10,
          textAlign: 'left',
        },
        // Any larger, and a small phone cuts off the last line.
        { maxFontSizeMultiplier: 1.2 },
      ),
    ]),
    cell('20%', [
      toggle({ width: 40, height: 25 }, { as: fields.terms, name: 'Checkbox', label: 'Acepto los términos' }),
    ]),
  ],
  { height: '8%', border: 0, margin: 0 },
);

/**
 * Takes the icon's name without its set: 'photo_camera' becomes 'material/photo_camera'. `style`
 * comes last, which lets the first of the two rows add a line at its bottom. The row has no press
 * handler.
 */
const source = (iconName: string, words: string, style: StyleWords = {}) =>
  wrapper({ width: '85%', height: 49, ...style }, [
    cell('29%', [icon(`material/${iconName}`, { color: 'secondary:500', fontSize: 20 })]),
    cell('71%', [
      label(words, { width: '100%', heightAuto: true, color: 'black:900', fontSize: 12, textAlign: 'left' }),
    ]),
  ]);

/** Never shows: the photo sheet does its work. */
const hiddenPhotoPanel = box(
  { width: '100%', height: '24%', margin: [-100, 0, 0, 0], radius: [30, 30, 0, 0], background: 'black:50' },
  stacked,
  [
    source('photo_camera', 'Tomar una fotografia', { border: [0, 0, 1, 0], borderColor: 'black:100' }),
    source('photo_library', 'Buscar en mis archivos'),
  ],
  { name: 'Obtener fotografia', isHidden: true },
);

/** What an administrator needs to know before a new professional can work. */
export const registrationPage = page(pages.registration, {
  name: '02.3 Enviar solicitud',
  avoidKeboard: true,
  isDynamicLoadingEnabled: false,
  inputs: ['imagen', 'direccion', 'latitude', 'longitude', 'FotoPerfil', 'INEFrontal', 'INETrasera'],
  style: { ...fromTop, background: 'black:50' },
  onLoad: fillForm,
  controls: [
    backHeader('Enviar solicitud', { onPress: leave() }),
    box({ width: '100%', height: '72%' }, fromTop, form, scrolling),
    termsRow,
    box({ width: '100%', height: '10%', border: [1, 0, 0, 0], borderColor: 'black:100' }, centred, [
      button(
        'Enviar solicitud',
        {
          width: '90%',
          height: '75%',
          radius: 5,
          background: 'secondary:900',
          color: 'black:50',
          fontSize: 14,
          fontWeight: 'bold',
        },
        { onPress: sendRequest },
      ),
    ]),
    hiddenPhotoPanel,
  ],
  bottomSheet: photoSheet({ pick: pickPhoto, take: takePhoto }),
});
