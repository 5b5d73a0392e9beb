import { landingTexts, recoveryEmail, signInFields, signUpFields } from '../../controlNames/account';
import { pages } from '../../names';
import { processes } from '../../processes';
import { constant, contentOf, outputOf, runProcess, type StepId, step, text } from '../../vocabulary';
import {
  alert,
  booleanResult,
  change,
  hideLoader,
  ifEmpty,
  ifTrue,
  open,
  replaceAllWith,
  showLoader,
  toast,
  toastInMiddle,
} from '../shared/common';
import { trimmed } from '../shared/values';
import { redirect } from './redirect';
import { fillUserBlock } from './userBlock';

/** The way in: the start page's question, signing in, signing up, a forgotten password. */

/** The start page shows the logo for two seconds, then the page that fits. */
export const findTheFirstPage = step(
  'func_aHzVgWDvaZmMVgNtDAZyM7',
  'setTimeOut',
  { delay: text('2') },
  {
    onDone: [
      step('func_ifL6LEmfgzZr8DrHk9h5HP', 'isLoggedIn', undefined, {
        isLoggedIn: [runProcess('func_dEMQsUj7GzT1MvjKVRvtxT', processes.redirectUser2)],
        isNotLoggedIn: [replaceAllWith('func_vpPPsFNyzsaF7HXT9eJ5Xp', pages.landing)],
      }),
    ],
  },
);

/** The landing page holds sample texts until this runs. */
export const welcome = [
  change('func_pHDs8gW5gk3K6FZpm4MU5M', landingTexts.title, 'text', text('Tarvelio')),
  change(
    landingTexts.line,
    'text',
    text('Organiza tus citas, atiende a tus clientes y consulta tus estadísticas desde tu teléfono.'),
  ),
];

export const openSignIn = [open('func_wPaQvSiJAKvdoxiWHCXWXh', pages.signIn)];
export const openSignUp = [open('func_vWPDKDAZmbufM9VQj2qYZm', pages.signUp)];
export const backToLanding = [replaceAllWith('func_uFjvQzTE49RLDEVeFxzhSg', pages.landing)];

export const focusEmail = [
  change('func_hJHx1yoAEoUvS2YzjvZpS9', signInFields.email, 'focus', constant(true)),
];

export const openPasswordRecovery = [replaceAllWith('func_3JG84A5CzedGXegF3pJ3FH', pages.passwordRecovery)];

/** "Entrar". What was typed stays, also after success: whoever is tired of waiting for the next page presses again. */
export const signIn = [
  showLoader('func_bcpoJpj1unEvm6sH3421nH'),
  step(
    'func_n74wRrsoQBKCgb6hF88Dzv',
    'login',
    {
      email: trimmed('func_signInEmail', contentOf(signInFields.email)),
      password: contentOf(signInFields.password),
    },
    {
      successProcess: [
        redirect('func_eoe7VcdCpYbUbM8Lemb8Pz'),
        // The redirect keeps the loader up until its page stands.
        hideLoader('func_7Q14pR7DFB6ZK1bgTHgJxo', { disabled: true }),
      ],
      errorProcess: [
        alert('func_4jmQEGoTnHPm64rFVffEF3', 'Error al iniciar sesión', 'Error'),
        hideLoader('func_djHEZPr3tcVGxBadR6eRC8'),
      ],
      invalidCredentials: [
        alert('func_4su2Fp3APtbCpCNYSRJV6N', 'Email o contraseña inválidos', 'Error '),
        hideLoader('func_fRK9rfCM1NFSmmyAtkgiZS'),
      ],
    },
  ),
];

const newAccount = outputOf('func_j5eAFJJ2TGV4Kg32vFsfpi');

/** "Registrarme": the account first, the registration request on the next page. */
export const signUp = [
  ifTrue(
    'func_jXBrsGkKn63Z8zW71CSuGV',
    [contentOf(signUpFields.password), '==', contentOf(signUpFields.repeated)],
    [
      showLoader('func_uWGhsrE4rEygGGycdUZm4F'),
      step(
        newAccount.id,
        'signIn',
        {
          email: trimmed('func_signUpEmail', contentOf(signUpFields.email)),
          password: contentOf(signUpFields.password),
          // Marks accounts whose registration nobody has approved yet.
          name: text('Sin aprobar'),
        },
        {
          sucessProcess: [
            fillUserBlock('func_hiv9FRdXF6CxiEQmL6BrGz'),
            redirect('func_pgSNpWjUtvn7SUMn7SZs5u'),
            // The redirect keeps the loader up until its page stands.
            hideLoader('func_5Fzpj1e6Cz8RVowLngTfGQ', { disabled: true }),
          ],
          errorProcess: [
            alert(
              'func_szQMYdV53k3ABN1n6QbHhN',
              'Revisa tu conexión, que el correo esté bien escrito y que la contraseña tenga al menos 6 caracteres.',
              'No se pudo crear la cuenta',
            ),
            hideLoader('func_3Kwtf1zFMT87Qh2Zr4ZMvQ'),
          ],
          userAlreadySignedIn: [
            alert(
              'func_voRD6p41rUJ7GLyvFk33bc',
              'Este correo ya está registrado. Si es tuyo, inicia sesión con él.',
            ),
            hideLoader('func_ornm4djxMbzQyHckw94c2m'),
          ],
        },
        { outputs: { result: { name: 'Result', type: 'string' } } },
      ),
    ],
    [toast('func_wxdPt2hmB5xDpWY83F7rdW', 'Las contraseñas no coinciden')],
    booleanResult,
  ),
];

/** An address without an account gets the same answer, so that nobody can find out who has one. */
const sayMailSent = (toastId: StepId, pageId?: StepId) => [
  hideLoader(),
  toastInMiddle(toastId, 'Solicitud enviada correctamente, favor revisar su casilla de correo'),
  replaceAllWith(pageId, pages.start),
];

const addressToRecover = trimmed('func_addressToRecover', contentOf(recoveryEmail));

export const recoverPassword = [
  ifEmpty(
    'func_mxMr5971Ft6X5qbSwKbcV',
    addressToRecover,
    [toastInMiddle('func_2GYRZ8GRQQQmUJKiHVqBQa', 'Debe ingresar un correo valido')],
    [
      showLoader(),
      step(
        'func_5PFCGfieRcZf1gor3Z9oQd',
        'forgetPassword',
        { email: addressToRecover },
        {
          successProcess: sayMailSent('func_m7Yndysi9xwSrYm7PGGBGC', 'func_43mjC33GyTQXfVT9RLcLf3'),
          noEmailFound: sayMailSent('func_oWengi9amDfheboD4w7mXP'),
          errorProcess: [
            hideLoader(),
            alert(
              'func_qsrXap9FvyBYzEVQ23rRy2',
              'No se pudo enviar el correo. Revisa la dirección y tu conexión e inténtalo de nuevo.',
            ),
          ],
        },
      ),
    ],
  ),
];
