import { pages, recoveryEmail } from '../definition/names';
import { label, ours, page } from '../definition/records';
import { replaceAllWith } from '../definition/steps/common';
import { recoverPassword } from '../definition/steps/signIn';
import { backHeader, column, emailInput, framedField, mainButton } from './blocks';

/** Asks for the mail with which a forgotten password is replaced. */
export const passwordRecoveryPage = page(pages.passwordRecovery, {
  name: 'Recuperar contraseña',
  avoidKeboard: true,
  style: {
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'flex-start',
    background: 'black:50',
  },
  controls: [
    column({ margin: 5 }, [
      backHeader('Recuperar contraseña', {
        onPress: [replaceAllWith(ours, pages.signIn)],
        style: { margin: [0, 0, 30, 0] },
      }),
      label('Escribe tu correo y te enviaremos un enlace para elegir una contraseña nueva.', {
        width: '86%',
        heightAuto: true,
        margin: [0, 0, 30, 0],
        color: 'black:600',
        fontSize: 14,
        textAlign: 'center',
      }),
      framedField('Email', emailInput(recoveryEmail, 'Correo electrónico')),
      mainButton('Enviar', { onPress: recoverPassword }),
    ]),
  ],
});
