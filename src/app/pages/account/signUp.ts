import { signUpFields as fields } from '../../definition/controlNames/account';
import { pages } from '../../definition/names';
import { backToLanding, signUp } from '../../definition/steps/account/signIn';
import { page } from '../../definition/vocabulary';
import { backHeader, emailInput, framedField, mainButton, note, passwordInput } from '../shared/blocks';
import { box, fromTop, scrolling } from '../shared/layout';

/** A new account. The registration request follows on the page after it. */
export const signUpPage = page(pages.signUp, {
  name: 'Registro',
  avoidKeboard: true,
  style: { ...fromTop, background: 'black:50' },
  controls: [
    backHeader('Crea tu cuenta', { onPress: backToLanding }),
    // On a small phone the keyboard leaves no room for the button.
    box(
      { width: '100%', height: '90%' },
      { ...fromTop, padding: [30, 5, 10, 5] },
      [
        framedField('Email', emailInput(fields.email, 'Correo electrónico')),
        framedField('Contraseña', passwordInput(fields.password, 'Al menos 6 caracteres')),
        framedField('Repite tu contraseña', passwordInput(fields.repeated, 'La misma contraseña')),
        mainButton('Registrarme', { onPress: signUp }),
        note('En el siguiente paso completas tu solicitud de registro.', { margin: [20, 0, 0, 0] }),
      ],
      scrolling,
    ),
  ],
});
