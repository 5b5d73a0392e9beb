import type { KeyValueStore } from '../../../platform/contracts';
import { cloudFunctions } from '../../core/backend/cloudFunctions';
import type { UnknownRecord } from '../../core/model';
import type { RootProcessor } from '../../core/processor/processorTypes';
import { textOf, valueIsFilledText, valueIsRecord, valueIsString, valueIsUndefined } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { registerAppMember } from './registerAppMember';
import { saveClientAppTokenInPreviewer } from './sessionTokens';

/** Signs a new user up, in spite of its name. The new user is signed in. */
export const signIn =
  (
    secureStore: KeyValueStore,
  ): FunctionType<
    'email' | 'password' | 'name' | 'phone',
    'sucessProcess' | 'userAlreadySignedIn' | 'errorProcess'
  > =>
  async ({ functionId, entryVars, callbacks, executeProcesses, processor }) => {
    const { email, password, name, phone } = entryVars;
    const { root } = processor;
    const fail = (message: unknown) => executeProcesses(functionId, callbacks.errorProcess, message);
    if (!valueIsFilledText(email) || !valueIsFilledText(password) || !valueIsFilledText(name)) {
      return fail('Not all required params are added');
    }
    if (!valueIsUndefined(phone) && !valueIsString(phone)) {
      return fail('The phone number can only be a string');
    }
    if (!/\S+@\S+/.test(email) || password.length < 6) return fail('Not all required params are valid');

    try {
      const projectId = getEnsuredProjectIdFromProcessor('signIn', processor);
      const appId = getEnsuredAppIdFromProcessor('signIn', processor);
      if (root.isInDevelopment) {
        const refusal = await signUpToPreview(root, { email, name, password, phone, projectId, appId });
        if (refusal) return fail(refusal.error);
      } else {
        await createAccount(root, email, password);
      }
      await registerAppMember({ projectId, appId, processor, optionalUserValues: { name, phone } });
      if (root.isInDevelopment) await saveClientAppTokenInPreviewer(secureStore, root.firebase)({ appId });
    } catch (error) {
      return codeOf(error) === alreadyInUse
        ? executeProcesses(functionId, callbacks.userAlreadySignedIn, 'User is already registered')
        : fail(textOf(error));
    }
    return executeProcesses(undefined, callbacks.sucessProcess);
  };

const alreadyInUse = 'auth/email-already-in-use';
const codeOf = (error: unknown) => (valueIsRecord(error) ? error.code : undefined);

/**
 * An earlier try may have made the account and then lost the connection. The
 * person is signed in since then, and the same password leads on from there.
 */
async function createAccount({ firebase }: RootProcessor, email: string, password: string): Promise<void> {
  const auth = firebase.auth();
  try {
    await auth.createUserWithEmailAndPassword(email, password);
  } catch (error) {
    const isOwnAccount = auth.currentUser?.email?.toLowerCase() === email.toLowerCase();
    if (codeOf(error) !== alreadyInUse || !isOwnAccount) throw error;
    await auth.signInWithEmailAndPassword(email, password).catch(() => {
      throw error;
    });
  }
}

/** A previewed app has accounts of its own, which the cloud makes. Gives the refusal, if there is one. */
async function signUpToPreview({ firebase, cloud }: RootProcessor, account: UnknownRecord) {
  const reply = await cloudFunctions.rendererSignIn(firebase.functions())(account);
  const signedUp = valueIsRecord(reply) ? reply : {};
  if (signedUp.userIsAlreadySignedIn) throw Object.assign(new Error(), { code: alreadyInUse });
  if (!signedUp.success) return signedUp;

  const { name: _name, phone: _phone, ...credentials } = account;
  const answer = await cloud.rendererLogIn(credentials);
  const signedIn = valueIsRecord(answer) ? answer : {};
  if (!valueIsFilledText(signedIn.customToken)) return signedIn;
  await firebase.auth().signInWithCustomToken(signedIn.customToken);
  return undefined;
}
