/*
 * Fills in a database write from the running call and turns its listener into a promise. The
 * result then passes through `waitForAnswer`, which gets the call as well.
 */
import type { DatabaseWriteRequest } from '../../core/processor/processorTypes';
import { getEnsuredProjectIdFromProcessor } from '../ids';
import { type WaitingCall, waitForAnswer } from '../waiting';

export type Change = Partial<
  Pick<DatabaseWriteRequest, 'updates' | 'outsideData' | 'onlyIf' | 'shouldUpdateDbCache'>
>;

/** The way of every step's write into the database. Gives the failure, if it ends in one. */
export function storeChange(call: WaitingCall, label: string, change: Change): Promise<Error | undefined> {
  const { root, run } = call.processor;
  const answer = new Promise<Error | undefined>((resolve) => {
    // `change` overrides the two defaults above it, but not the fields below it.
    root.databaseCore.write({
      updates: {},
      shouldUpdateDbCache: false,
      ...change,
      projectId: getEnsuredProjectIdFromProcessor(label, call.processor),
      isDevelopment: root.isInDevelopment,
      isCancelled: run.hasEnded,
      // An answer can come after the run has ended; the render cache is then left alone.
      setRenderDbCache: (update) => {
        if (!run.hasEnded()) root.updateRenderDBCache(update);
      },
      listener: (failure) => resolve(failure ?? undefined),
    });
  });
  // A throw while the request is built, as for a missing project, rejects `answer`; the catch
  // turns it into a returned failure.
  return waitForAnswer(
    call,
    answer.catch((failure: Error) => failure),
  );
}
