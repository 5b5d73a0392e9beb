import { signInFields as fields } from '../../definition/controlNames/account';
import { pages } from '../../definition/names';
import {
  backToLanding,
  focusEmail,
  openPasswordRecovery,
  signIn,
} from '../../definition/steps/account/signIn';
import { page } from '../../definition/vocabulary';
import { backHeader, emailInput, framedField, link, mainButton, passwordInput } from '../shared/blocks';
import { column, fromTop, scrolling } from '../shared/layout';
import { ids } from './signIn.ids';

/** E-mail and password. "Entrar" leads on to the page that fits the account. */
export const signInPage = page(pages.signIn, {
  name: '02.1 Inicio de sesion',
  avoidKeboard: true,
  statusBarHidden: false,
  style: { ...fromTop, background: 'black:50' },
  onLoad: focusEmail,
  controls: [
    column(
      { margin: 5 },
      [
        backHeader('Bienvenido, iniciar sesión.', {
          onPress: backToLanding,
          style: { margin: [0, 0, 30, 0] },
        }),
        framedField('Email', emailInput(fields.email, 'Correo electrónico')),
        framedField('Contraseña', passwordInput(fields.password, 'Contraseña')),
        link('He olvidado mi contraseña', { onPress: openPasswordRecovery }),
        mainButton('Entrar', { onPress: signIn }),
      ],
      scrolling,
    ),
  ],
  bottomSheet: { id: '252aa8f1-9a2d-11ea-ba7b-bf691c5d38ce' },
  ids,
});
