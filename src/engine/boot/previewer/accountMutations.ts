import { type GraphqlClient, onGraphqlError } from '../../core/backend/graphql';
import type { PlatformAlert } from '../../core/processor/processorTypes';

/** The two requests to the platform's own accounts, which only the build that previews apps has. */

export const AUTH_USER_CREATE = `
  mutation setAuthUser(
    $name: String!, $email: String!, $password: String, $phone: String!, $ip: String,
    $platform: String!, $typeLogIn: String!, $uid: String, $locale: String
  ) {
    authUserCreate(
      name: $name, email: $email, password: $password, phone: $phone, ip: $ip,
      platform: $platform, typeLogIn: $typeLogIn, uid: $uid, locale: $locale
    )
  }
`;

export const AUTH_USER_UPDATE_LOCALE = `
  mutation setAuthUserUpdateLocale($locale: String!) {
    authUserUpdateLocale(locale: $locale) { id localeId }
  }
`;

/** Sends one of them. A failure is shown, and gives nothing. */
const sender =
  (document: string) =>
  (client: GraphqlClient, alert: PlatformAlert) =>
  async (variables: Record<string, string>): Promise<unknown> => {
    try {
      return await client.mutate(document, variables);
    } catch (error) {
      onGraphqlError(alert)(error as Error);
      return undefined;
    }
  };

export const authUserCreate = sender(AUTH_USER_CREATE);
export const setAuthUserLocale = sender(AUTH_USER_UPDATE_LOCALE);
