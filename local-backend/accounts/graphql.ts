/*
 * Handles two account mutations by searching the query text for their names, without parsing
 * GraphQL; the values come from `variables`, so values written inside the query are not seen.
 */
import { bearerOf, jsonOf, type Reply, textOf } from '../http';
import type { Handler } from '../services';
import { AuthError } from './accounts';

/** `POST /graphql`: the two mutations on the account, told apart by the field they ask for. */
export const handleGraphql: Handler = (request, { accounts, store }) => {
  const { query, variables = {} } = jsonOf(request);
  const inputs = variables as Record<string, unknown>;
  // Sets no error status, since GraphQL clients look for failures in `errors`.
  const refuse = (message: string): Reply => ({ body: { data: null, errors: [{ message }] } });

  if (textOf(query).includes('authUserUpdateLocale')) {
    // Changing the locale needs an id token; creating an account does not.
    const caller = accounts.accountOf('id', bearerOf(request.headers));
    if (!caller) return refuse('Sign in first');
    store.set(['locales', caller.uid], textOf(inputs.locale));
    return { body: { data: { authUserUpdateLocale: { id: caller.uid, localeId: textOf(inputs.locale) } } } };
  }

  if (textOf(query).includes('authUserCreate')) {
    try {
      // Runs before the profile is written, so a refused sign-up leaves none. `email` comes back
      // in lower case.
      const { uid, email } = accounts.create(textOf(inputs.email), textOf(inputs.password));
      const profile = { name: textOf(inputs.name), email, phone: textOf(inputs.phone) };
      store.set(['database', 'users', uid], profile);
      return { body: { data: { authUserCreate: true } } };
    } catch (error) {
      if (error instanceof AuthError) return refuse(error.message);
      throw error;
    }
  }

  return refuse('Only authUserCreate and authUserUpdateLocale are known here');
};
