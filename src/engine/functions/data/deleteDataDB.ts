import type { FunctionType } from '../contract';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';
import { getDbPathFromArrayOfValues } from './databasePath';

/** Removes a path. Its input is called `updates` and its success `sucessProcess`: the stored names. */
export const deleteDataDB: FunctionType<
  'updates' | 'shouldUpdateDbCache',
  'sucessProcess' | 'errorProcess'
> = async ({ functionId, entryVars, callbacks, executeProcesses, processor: { root }, trackWork }) => {
  let path: string;
  try {
    path = getDbPathFromArrayOfValues(entryVars.updates);
  } catch (error) {
    return executeProcesses(functionId, callbacks.errorProcess, (error as Error).message);
  }
  const projectId = root.getProjectId();
  if (!projectId) {
    const message = getErrorMessageNoProjectIdFoundInApp('deleteDataDb');
    return executeProcesses(functionId, callbacks.errorProcess, message);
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
