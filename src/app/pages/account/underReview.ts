import { pages } from '../../definition/names';
import { contactWhileWaiting, watchTheRequest } from '../../definition/steps/account/accountStatus';
import { leave } from '../../definition/steps/account/signOut';
import { button, icon, label, page } from '../../definition/vocabulary';
import { atFoot, box, fromTop, full, stacked } from '../shared/layout';

/** Any larger, and the buttons below hang out of their card. */
const largestLetters = { maxFontSizeMultiplier: 1.3 };

/** The request was sent and nobody has approved it yet. Moves on by itself. */
export const underReviewPage = page(pages.underReview, {
  name: '02.6 Sin aprobar',
  statusBarHidden: true,
  toolbar: false,
  inputs: ['soporte'],
  style: { ...atFoot, background: 'transparent' },
  onLoad: watchTheRequest,
  controls: [
    box({ ...full, background: 'transparent' }, stacked, [
      // The least heights are for large letters on a small phone.
      box({ width: '80%', height: '55%', minHeight: 370, background: 'black:100', radius: 30 }, stacked, [
        box({ width: '100%', heightAuto: true, minHeight: '50%', flexDirection: 'column' }, stacked, [
          icon('material/check', { width: 48, height: 58, fontSize: 47, color: 'secondary:900' }),
          label(
            'Solicitud enviada',
            {
              width: '100%',
              height: 48,
              fontSize: 26,
              fontWeight: 'bold',
              textAlign: 'center',
              color: 'secondary:900',
            },
            largestLetters,
          ),
          label(
            'Tu perfil se está revisando, si requieres mayor información ponte en contacto con nosotros.',
            {
              width: '86%',
              height: 47,
              heightAuto: true,
              fontSize: 14,
              textAlign: 'center',
              color: 'primary:900',
            },
            largestLetters,
          ),
        ]),
        box({ width: '80%', height: '40%', flexDirection: 'column' }, fromTop, [
          button(
            '¡Contáctanos!',
            {
              width: '95%',
              height: 68,
              margin: 5,
              radius: 5,
              background: 'secondary:50',
              color: 'secondary:900',
              fontSize: 14,
              fontWeight: 'bold',
            },
            { onPress: contactWhileWaiting },
          ),
          button(
            'Salir',
            {
              width: '95%',
              height: 47,
              margin: 5,
              radius: 15,
              background: 'black:200',
              color: 'black:50',
              fontSize: 14,
            },
            { onPress: leave() },
          ),
        ]),
      ]),
    ]),
  ],
  bottomSheet: { style: { ...full, ...stacked, background: 'secondary:500' } },
  ids: 'page onLoad=evn_3WJxgDZR3osGo47yMUnx7F',
});
