import { landingTexts } from '../../definition/controlNames/account';
import { pages } from '../../definition/names';
import { openSignIn, openSignUp, welcome } from '../../definition/steps/account/signIn';
import { button, image, inner, label, page, swiper, wrapper } from '../../definition/vocabulary';
import { box, centred, fromTop, full } from '../shared/layout';

/** The welcome page of whoever is not signed in: a picture, two lines, two ways in. */
export const landingPage = page(pages.landing, {
  name: '02 Inicio',
  toolbar: false,
  style: { flexDirection: 'column', justifyContent: 'flex-end', background: 'black:50' },
  onLoad: welcome,
  controls: [
    box(
      full,
      { flexDirection: 'column' },
      [
        wrapper(
          { width: '100%', height: '80%' },
          [
            inner(
              full,
              [
                swiper(
                  [
                    inner({ ...full, ...fromTop }, [
                      image('7sh2fp7fPnyYrU4PTge5dT.png', {
                        width: '100%',
                        height: 378,
                        // On a low screen the picture gives way to the words below it.
                        flexShrink: 1,
                        margin: [50, 0, 20, 0],
                      }),
                      label(
                        'Nombre de tu App',
                        {
                          width: '100%',
                          heightAuto: true,
                          color: 'primary:500',
                          fontSize: 25,
                          fontWeight: 'bold',
                          textAlign: 'center',
                        },
                        { as: landingTexts.title, name: 'textArea2' },
                      ),
                      label(
                        'Breve descripción, recuerda incluir el valor agregado de tu app.',
                        {
                          width: '86%',
                          heightAuto: true,
                          margin: [10, 0, 0, 0],
                          color: 'primary:300',
                          fontSize: 14,
                          textAlign: 'center',
                        },
                        { as: landingTexts.line, name: 'textArea1' },
                      ),
                    ]),
                  ],
                  full,
                  { loop: true, showsButtons: true },
                ),
              ],
              { name: 'container7' },
            ),
          ],
          { name: 'container6' },
        ),
        wrapper({ width: '100%', height: '20%', flexDirection: 'row' }, [
          inner({ width: '50%', height: '100%', alignItems: 'flex-end', justifyContent: 'center' }, [
            box(
              { width: '100%', height: 65, radius: 150 },
              centred,
              [
                button(
                  'Inicio sesión',
                  { ...full, color: 'secondary:900', background: 'transparent', fontSize: 17, radius: 10 },
                  { name: 'Button1', onPress: openSignIn },
                ),
              ],
              { name: 'container4', cell: { name: 'container5' } },
            ),
          ]),
          inner({ width: '50%', height: '100%', alignItems: 'flex-end', justifyContent: 'flex-end' }, [
            button(
              'Registro',
              {
                width: '94%',
                height: 65,
                background: 'secondary:900',
                color: 'black:50',
                fontSize: 17,
                radius: [60, 0, 0, 0],
              },
              { onPress: openSignUp },
            ),
          ]),
        ]),
      ],
      { cell: { name: 'container1' } },
    ),
  ],
});
