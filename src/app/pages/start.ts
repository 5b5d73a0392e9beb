import { pages, startBlocks } from '../definition/names';
import { inner, page, spinner, wrapper } from '../definition/records';
import { redirect } from '../definition/steps/redirect';
import { findTheFirstPage } from '../definition/steps/signIn';
import { logo, mainButton, note } from './blocks';
import { centred, fromTop, full } from './styles';

/** The first page of all: the logo, while the app finds out who is there and which page fits. */
export const startPage = page(pages.start, {
  name: 'Inicio',
  initialPage: true,
  style: { flexDirection: 'column', ...centred, background: 'black:50' },
  onLoad: [findTheFirstPage],
  controls: [
    wrapper(full, [
      inner({ ...full, flexDirection: 'column', ...centred }, [
        logo(220, 90),
        wrapper(
          { width: '100%', height: 150 },
          [inner({ ...full, ...fromTop }, [spinner({ width: 64, height: 64 })])],
          {
            as: startBlocks.atWork,
          },
        ),
        wrapper(
          { width: '100%', height: 150 },
          [
            inner({ ...full, ...fromTop }, [
              note('No pudimos consultar tu cuenta. Revisa tu conexión.', { margin: [0, 0, 20, 0] }),
              mainButton('Reintentar', { onPress: [redirect()] }),
            ]),
          ],
          { as: startBlocks.retry, isHidden: true },
        ),
      ]),
    ]),
  ],
});
