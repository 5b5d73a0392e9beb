import { recoveryEmail } from '../../definition/controlNames/account';
import { pages } from '../../definition/names';
import { recoverPassword } from '../../definition/steps/account/signIn';
import { replaceAllWith } from '../../definition/steps/shared/common';
import { page } from '../../definition/vocabulary';
import { backHeader, emailInput, framedField, mainButton, note } from '../shared/blocks';
import { column, fromTop } from '../shared/layout';

/** Asks for the mail with which a forgotten password is replaced. */
export const passwordRecoveryPage = page(pages.passwordRecovery, {
  name: 'Recuperar contraseña',
  avoidKeboard: true,
  style: { ...fromTop, background: 'black:50' },
  controls: [
    column({ margin: 5 }, [
      backHeader('Recuperar contraseña', {
        onPress: [replaceAllWith(pages.signIn)],
        style: { margin: [0, 0, 30, 0] },
      }),
      note('Escribe tu correo y te enviaremos un enlace para elegir una contraseña nueva.', {
        margin: [0, 0, 30, 0],
      }),
      framedField('Email', emailInput(recoveryEmail, 'Correo electrónico')),
      mainButton('Enviar', { onPress: recoverPassword }),
    ]),
  ],
});
