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
import { column, fromTop } from '../shared/layout';

/** E-mail and password. "Entrar" leads on to the page that fits the account. */
export const signInPage = page(pages.signIn, {
  name: '02.1 Inicio de sesion',
  avoidKeboard: true,
  statusBarHidden: false,
  style: { ...fromTop, background: 'black:50' },
  onLoad: focusEmail,
  controls: [
    column({ margin: 5 }, [
      backHeader('Bienvenido, iniciar sesión.', { onPress: backToLanding, style: { margin: [0, 0, 30, 0] } }),
      framedField('Email', emailInput(fields.email, 'Correo electrónico')),
      framedField('Contraseña', passwordInput(fields.password, 'Contraseña')),
      link('He olvidado mi contraseña', { onPress: openPasswordRecovery }),
      mainButton('Entrar', { onPress: signIn }),
    ]),
  ],
  bottomSheet: { id: '252aa8f1-9a2d-11ea-ba7b-bf691c5d38ce' },
  ids: {
    '0.0.0': '613975d0-db25-11ea-b717-c38a832e6dd6',
    '0.0.0.0': '61399ce0-db25-11ea-b717-c38a832e6dd6',
    '0.0.0.0.0': '1e98ff30-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0.0.0:onPress': '1e997460-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0.0.0.0': '1e992640-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0.0.0.0.0': '1e992641-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0.1': '6ca8dbe0-db25-11ea-b717-c38a832e6dd6',
    '0.0.0.1.0': '780926c0-db25-11ea-b717-c38a832e6dd6',
    '0.0.0.2': '207f55f0-2412-11ec-b4dc-3b7127ee2888',
  },
});
