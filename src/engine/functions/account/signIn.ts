import { cloudFunctions } from '../../core/backend/cloudFunctions';
import type { UnknownRecord } from '../../core/model';
import type { RootProcessor } from '../../core/processor/processorTypes';
import { textOf, valueIsFilledText, valueIsRecord, valueIsString, valueIsUndefined } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { completeSignIn, type SignInOptions } from './completeSignIn';

/** Signs a new user up, in spite of its name. The new user is signed in. */
export const buildCallableSignIn = (
  options: SignInOptions = {},
): FunctionType<
  'email' | 'password' | 'name' | 'phone',
  'sucessProcess' | 'userAlreadySignedIn' | 'errorProcess'
> => {
  /** The address of a sign-up that hasn't come to its end. Its account may have been made here all the same. */
  let unfinished: string | undefined;

  return async ({ entryVars, report, processor }) => {
    const { email, password, name, phone } = entryVars;
    const { root } = processor;
    const fail = (message: unknown) => report('errorProcess', message);
    if (!valueIsFilledText(email) || !valueIsFilledText(password) || !valueIsFilledText(name)) {
      return fail('Not all required params are added');
    }
    if (!valueIsUndefined(phone) && !valueIsString(phone)) {
      return fail('The phone number can only be a string');
    }
    if (!/\S+@\S+/.test(email) || password.length < 6) return fail('Not all required params are valid');

    const address = email.toLowerCase();
    // Whoever is signed in may have left before the next page opened.
    const signedIn = root.firebase.auth().currentUser?.email?.toLowerCase();
    const isUnfinished = [unfinished, signedIn].includes(address);
    // Before the request, since its answer may get lost.
    unfinished = address;
    try {
      const projectId = getEnsuredProjectIdFromProcessor('signIn', processor);
      const appId = getEnsuredAppIdFromProcessor('signIn', processor);
      if (root.isInDevelopment) {
        const refusal = await signUpToPreview(root, { email, name, password, phone, projectId, appId });
        if (refusal) return fail(refusal.error);
      } else {
        await createAccount(root, { email, password, isUnfinished });
      }
      await completeSignIn({ projectId, appId, processor, optionalUserValues: { name, phone } }, options);
      unfinished = undefined;
    } catch (error) {
      if (codeOf(error) !== alreadyInUse) return fail(textOf(error));
      // At the first try, the account is somebody else's.
      if (!isUnfinished) unfinished = undefined;
      return report('userAlreadySignedIn', 'User is already registered');
    }
    return report('sucessProcess');
  };
};

const alreadyInUse = 'auth/email-already-in-use';
const codeOf = (error: unknown) => (valueIsRecord(error) ? error.code : undefined);

/** The same password leads on from where an unfinished sign-up broke off. */
async function createAccount(
  { firebase }: RootProcessor,
  { email, password, isUnfinished }: { email: string; password: string; isUnfinished: boolean },
): Promise<void> {
  const auth = firebase.auth();
  try {
    await auth.createUserWithEmailAndPassword(email, password);
  } catch (error) {
    if (codeOf(error) !== alreadyInUse || !isUnfinished) throw error;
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
