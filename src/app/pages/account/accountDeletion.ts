/*
 * Builds the page for an account that waits to be deleted: one card with an icon, a title, the
 * deadline text and two buttons. Loading the page runs `showTheDeadline`. The deadline label is
 * the one control here with a control name, `accountDeletionText`, and its own wording holds an X
 * where the hours belong. After that the page waits for a press: one button signs out, the other
 * runs `withdrawDeletion`. The steps themselves are imported, so this code settles only the layout
 * and which press runs what.
 */
import { accountDeletionText } from '../../definition/controlNames/account';
import { pages } from '../../definition/names';
import { showTheDeadline, withdrawDeletion } from '../../definition/steps/account/accountStatus';
import { signOutToStart } from '../../definition/steps/account/signOut';
import { button, icon, inner, label, page, wrapper } from '../../definition/vocabulary';
import { box, cell, centred, fromTop, full, scrollingFromMiddle, stacked } from '../shared/layout';

/**
 * Shared by both buttons, so that the outlined one and the filled one come out equally large. Each
 * spreads it first and then adds its own colours; a key written after the spread wins over the one
 * here. The sizes are tied to the box of height 149 around the buttons: each takes 67 plus a lower
 * margin of 6, together 146, which leaves 3. A height of 69 would already need 150. `as const`
 * keeps the margin a tuple of four instead of a `number[]`.
 */
const buttonStyle = {
  width: '72%',
  height: 67,
  fontSize: 18,
  radius: 10,
  border: 2,
  margin: [0, 0, 6, 0],
} as const;

/** The account will be deleted. Until the day it names, the request can be withdrawn. */
export const accountDeletionPage = page(pages.accountDeletion, {
  name: 'Cuenta Eliminada',
  statusBarHidden: false,
  toolbar: false,
  style: { ...stacked, background: 'black:50' },
  onLoad: showTheDeadline,
  controls: [
    box(
      { ...full, background: 'transparent' },
      stacked,
      [
        wrapper({ width: '89%', height: 384, radius: 15, background: 'black:100' }, [
          inner(
            { ...full, ...fromTop, padding: [8, 0, 0, 0] },
            [
              wrapper(
                { width: '95%', height: '17%', flexDirection: 'row' },
                [
                  inner({ width: '20%', height: '100%' }, [], { name: 'container13' }),
                  cell(
                    '60%',
                    [
                      icon('Feather/trash-2', {
                        width: 34,
                        height: 34,
                        fontSize: 30,
                        color: 'primary:800',
                        margin: [0, 0, 20, 0],
                      }),
                    ],
                    { name: 'container13' },
                  ),
                  inner({ width: '20%', height: '100%' }, [], { name: 'container13' }),
                ],
                { name: 'container12' },
              ),
              label('Cuenta por eliminar', {
                width: '90%',
                heightAuto: true,
                fontSize: 23,
                fontWeight: 'bold',
                textAlign: 'center',
                color: 'black:900',
              }),
              box({ width: '100%', height: 130 }, centred, [
                label(
                  'Te quedan X horas para cancelar tu solicitud, después de eso se eliminará tu cuenta',
                  { width: '93%', heightAuto: true, fontSize: 14, textAlign: 'center', color: 'black:900' },
                  { as: accountDeletionText, name: 'txtHoras' },
                ),
              ]),
              box({ width: '100%', height: 149 }, stacked, [
                button(
                  'Cerrar sesión',
                  {
                    ...buttonStyle,
                    background: 'transparent',
                    color: 'secondary:900',
                    borderColor: 'secondary:900',
                  },
                  { onPress: [signOutToStart] },
                ),
                button(
                  'Cancelar solicitud',
                  {
                    ...buttonStyle,
                    background: 'secondary:900',
                    color: 'black:50',
                    borderColor: 'secondary:900',
                  },
                  { onPress: withdrawDeletion },
                ),
              ]),
            ],
            { name: 'container1' },
          ),
        ]),
      ],
      scrollingFromMiddle,
    ),
  ],
  bottomSheet: {},
  ids: 'page onLoad=evn_stgQ3irxbzmEUQ9NrfNUY',
});
