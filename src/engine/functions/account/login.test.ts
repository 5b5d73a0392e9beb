/*
 * Runs the e-mail login and `registerAppMember` against a faked Firebase and cloud, with no
 * network. `startAccounts` builds one root for each test: its current user, its `userInfo` and the
 * `saved` list are shared by everything that runs on that root. The login cases go through real
 * steps, so what they compare is the text that the callback step writes. The member cases call
 * `registerAppMember` directly and look at the record sent to the cloud.
 */
import { expect, test } from 'vitest';
import { prepareSteps } from '../../../../test/engine/steps';
import type { AuthUser } from '../../../platform/contracts';
import type { UnknownRecord } from '../../core/model';
import type { ProcessorUserInfo, RootProcessor } from '../../core/processor/processorTypes';
import { buildAppLogin } from './login';
import { registerAppMember } from './registerAppMember';

/**
 * With `displayName` and `phoneNumber` null, a name or phone in the saved member must come from
 * the typed values, the stored record or the default.
 */
const ana = {
  uid: 'u1',
  email: 'ana@example.com',
  displayName: null,
  phoneNumber: null,
  photoURL: null,
  providerData: [],
};

/** A device on which nobody, or `signedIn`, uses the app; `stored` is the member's record at the backend. */
function startAccounts({
  stored = {},
  signedIn,
}: {
  stored?: Partial<ProcessorUserInfo>;
  signedIn?: object;
} = {}) {
  const saved: UnknownRecord[] = [];
  let currentUser = signedIn as AuthUser | undefined;
  const root: Partial<RootProcessor> = {
    firebase: {
      auth: () => ({
        get currentUser() {
          // A getter, because the user changes during a test: `registerAppMember` must see whoever
          // the sign-in has just set.
          return currentUser ?? null;
        },
        signInWithEmailAndPassword: async (_email: string, password: string) => {
          // Throws before the user is set, so a wrong password leaves nobody signed in.
          if (password !== 'correct') throw new Error('The password is wrong');
          currentUser = ana as unknown as AuthUser;
        },
      }),
    } as never,
    cloud: { saveMemberData: async (member: UnknownRecord) => void saved.push(member) } as never,
    // Writes to `this`, so it has to be called as a method of the root. `stored` is spread last
    // and wins over the nulls, as the backend's record would.
    async loadFirebaseUserInfo() {
      this.userInfo = {
        name: null,
        email: currentUser?.email ?? null,
        phone: null,
        photoURL: null,
        ...stored,
      };
    },
  };
  // Joins the outcome and the value that `login` reported: a success reports no value and reads
  // "in: undefined".
  const answer = (outcome: string) => ({
    function: 'note',
    entryVars: {
      value: {
        source: 'tagsString' as const,
        joiner: ': ',
        subPath: [
          { source: 'string' as const, value: outcome },
          { source: 'outVar' as const, subPath: { functionId: 'login' } },
        ],
      },
    },
  });
  const login = (email: string, password: string) => {
    const app = prepareSteps({
      root: root as never,
      types: { login: buildAppLogin() },
      steps: {
        login: {
          function: 'login',
          entryVars: {
            email: { source: 'string', value: email },
            password: { source: 'string', value: password },
          },
          callback: { successProcess: ['welcome'], errorProcess: ['refuse'] },
        },
        welcome: answer('in'),
        refuse: answer('refused'),
      },
    });
    return app.run(['login']).then(() => app.seen);
  };
  return { login, saved, processor: prepareSteps({ root: root as never }).processor };
}

// The last column counts the members saved: a refused login must not reach `saveMemberData`.
test.each([
  ['correct', 'in: undefined', 1],
  ['wrong', 'refused: The password is wrong', 0],
  ['', 'refused: Email and password are required.', 0],
])('a sign-in with the password "%s" answers "%s"', async (password, answer, members) => {
  const { login, saved } = startAccounts();
  expect(await login('ana@example.com', password)).toEqual([answer]);
  expect(saved).toHaveLength(members);
});

const member = { appId: 'app_1', projectId: 'proj_1' };

test.each([
  {
    what: 'a stored name and phone stay',
    stored: { name: 'Ana López', phone: '55' },
    values: {},
    sent: ['Ana López', '55'],
  },
  {
    what: 'what was just typed counts first',
    stored: { name: 'Ana' },
    values: { name: 'Ana Paz', phone: '66' },
    sent: ['Ana Paz', '66'],
  },
  { what: 'an account without a name gets the default', stored: {}, values: {}, sent: ['User name', null] },
])('$what', async ({ stored, values, sent }) => {
  // `userInfo` is still unset here, so the stored record has to be loaded before the name is
  // chosen. Otherwise "User name" would replace "Ana López".
  const { processor, saved } = startAccounts({ stored, signedIn: ana });
  await registerAppMember({ ...member, processor, optionalUserValues: values });
  expect(saved.map(({ name, phone }) => [name, phone])).toEqual([sent]);
  expect(processor.root.userInfo?.email).toBe('ana@example.com');
});

test.each([
  { who: 'nobody', signedIn: undefined, message: 'User is not loged' },
  { who: 'a user without an e-mail', signedIn: { ...ana, email: null }, message: 'User has no email' },
])('$who becomes no member', async ({ signedIn, message }) => {
  const { processor, saved } = startAccounts({ signedIn });
  await expect(registerAppMember({ ...member, processor })).rejects.toThrow(message);
  // Both checks come before the save, so the cloud hears nothing.
  expect(saved).toEqual([]);
});
