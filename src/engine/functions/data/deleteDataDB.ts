import { messageOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredProjectIdFromProcessor } from '../ids';
import { getDbPathFromArrayOfValues } from './databasePath';

/** Removes a path. Its input is called `updates` and its success `sucessProcess`: the stored names. */
export const deleteDataDB: FunctionType<
  'updates' | 'shouldUpdateDbCache',
  'sucessProcess' | 'errorProcess'
> = async ({ functionId, entryVars, callbacks, executeProcesses, processor, trackWork }) => {
  const { root } = processor;
  let path: string;
  let projectId: string;
  try {
    path = getDbPathFromArrayOfValues(entryVars.updates);
    projectId = getEnsuredProjectIdFromProcessor('deleteDataDb', processor);
  } catch (error) {
    return executeProcesses(functionId, callbacks.errorProcess, messageOf(error));
  }

  const answer = new Promise<void>((resolve) => {
    root.databaseCore.delete({
      path,
      projectId,
      isDevelopment: root.isInDevelopment,
      shouldUpdateDbCache: Boolean(entryVars.shouldUpdateDbCache),
      setRenderDbCache: root.updateRenderDBCache,
      listener: async (failure) => {
        await executeProcesses(undefined, failure ? callbacks.errorProcess : callbacks.sucessProcess);
        resolve();
      },
    });
  });
  trackWork?.(answer);
};
