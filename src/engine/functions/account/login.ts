/*
 * Checks the credentials, opens a Firebase session and then hands over to `completeSignIn`. A
 * published app signs in at Firebase directly, while a previewed one first gets a custom token
 * from the cloud. Refusals come back as values and failures as exceptions, and both end as a
 * reported outcome.
 */
import type { Processor } from '../../core/processor/processorTypes';
import { messageOf, valueIsFilledText, valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { completeSignIn, type SignInOptions } from './completeSignIn';

/** Signs in with e-mail and password. */
export const buildAppLogin =
  (
    options: SignInOptions = {},
  ): FunctionType<'email' | 'password', 'successProcess' | 'invalidCredentials' | 'errorProcess'> =>
  async ({ entryVars: { email, password }, report, processor }) => {
    const { root } = processor;
    if (!valueIsFilledText(email) || !valueIsFilledText(password)) {
      return report('errorProcess', 'Email and password are required.');
    }
    try {
      if (root.isInDevelopment) {
        const refusal = await signInToPreview({ email, password, processor });
        // A refusal is returned and not thrown, because the catch below knows just `errorProcess`
        // and would lose `invalidCredentials`.
        if (refusal) {
          return report(refusal.invalidCredentials ? 'invalidCredentials' : 'errorProcess', refusal.error);
        }
      } else {
        await root.firebase.auth().signInWithEmailAndPassword(email, password);
      }
      const appId = getEnsuredAppIdFromProcessor('appLogin', processor);
      const projectId = getEnsuredProjectIdFromProcessor('appLogin', processor);
      // Needs the session opened above. It is awaited inside the try, so that its failure is
      // reported and not taken for a success.
      await completeSignIn({ appId, projectId, processor }, options);
    } catch (error) {
      return report('errorProcess', messageOf(error));
    }
    return report('successProcess');
  };

/** A previewed app has accounts of its own, which the cloud checks. Gives the refusal, if there is one. */
async function signInToPreview({
  email,
  password,
  processor,
}: {
  email: string;
  password: string;
  processor: Processor;
}) {
  const result = await processor.root.cloud.rendererLogIn({
    projectId: getEnsuredProjectIdFromProcessor('appLogin', processor),
    appId: getEnsuredAppIdFromProcessor('appLogin', processor),
    email,
    password,
  });
  // A reply that isn't a record becomes an empty refusal, which ends as `errorProcess` without a
  // message.
  const answer = valueIsRecord(result) ? result : {};
  // Success without a token counts as a refusal too, since no session can be opened with it.
  if (!answer.success || !valueIsFilledText(answer.customToken)) return answer;
  await processor.root.firebase.auth().signInWithCustomToken(answer.customToken);
  return undefined;
}
