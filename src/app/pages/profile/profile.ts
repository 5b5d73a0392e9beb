/*
 * Lays out the profile page as a header, a fixed block with name and photo, and a scrolling list
 * of bordered rows. The samples written here stand until showProfile, run on load, has filled the
 * controls named in `fields`. Photo, region and address each start their own step: the photo
 * button runs changePhoto, the region needs its button after a choice, and the address row reacts
 * as a whole. The bottom sheet offers picking or taking a photo. The block and the list take 25%
 * and 65% of the height, which leaves 10% for the header.
 */
import { profileFields as fields } from '../../definition/controlNames/profile';
import { pages } from '../../definition/names';
import {
  changeAddress,
  changePhoto,
  changeRegion,
  leaveProfile,
  showProfile,
} from '../../definition/steps/profile/profile';
import { pickProfilePhoto, takeProfilePhoto } from '../../definition/steps/profile/profilePhoto';
import {
  button,
  type Control,
  type ControlName,
  type ControlOptions,
  image,
  inner,
  label,
  page,
  picker,
  type StyleWords,
  wrapper,
} from '../../definition/vocabulary';
import { backHeader } from '../shared/blocks';
import { atLeft, box, cell, fromTop, full, scrolling, stacked } from '../shared/layout';
import { photoSheet } from '../shared/photoSheet';

/**
 * For cells whose parts stand one below the other from the left edge. atLeft is spread last, so a
 * direction set in it would win over the column.
 */
const stackedAtLeft = { flexDirection: 'column', ...atLeft };
/**
 * Size is left to each button, since the words differ in length: 87 by 32 for the photo, 77 by 34
 * for the region.
 */
const smallButton: StyleWords = {
  radius: 8,
  background: 'secondary:900',
  color: 'black:50',
  fontSize: 11,
  fontWeight: 'bold',
};

/**
 * The two cells share the width as 61% and 39%, so widening one means narrowing the other. At the
 * right, photo, gap and button need 80 + 10 + 32 = 122 in height, which the 25% must provide on a
 * small screen too. A radius of 100 is more than half of 80, so the photo is round.
 */
const nameAndPhoto = wrapper(
  { width: '100%', height: '25%' },
  [
    inner(
      { width: '61%', height: '100%', ...stackedAtLeft, padding: [0, 0, 0, 20] },
      [
        label('Nombre:', {
          width: '100%',
          heightAuto: true,
          margin: [0, 0, 5, 0],
          color: 'black:500',
          fontSize: 12,
          textAlign: 'left',
        }),
        label(
          'Nombre del usuario',
          {
            width: '95%',
            heightAuto: true,
            color: 'primary:500',
            fontSize: 14,
            fontWeight: 'bold',
            textAlign: 'left',
          },
          { as: fields.name, name: 'TextNombre' },
        ),
      ],
      { name: 'container9' },
    ),
    inner(
      { width: '39%', height: '100%', ...stacked },
      [
        image(
          'aVZNt7VVBMgYQccEbZoCDG.png',
          {
            width: 80,
            height: 80,
            margin: [0, 0, 10, 0],
            radius: 100,
            border: 2,
            borderColor: 'secondary:500',
          },
          { as: fields.photo, name: 'IMAGEN_PERFIL' },
        ),
        button('Cambiar foto', { width: 87, height: 32, ...smallButton }, { onPress: changePhoto }),
      ],
      { name: 'container9' },
    ),
  ],
  { name: 'container8' },
);

/**
 * `style` is spread last and replaces whole entries, not single sides. The phone row passes margin
 * [0, 0, 5, 0] and so loses the 15 above it: it stands 5 below the email row, while the profession
 * row stands 5 + 15 = 20 below the phone.
 */
const row = (cells: Control[], style: StyleWords = {}, options: ControlOptions = {}) =>
  wrapper(
    {
      width: '90%',
      height: 58,
      margin: [15, 0, 5, 0],
      border: 1,
      borderColor: 'black:200',
      radius: 5,
      ...style,
    },
    cells,
    options,
  );

/**
 * The left padding of 12 equals that of the value in `entry` and the left margin of the region
 * picker, so caption and value start on one line. `width` is a share of the cell; the longer
 * captions get 45% instead of 30%.
 */
const caption = (text: string, width: `${number}%`) =>
  label(text, {
    width,
    heightAuto: true,
    padding: [0, 0, 0, 12],
    color: 'primary:500',
    fontSize: 12,
    fontWeight: 'bold',
    textAlign: 'left',
  });

/** A caption over the value; `sample` stands there until the page is filled. */
const entry = (text: string, width: `${number}%`, value: ControlName, name: string, sample: string) =>
  inner({ ...full, ...stackedAtLeft }, [
    caption(text, width),
    label(
      sample,
      {
        width: '100%',
        height: 41,
        heightAuto: true,
        padding: [0, 12, 0, 12],
        color: 'black:900',
        fontSize: 14,
        textAlign: 'left',
      },
      { as: value, name, numberOfLines: 2 },
    ),
  ]);

/**
 * The picker is 50 high, but its margins of -14 and -17 make it take up only 50 - 31 = 19, so that
 * it fits under the caption in a row of 58. It has no change handler: a choice is acted on only
 * when the button runs changeRegion. Changing its height means changing the margins with it.
 */
const regionRow = row([
  inner({ width: '70%', height: '100%', ...stackedAtLeft }, [
    caption('Región', '30%'),
    picker(
      'Región',
      // Taller than the room below the caption: the two overlap where neither has words.
      { width: '90%', height: 50, margin: [-14, 0, -17, 12], color: 'black:900', fontSize: 14 },
      {
        as: fields.region,
        name: 'PickerRegion',
        propLabel: 'Region',
        propValue: 'Region',
        arrowsEnabled: true,
      },
    ),
  ]),
  cell('30%', [button('Actualizar', { width: 77, height: 34, ...smallButton }, { onPress: changeRegion })]),
]);

/** What clients see of the professional. Photo, region and address can be changed here. */
export const profilePage = page(pages.profile, {
  name: '07 Mi perfil',
  isDynamicLoadingEnabled: false,
  inputs: ['imagen', 'desdeMenu'],
  style: { ...fromTop, background: 'black:50' },
  onLoad: showProfile,
  controls: [
    backHeader('Mi perfil de usuario', {
      onPress: leaveProfile,
      help: {
        number: 'func_axX7Ts4q1SrqJobhmxxyER',
        dialog: 'func_pwiJEwp7J3uV3PFkc7P8RN',
        whatsApp: 'func_g3nNTzs9NMzXJBrHoZARY5',
      },
    }),
    nameAndPhoto,
    box(
      { width: '100%', height: '65%' },
      fromTop,
      [
        row([entry('Email', '30%', fields.email, 'textEmail', 'correo@ejemplo.com')]),
        row([entry('Teléfono', '30%', fields.phone, 'textTelefono', '+52 55 0000 0000')], {
          margin: [0, 0, 5, 0],
        }),
        row([entry('Profesión', '45%', fields.profession, 'textProfesion', 'Profesión')]),
        row([entry('Especialidad', '45%', fields.speciality, 'textEspecialidad', 'Especialidad')]),
        regionRow,
        row(
          [entry('Dirección', '30%', fields.address, 'textDirección', 'Dirección')],
          { margin: [15, 0, 30, 0] },
          { onPress: changeAddress },
        ),
      ],
      scrolling,
    ),
  ],
  bottomSheet: photoSheet({ pick: pickProfilePhoto, take: takeProfilePhoto, lowRows: true }),
});
