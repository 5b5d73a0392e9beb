/*
 * Answers the official client's authentication requests and serves the pages behind the mailed
 * links. For account requests, the name in the address picks a function from a table built for
 * that request; it calls `Accounts`, and an `AuthError` from there becomes a 400 with its code as
 * the message. Refresh tokens have their own handler because their request and reply are shaped
 * differently. The two pages hand the code from the link to `changeWithCode` and answer a failure
 * with a page instead of JSON.
 */
import { entryOf, HttpError, jsonOf, type Reply, textOf } from '../http';
import type { Handler } from '../services';
import { type Account, type Accounts, AuthError } from './accounts';
import { signInWithOutsideAccount } from './outsideAccounts';

/**
 * Picks the fields by name, so the salt and the real hash stay out of the reply. An account
 * without `providerId` was made with a password and is reported as such.
 */
const profileOf = ({ uid, email, displayName, providerId = 'password', ...account }: Account) => ({
  localId: uid,
  email,
  displayName,
  emailVerified: account.emailVerified,
  createdAt: account.createdAt,
  lastLoginAt: account.lastLoginAt,
  passwordHash: 'hidden',
  providerUserInfo: [{ providerId, federatedId: email, rawId: email, email, displayName }],
});

/** What the official client asks of the authentication service, by the name in the address. */
function answers(
  accounts: Accounts,
  origin: string,
): Record<string, (body: Record<string, unknown>) => object> {
  // Takes the whole body, so that entries can pass theirs straight on. The error it throws reaches
  // the client through `handleAccounts`.
  const signedIn = ({ idToken }: Record<string, unknown>): Account => {
    const account = accounts.accountOf('id', textOf(idToken));
    if (!account) throw new AuthError('INVALID_ID_TOKEN');
    return account;
  };

  return {
    signUp: ({ email, password }) => {
      // A sign-up without an address is how the client asks for an anonymous account, which is not
      // offered here.
      if (!email) throw new AuthError('OPERATION_NOT_ALLOWED');
      return accounts.session(accounts.create(textOf(email), textOf(password)));
    },
    signInWithPassword: ({ email, password }) =>
      accounts.session(accounts.signIn(textOf(email), textOf(password))),
    signInWithCustomToken: ({ token }) => {
      const account = accounts.accountOf('custom', textOf(token));
      if (!account) throw new AuthError('INVALID_CUSTOM_TOKEN');
      return accounts.session(account);
    },
    // `postBody` is itself a form-encoded string. The reply may be `needConfirmation` instead of a
    // session, when the address belongs to an account of another provider.
    signInWithIdp: ({ postBody }) =>
      signInWithOutsideAccount(accounts, new URLSearchParams(textOf(postBody))),
    lookup: (body) => ({ users: [profileOf(signedIn(body))] }),
    // `returnSecureToken` is taken out only so that it does not count as an unsupported change; a
    // session comes back either way.
    update: ({ idToken, returnSecureToken, displayName, password, ...others }) => {
      // Nothing here changes them, and the client would take an answer for success.
      if (Object.keys(others).length > 0) throw new AuthError('OPERATION_NOT_ALLOWED');
      // Fields that were not sent must be left out: an undefined `displayName` would overwrite the
      // stored one when `change` spreads it.
      const account = accounts.change(signedIn({ idToken }), {
        ...(displayName !== undefined && { displayName: textOf(displayName) }),
        ...(password !== undefined && { password: textOf(password) }),
      });
      return { ...profileOf(account), ...accounts.session(account) };
    },
    sendOobCode: (body) => {
      if (body.requestType === 'PASSWORD_RESET') {
        accounts.sendResetMail(textOf(body.email), origin);
        return { email: body.email };
      }
      if (body.requestType !== 'VERIFY_EMAIL') throw new AuthError('OPERATION_NOT_ALLOWED');
      // Unlike a reset, this needs a signed-in caller, and the mail goes to the account's own
      // address, whatever the body says.
      const account = signedIn(body);
      accounts.sendMail(account, 'Verifica tu correo', `${origin}/verify-email`);
      return { email: account.email };
    },
  };
}

const refused = (message: string) => new HttpError(400, { error: { code: 400, message } });

/** `POST /identitytoolkit.googleapis.com/v1/accounts:<name>` */
export const handleAccounts: Handler = (request, { accounts, url }) => {
  const answer = entryOf(answers(accounts, url), request.params[0]);
  if (!answer) throw refused('OPERATION_NOT_ALLOWED');
  try {
    return { body: answer(jsonOf(request)) };
  } catch (error) {
    // Only refusals by the account service are translated; other errors pass through unchanged.
    throw error instanceof AuthError ? refused(error.message) : error;
  }
};

/** `POST /securetoken.googleapis.com/v1/token`: a fresh session for a refresh token. */
export const handleToken: Handler = (request, { accounts }) => {
  // The header may also carry a charset, hence `includes`. Without the header the body is read as
  // JSON.
  const isForm = request.headers['content-type']?.includes('urlencoded');
  const form = isForm ? Object.fromEntries(new URLSearchParams(request.body.toString())) : jsonOf(request);
  const account = accounts.accountOf('refresh', textOf(form.refresh_token));
  // One answer for a bad signature, a token of another kind and an account that is gone.
  if (!account) throw refused('TOKEN_EXPIRED');
  const { idToken, refreshToken, expiresIn } = accounts.session(account);
  return {
    body: {
      id_token: idToken,
      access_token: idToken,
      refresh_token: refreshToken,
      expires_in: expiresIn,
      token_type: 'Bearer',
      user_id: account.uid,
    },
  };
};

const page = (content: string): Reply => ({
  headers: { 'Content-Type': 'text/html; charset=utf-8' },
  body: Buffer.from(`<!doctype html><html lang="es"><title>Tarvelio</title>${content}</html>`),
});
/**
 * One shared reply for all failures, so it must not be modified.
 */
const expired = page('<p>Este enlace ya no sirve. Pide otro en la app.</p>');

/** `/password-reset?code=…`: the page behind the link in the mail. */
export const handlePasswordReset: Handler = ({ method, url, body }, { accounts }) => {
  // The form has no `action`, so it posts back to the same address and the code in the query comes
  // along. The code is not looked at until then.
  if (method === 'GET') {
    return page(`<form method="post"><label>Nueva contraseña <input type="password" name="password"
      minlength="6" required autofocus></label> <button>Guardar</button></form>`);
  }
  try {
    // A missing field becomes an empty password, which is refused before the code is used up.
    const password = new URLSearchParams(body.toString()).get('password') ?? '';
    accounts.changeWithCode(url.searchParams.get('code') ?? '', { password });
    return page('<p>Listo. Ya puedes iniciar sesión en la app.</p>');
  } catch {
    return expired;
  }
};

/** `/verify-email?code=…` */
export const handleVerification: Handler = ({ url }, { accounts }) => {
  try {
    // Opening the link is enough, without a form. A second visit finds the code gone and gets the
    // expired page.
    accounts.changeWithCode(url.searchParams.get('code') ?? '', { emailVerified: true });
    return page('<p>Tu correo está verificado.</p>');
  } catch {
    return expired;
  }
};
