import { fillUserBlock } from '../../definition/steps/account/userBlock';
import { contactSupport } from '../../definition/steps/shared/support';
import {
  button,
  type Control,
  type ControlOptions,
  icon,
  image,
  label,
  type Step,
  type StepId,
  type StyleWords,
  step,
  textInput,
  wrapper,
} from '../../definition/vocabulary';
import type { ControlName } from '../../definition/vocabulary/bindings';
import { box, cell, centred, full, stacked } from './layout';

/** The pieces that pages share. */

const headerTitle = (title: string) =>
  label(title, {
    width: '100%',
    height: 23,
    heightAuto: true,
    color: 'primary:500',
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
  });

/** The round button at a header's edge. */
const roundButton = (source: string, onPress: Step[], options: ControlOptions = {}) =>
  box(
    { width: 45, height: 45, radius: 150, border: 1, borderColor: 'black:200', background: 'transparent' },
    { ...centred, background: 'transparent' },
    [icon(source, { width: 20, height: 18, color: 'black:400', fontSize: 17 })],
    { name: 'container16', onPress, ...options, cell: { name: 'container17' } },
  );

/** The first page of the set-up has a file of its own. */
export const logo = (width: number, height: number, fileName = '9V6XH3ib8sqVcFysuXyewC.png') =>
  image(fileName, { width, height });

export const backArrow = (onPress: Step[]) =>
  roundButton('Feather/arrow-left', onPress, { accessibilityLabel: 'Volver' });

interface HeaderParts {
  left?: Control[];
  title?: string | Control;
  right?: Control[];
  style?: StyleWords;
  /** The names of the strip and its slots. */
  names?: { strip: string; slot: string };
}

const plainNames = { strip: 'container', slot: 'container' };
const numberedNames = { strip: 'container12', slot: 'container13' };
/** The strips with a logo beside a button are the numbered ones. */
const namesWith = (title?: string | Control) => (typeof title === 'object' ? numberedNames : plainNames);

/** A strip one tenth of the page high: a left slot, the title, a right slot. */
export const header = ({ left, title, right, style, names = plainNames }: HeaderParts) =>
  wrapper(
    {
      width: '100%',
      height: '10%',
      flexDirection: 'row',
      background: 'black:50',
      border: [0, 0, 1, 0],
      borderColor: 'black:100',
      overflow: 'hidden',
      ...style,
    },
    [
      cell('20%', left, { name: names.slot }),
      cell('60%', title === undefined ? [] : [typeof title === 'string' ? headerTitle(title) : title], {
        name: names.slot,
      }),
      cell('20%', right, { name: names.slot }),
    ],
    { name: names.strip },
  );

interface Help {
  /** Ids: the step that looks up the support number, then those that ask and open. */
  number: StepId;
  dialog?: StepId;
  call?: StepId;
  whatsApp?: StepId;
}

const helpButton = (help: Help) =>
  box(
    { ...full, flexDirection: 'column' },
    stacked,
    [
      icon('Entypo/help-with-circle', { width: 22, height: 20, color: 'secondary:500', fontSize: 19 }),
      label('Ayuda', {
        width: '95%',
        height: 14,
        heightAuto: true,
        margin: [2, 0, 0, 0],
        color: 'secondary:500',
        fontSize: 12,
        textAlign: 'center',
      }),
    ],
    { onPress: contactSupport(help.number, help) },
  );

interface BackHeaderParts {
  onPress: Step[];
  help?: Help;
  style?: StyleWords;
}

/** Title and arrow. What the arrow does is the page's choice. */
export const backHeader = (title: string | Control, { onPress, help, style }: BackHeaderParts) =>
  header({
    left: [backArrow(onPress)],
    title,
    right: help && [helpButton(help)],
    style,
    names: namesWith(title),
  });

interface MenuHeaderParts {
  /** The id of the step that opens the menu. */
  menu?: StepId;
  help?: Help;
  centre?: string | Control;
  /** What stands in the place of the help button. */
  right?: Control[];
}

/** The way into the side menu, on some pages with a logo or title and the help button. */
export const menuHeader = ({ menu, help, centre, right }: MenuHeaderParts) =>
  header({
    left: [
      // Anew each time: another device may have changed the photo.
      roundButton('Feather/user', [fillUserBlock(), step(menu, 'openSideMenu')], {
        accessibilityLabel: 'Abrir el menú',
      }),
    ],
    title: centre,
    right: right ?? (help && [helpButton(help)]),
    names: namesWith(centre),
  });

/** A frame with its label drawn over the upper edge. It names the field, unless that has a name of its own. */
export const framedField = (caption: string, field: Control, style: StyleWords = {}) =>
  box(
    {
      width: '90%',
      height: 58,
      margin: [0, 0, 30, 0],
      border: 1,
      borderColor: 'black:200',
      radius: 10,
      background: 'transparent',
      ...style,
    },
    { flexDirection: 'column', alignItems: 'flex-start', justifyContent: 'flex-start' },
    [
      label(caption, {
        height: 20,
        margin: [-10, 0, 0, 12],
        padding: [0, 6, 0, 6],
        background: 'black:50',
        color: 'primary:500',
        fontSize: 13,
        fontWeight: 'bold',
      }),
      { accessibilityLabel: caption, ...field },
    ],
  );

const fieldStyle: StyleWords = {
  width: '90%',
  height: '75%',
  margin: [0, 0, 0, 12],
  color: 'black:900',
  placeHolderColor: 'black:200',
  fontSize: 15,
};

export const emailInput = (as: ControlName, placeholder: string) =>
  textInput(placeholder, fieldStyle, {
    as,
    name: 'Correo',
    accessibilityLabel: placeholder,
    keyboardType: 'email-address',
  });

export const passwordInput = (as: ControlName, placeholder: string) =>
  textInput(placeholder, fieldStyle, { as, name: 'Contrasena', 'secure-text-entry': true });

/** A line of underlined text at the right that leads on. */
export const link = (text: string, { onPress }: { onPress: Step[] }) =>
  wrapper({ width: '91%', heightAuto: true, minHeight: 50, flexDirection: 'row' }, [
    cell('42%'),
    cell('58%', [
      label(
        text,
        {
          width: '100%',
          // The line alone would be too low for a finger.
          padding: [15, 0, 15, 0],
          color: 'secondary:700',
          fontSize: 13,
          fontWeight: 'bold',
          textAlign: 'right',
          textDecoration: 'underline',
        },
        { onPress },
      ),
    ]),
  ]);

/** A quiet line that says what the page is for or what comes next. */
export const note = (text: string, style: StyleWords = {}) =>
  label(text, {
    width: '86%',
    heightAuto: true,
    color: 'black:600',
    fontSize: 14,
    textAlign: 'center',
    ...style,
  });

/** `source` as for `icon`. */
export function buttonIcon(source: string) {
  const [family, name] = source.split('/');
  return { enabled: true, icon: { family, name } };
}

/** The page's one main action. */
export const mainButton = (text: string, { onPress, ...options }: ControlOptions, style: StyleWords = {}) =>
  button(
    text,
    {
      width: '90%',
      height: 63,
      radius: 12,
      background: 'secondary:900',
      color: 'black:50',
      fontSize: 17,
      fontWeight: 'bold',
      ...style,
    },
    { onPress, ...options },
  );

/** A hidden banner that no step shows. */
export const idleBanner = (text: string, style: StyleWords = {}) =>
  box(
    { width: '100%', height: '10%', background: 'secondary:900', ...style },
    centred,
    [
      label(text, {
        width: '56%',
        color: 'secondary:50',
        fontSize: 10,
        fontWeight: 'bold',
        textAlign: 'center',
        textDecoration: 'underline',
      }),
      icon('material/work', { fontSize: 20, color: 'secondary:50' }),
    ],
    { name: 'banner', isHidden: true },
  );
