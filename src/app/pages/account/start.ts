import { startBlocks } from '../../definition/controlNames/account';
import { pages } from '../../definition/names';
import { redirect } from '../../definition/steps/account/redirect';
import { findTheFirstPage } from '../../definition/steps/account/signIn';
import { ifEmpty } from '../../definition/steps/shared/common';
import { page, pageValue, spinner } from '../../definition/vocabulary';
import { logo, mainButton, note } from '../shared/blocks';
import { box, fromTop, full, stacked } from '../shared/layout';

/** The first page of all: the logo, while the app finds out who is there and which page fits. */
export const startPage = page(pages.start, {
  name: 'Inicio',
  initialPage: true,
  style: { ...stacked, background: 'black:50' },
  inputs: ['waitsForRetry'],
  onLoad: [ifEmpty(pageValue('waitsForRetry'), [findTheFirstPage])],
  controls: [
    box(full, stacked, [
      logo(220, 90),
      box({ width: '100%', height: 150 }, fromTop, [spinner({ width: 64, height: 64 })], {
        as: startBlocks.atWork,
      }),
      box(
        { width: '100%', height: 150 },
        fromTop,
        [
          note('No pudimos consultar tu cuenta. Revisa tu conexión.', { margin: [0, 0, 20, 0] }),
          mainButton('Reintentar', { onPress: [redirect()] }),
        ],
        { as: startBlocks.retry, isHidden: true },
      ),
    ]),
  ],
});
