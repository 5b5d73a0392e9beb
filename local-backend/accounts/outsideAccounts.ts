import { randomUUID } from 'node:crypto';
import { type Accounts, AuthError } from './accounts';

/**
 * Plays Google and Facebook. A token that is an e-mail address stands for that
 * person; a real one, which can't be looked up here, for `google@example.com`
 * or `facebook@example.com`. Since nothing is proved, no account opens this
 * way that was made in another.
 */
export function signInWithOutsideAccount(accounts: Accounts, credential: URLSearchParams) {
  const providerId = credential.get('providerId') ?? '';
  const token = credential.get('id_token') ?? credential.get('access_token');
  if (!['google.com', 'facebook.com'].includes(providerId)) throw new AuthError('OPERATION_NOT_ALLOWED');
  if (!token) throw new AuthError('INVALID_IDP_RESPONSE');

  const email = token.includes('@') ? token : providerId.replace('.com', '@example.com');
  const account =
    accounts.findByEmail(email) ??
    accounts.change(accounts.create(email, randomUUID()), { providerId, displayName: email.split('@')[0] });
  if (account.providerId !== providerId) return { needConfirmation: true, email };
  return { ...accounts.session(account), providerId };
}
