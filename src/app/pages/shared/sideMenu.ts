/*
 * Draws the signed-in user's block above a scrolling list of sections. The name and email labels
 * start empty and the photo area has no picture of its own; they carry `userBlock` handles, by
 * which steps can reach them, and `menuHeader` runs `fillUserBlock` just before it opens the menu.
 * Each entry closes the menu and then runs its own steps.
 */
import { userBlock } from '../../definition/controlNames/account';
import { pages } from '../../definition/names';
import { askForDeletion } from '../../definition/steps/account/accountStatus';
import { leave, signOutToStart } from '../../definition/steps/account/signOut';
import { goHome } from '../../definition/steps/appointments/periodTabs';
import { openProfileFromMenu } from '../../definition/steps/profile/profile';
import { open } from '../../definition/steps/shared/common';
import {
  type Control,
  icon,
  label,
  type Step,
  sideMenuRecord,
  step,
  text,
  wrapper,
} from '../../definition/vocabulary';
import { box, full, scrolling } from './layout';

/** The menu of an approved professional: who is signed in, and the way to every section. */

const closeMenu = () => step('openSideMenu', { animationSpeed: text('Fast') });

/**
 * `closeMenu` comes before `then`, so the menu starts to close before the section's steps run. The
 * icon takes 20 + 24 + 16 = 60 across, and the label 70% of the row: in a menu 288 wide that is 60
 * + 201.6, which fits.
 */
const entry = (source: string, name: string, then: Step[]): Control =>
  box(
    { width: '100%', height: 52 },
    { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
    [
      icon(source, { width: 24, height: 24, margin: [0, 16, 0, 20], fontSize: 20, color: 'secondary:700' }),
      label(name, { width: '70%', heightAuto: true, fontSize: 15, color: 'black:900' }),
    ],
    { name, onPress: [closeMenu(), ...then] },
  );

/**
 * The order here is the order on screen. `entry` wants a list, so single steps such as `open(...)`
 * stand in brackets. Nine rows of 52 make 468.
 */
const entries = [
  entry('Feather/calendar', 'Citas', goHome()),
  entry('Feather/clock', 'Horarios', [open(pages.hours)]),
  entry('Feather/message-circle', 'Mensajes', [open(pages.chats)]),
  entry('Feather/bar-chart-2', 'Estadísticas', [open(pages.statistics)]),
  entry('Feather/credit-card', 'Suscripción', [open(pages.wallet)]),
  entry('Feather/user', 'Mi perfil', [openProfileFromMenu]),
  entry('Feather/bell', 'Notificaciones', [open(pages.notifications)]),
  entry('Feather/trash-2', 'Eliminar cuenta', askForDeletion),
  entry('Feather/log-out', 'Cerrar sesión', leave({}, [signOutToStart])),
];

const round = { width: 64, height: 64, radius: 32 };
/** The stand-in shows until a photo lies over it. */
const photo = wrapper(
  { ...round, margin: [0, 0, 10, 20] },
  [wrapper(round, [], { as: userBlock.photo, resizeMode: 'cover' })],
  { backgroundImage: { fileName: 'aVZNt7VVBMgYQccEbZoCDG.png' }, resizeMode: 'cover' },
);

export const sideMenu = sideMenuRecord({ width: '80%', height: '100%', background: 'black:50' }, [
  box(
    { width: '100%', height: 170, background: 'secondary:900' },
    { flexDirection: 'column', alignItems: 'flex-start', justifyContent: 'flex-end' },
    [
      photo,
      label(
        '',
        {
          width: '86%',
          heightAuto: true,
          margin: [0, 0, 0, 20],
          fontSize: 17,
          fontWeight: 'bold',
          color: 'black:50',
        },
        { as: userBlock.name },
      ),
      label(
        '',
        { width: '86%', heightAuto: true, margin: [2, 0, 16, 20], fontSize: 13, color: 'black:50' },
        { as: userBlock.email },
      ),
      label('', { width: 1, height: 1 }, { as: userBlock.letter, isHidden: true }),
      wrapper({ width: 1, height: 1 }, [], { as: userBlock.onlyOnIos, isHidden: true }),
    ],
  ),
  box(full, { flexDirection: 'column' }, entries, scrolling),
]);
