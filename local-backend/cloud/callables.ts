import { settings } from '../../src/settings';
import { type Account, AuthError } from '../accounts/accounts';
import { bearerOf, entryOf, HttpError, jsonOf, textOf } from '../http';
import type { Handler, Services } from '../services';
import type { Store } from '../store';
import { type Branch, isBranch } from '../tree';
import { type App, isAdministrator, isMember, membersOf } from './members';
import type { MessageRequest } from './push';
import { serverProcesses } from './searchIndex';

type Data = Record<string, unknown>;
type Callable = (data: Data, caller: Account | undefined, services: Services) => object;

const failure = (status: string, message: string) => new HttpError(400, { error: { status, message } });

function signedIn(caller: Account | undefined): Account {
  if (!caller) throw new HttpError(401, { error: { status: 'UNAUTHENTICATED', message: 'Sign in first' } });
  return caller;
}

/** One key of the database: what comes from outside must not reach another node. */
function key(value: unknown): string {
  if (typeof value !== 'string' || !/^[^.#$/[\]]+$/.test(value)) {
    throw failure('INVALID_ARGUMENT', 'An id is missing or malformed');
  }
  return value;
}

const appOf = ({ projectId, appId }: Data): App => ({ projectId: key(projectId), appId: key(appId) });

function requireAdministrator(store: Store, { projectId }: App, uid: string): void {
  if (!isAdministrator(store, projectId, uid)) throw failure('PERMISSION_DENIED', 'Only for administrators');
}

const openApps = [settings.appId, settings.clientAppId].filter((id) => id !== settings.adminAppId);

/**
 * The app in which the caller's member record is written. One in the administrators' app would make him one,
 * so all but the open apps take only who is a member already. To close that one app by its id instead would
 * let everybody in where a function has a wrong id.
 */
function appToJoin(data: Data, uid: string, store: Store): App {
  const app = appOf(data);
  if (!openApps.includes(app.appId) && !isMember(store, app, uid)) {
    throw failure('PERMISSION_DENIED', 'Only for members');
  }
  return app;
}

/** The name that the app sends for an account without one. */
const placeholderName = 'User name';

/** Answers with `success` false and a message where the account service refuses. */
function attempt(act: () => object): object {
  try {
    return { success: true, ...act() };
  } catch (error) {
    if (!(error instanceof AuthError)) throw error;
    const isRefused = error.message === 'INVALID_LOGIN_CREDENTIALS';
    return { success: false, error: error.message, message: error.message, invalidCredentials: isRefused };
  }
}

const callables: Record<string, Callable> = {
  /** Fills what the member's record lacks; a stored name or phone stays. */
  saveMemberData: (data, caller, { store }) => {
    const { uid, email } = signedIn(caller);
    if (data.uid !== uid) throw failure('PERMISSION_DENIED', 'Only the own record can be saved');
    const path = [...membersOf(appToJoin(data, uid, store)), uid];
    const member = store.get(...path);
    const stored: Branch = isBranch(member) ? member : {};
    const name = stored.name === placeholderName ? undefined : stored.name;
    store.write([
      { path: [...path, 'email'], value: email },
      { path: [...path, 'name'], value: name ?? (textOf(data.name) || placeholderName) },
      { path: [...path, 'phone'], value: stored.phone ?? (textOf(data.phone) || null) },
    ]);
    return {};
  },

  rendererUpdateCloudMessageToken: (data, caller, { push, store }) => {
    if (!caller) {
      return { success: false, errorCode: 'NO_USER_AUTHENTICATED', errorMessage: 'No user is signed in' };
    }
    push.register(appToJoin(data, caller.uid, store), caller.uid, key(data.messageToken));
    return { success: true };
  },

  /**
   * Anybody may call on all administrators; only they write to all users of another app.
   *
   * A real function has to answer `success: true` once the message has gone out to one device. After any
   * other answer the app sends it again and again, for a day, also to the devices that have it. And it has
   * to delete the tokens that Cloud Messaging calls unregistered.
   */
  generateCloudMessage: (data, caller, { push, store }) => {
    const request = { ...data, ...appOf(data) } as unknown as MessageRequest;
    if (!request.targetUserUid && !request.targetUserEmail && !request.sendToAll) {
      return { success: false, message: 'Name a user or send to all' };
    }
    const { uid } = signedIn(caller);
    if (request.sendToAll && request.appId !== settings.adminAppId) requireAdministrator(store, request, uid);
    return { success: true, noTokensToSend: push.send(request, uid) === 0 };
  },

  executeAppProcess: ({ appProcessId, entryVars }, caller, { store }) => {
    const run = entryOf(serverProcesses, textOf(appProcessId));
    if (!run) throw failure('NOT_FOUND', `No process ${appProcessId} runs on the server`);
    return run(store, signedIn(caller).uid, (entryVars ?? {}) as Data);
  },

  rendererRequestLogAuth: (_, caller, { accounts }) => ({
    customToken: accounts.customToken(signedIn(caller).uid),
  }),

  rendererSignIn: ({ email, password }, _, { accounts }) => {
    if (accounts.findByEmail(textOf(email))) return { success: true, userIsAlreadySignedIn: true };
    return attempt(() => ({ uid: accounts.create(textOf(email), textOf(password)).uid }));
  },

  rendererLogIn: ({ email, password }, _, { accounts }) =>
    attempt(() => ({
      customToken: accounts.customToken(accounts.signIn(textOf(email), textOf(password)).uid),
    })),

  rendererChangeMyPassword: ({ newPassword }, caller, { accounts }) =>
    attempt(() => ({ uid: accounts.change(signedIn(caller), { password: textOf(newPassword) }).uid })),

  renderForgetPassword: ({ email }, _, { accounts, url }) =>
    attempt(() => {
      accounts.sendResetMail(textOf(email), url);
      return {};
    }),
};

/** `POST /<project>/<region>/<name>` */
export const handleCallable: Handler = (request, services) => {
  const callable = entryOf(callables, request.params[2]);
  if (!callable) {
    throw new HttpError(404, { error: { status: 'NOT_FOUND', message: `No callable ${request.params[2]}` } });
  }
  const caller = services.accounts.accountOf('id', bearerOf(request.headers));
  const data = (jsonOf(request).data ?? {}) as Data;
  return { body: { result: callable(data, caller, services) } };
};
