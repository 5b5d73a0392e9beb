import { pages, retryBlock } from '../definition/names';
import { inner, label, page, wrapper } from '../definition/records';
import { redirect } from '../definition/steps/redirect';
import { findTheFirstPage } from '../definition/steps/signIn';
import { logo, mainButton } from './blocks';

/** The first page of all: the logo, while the app finds out who is there and which page fits. */
export const startPage = page(pages.start, {
  name: 'Inicio',
  initialPage: true,
  style: { flexDirection: 'column', alignItems: 'center', justifyContent: 'center', background: 'black:50' },
  onLoad: [findTheFirstPage],
  controls: [
    wrapper({ width: '100%', height: '100%' }, [
      inner(
        {
          width: '100%',
          height: '100%',
          flexDirection: 'column',
          alignItems: 'center',
          justifyContent: 'center',
        },
        [
          logo(220, 90),
          label('Un momento…', {
            width: '100%',
            heightAuto: true,
            color: 'black:600',
            fontSize: 14,
            textAlign: 'center',
          }),
          wrapper(
            { width: '86%', height: 170, margin: [30, 0, 0, 0] },
            [
              inner(
                {
                  width: '100%',
                  height: '100%',
                  flexDirection: 'column',
                  alignItems: 'center',
                  justifyContent: 'flex-start',
                },
                [
                  label('No pudimos consultar tu cuenta. Revisa tu conexión.', {
                    width: '100%',
                    heightAuto: true,
                    margin: [0, 0, 20, 0],
                    color: 'black:900',
                    fontSize: 15,
                    textAlign: 'center',
                  }),
                  mainButton('Reintentar', { onPress: [redirect()] }, { width: '100%' }),
                ],
              ),
            ],
            { as: retryBlock, isHidden: true },
          ),
        ],
      ),
    ]),
  ],
});
