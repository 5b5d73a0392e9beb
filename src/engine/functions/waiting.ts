import { goOn, withTimeLimit } from '../../platform/timeLimits';
import type { FunctionCallContext } from './contract';

export type WaitingCall = Pick<
  FunctionCallContext<string, 'onWaiting'>,
  'callbacks' | 'report' | 'processor'
>;

export const waitingNotice = {
  title: 'Envío pendiente',
  message: 'Se enviará en cuanto vuelva la conexión. Mantén la app abierta.',
};

/**
 * The answer to a change that can't be taken back, however late it comes. Past
 * the time limit the change is waiting: the run's loader closes, and the user is
 * told so until the answer comes, or by the step's `onWaiting` where it has one.
 */
export async function waitForAnswer<Answer>(
  { callbacks, report, processor: { root, run } }: WaitingCall,
  change: Promise<Answer>,
): Promise<Answer> {
  const isAnswered = await withTimeLimit(
    'change',
    change.then(() => true),
    goOn,
  );
  if (!isAnswered && !run.hasEnded()) {
    run.hideLoader();
    if (callbacks.onWaiting) await report('onWaiting');
    else root.alert(waitingNotice.title, waitingNotice.message, [{ text: 'Ok' }], change);
  }
  return change;
}
