import { signUpFields as fields, pages } from '../definition/names';
import { label, page } from '../definition/records';
import { backToLanding, signUp } from '../definition/steps/signIn';
import { backHeader, column, emailInput, framedField, mainButton, passwordInput } from './blocks';

/** A new account. The registration request follows on the page after it. */
export const signUpPage = page(pages.signUp, {
  name: 'Registro',
  avoidKeboard: true,
  style: {
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'flex-start',
    background: 'black:50',
  },
  controls: [
    column({ margin: 5 }, [
      backHeader('Crea tu cuenta', { onPress: backToLanding, style: { margin: [0, 0, 30, 0] } }),
      framedField('Email', emailInput(fields.email, 'Correo electrónico')),
      framedField('Contraseña', passwordInput(fields.password, 'Al menos 6 caracteres')),
      framedField('Repite tu contraseña', passwordInput(fields.repeated, 'La misma contraseña')),
      mainButton('Registrarme', { onPress: signUp }),
      label('En el siguiente paso completas tu solicitud de registro.', {
        width: '86%',
        heightAuto: true,
        margin: [20, 0, 0, 0],
        color: 'black:600',
        fontSize: 14,
        textAlign: 'center',
      }),
    ]),
  ],
});
