import type { Processor } from '../../core/processor/processorTypes';
import { valueIsRecord, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';

/**
 * Asks for the password-reset mail. An address without an account has an
 * outcome of its own, so that a page can answer it in its own words.
 */
export const forgetPassword: FunctionType<
  'email',
  'successProcess' | 'noEmailFound' | 'errorProcess'
> = async ({ entryVars: { email }, report, processor }) => {
  if (!valueIsString(email)) return report('errorProcess', 'Email is invalid');
  try {
    if (processor.root.isInDevelopment) await resetInPreview(processor, email);
    else await processor.root.firebase.auth().sendPasswordResetEmail(email);
  } catch (error) {
    const { code, message } = error as { code?: string; message: string };
    return code === 'auth/user-not-found'
      ? report('noEmailFound', `User with email ${email} not found`)
      : report('errorProcess', message);
  }
  return report('successProcess');
};

/** A previewed app has accounts of its own, which the cloud looks after. */
async function resetInPreview(processor: Processor, email: string): Promise<void> {
  const reply = await processor.root.cloud.renderForgetPassword({
    projectId: getEnsuredProjectIdFromProcessor('forgetPassword', processor),
    appId: getEnsuredAppIdFromProcessor('forgetPassword', processor),
    email,
  });
  if (!valueIsRecord(reply) || !reply.success) throw new Error('Something went wrong');
}
