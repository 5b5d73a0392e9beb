/*
 * Changes the password of the signed-in user and reports one of two outcomes. The user is checked
 * first, then the new password, and after that the change goes either to the auth client or, in a
 * previewed app, to a cloud function. Both ways signal failure by throwing, so a single catch
 * turns it into the error outcome.
 */
import type { Processor } from '../../core/processor/processorTypes';
import { textOf, valueIsFilledText, valueIsRecord } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';

export const changeMyPassword: FunctionType<'newPassword', 'successProcess' | 'errorProcess'> = async ({
  entryVars: { newPassword },
  report,
  processor,
}) => {
  const fail = (message: unknown) => report('errorProcess', message);
  const user = processor.root.firebase.auth().currentUser;
  if (!user) return fail('No user is logged in');
  // The client would leave an empty password out of its request, and report success.
  if (!valueIsFilledText(newPassword)) return fail('No new password was supplied');
  try {
    if (processor.root.isInDevelopment) await changeInPreview(processor, newPassword);
    else await user.updatePassword(newPassword);
  } catch (error) {
    // An Error passes the record check, since it is an object and no list.
    return fail(valueIsRecord(error) ? error.message : 'Unknown error');
  }
  // Outside the try, so a failure in what follows the report is not taken for a failed change.
  return report('successProcess');
};

/** A previewed app has accounts of its own, which the cloud looks after. */
async function changeInPreview(processor: Processor, newPassword: string): Promise<void> {
  const reply = await processor.root.cloud.rendererChangeMyPassword({
    newPassword,
    projectId: getEnsuredProjectIdFromProcessor('changeMyPassword', processor),
    appId: getEnsuredAppIdFromProcessor('changeMyPassword', processor),
  });
  // The cloud may answer without success instead of rejecting. Throwing here brings that answer
  // into the caller's catch, message included.
  if (!valueIsRecord(reply) || !reply.success) {
    throw new Error(valueIsRecord(reply) ? textOf(reply.message) : 'Unknown error');
  }
}
