import type { FunctionType } from '../contract';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';

/** Writes one value at one path text. Null is a value too: it clears the path. */
export const setDataDbDirect: FunctionType<
  'path' | 'data' | 'shouldUpdateDbCache',
  'success' | 'error' | 'onNoData'
> = async ({ functionId, entryVars, callbacks, executeProcesses, processor: { root }, trackWork }) => {
  const { path, data, shouldUpdateDbCache } = entryVars;
  if (data === undefined || typeof path !== 'string') return executeProcesses(undefined, callbacks.onNoData);
  const projectId = root.getProjectId();
  if (!projectId) {
    const message = getErrorMessageNoProjectIdFoundInApp('setDataDbDirect');
    return executeProcesses(functionId, callbacks.error, message);
  }

  const answer = new Promise<void>((resolve) => {
    root.databaseCore.write({
      updates: { [path]: data },
      projectId,
      isDevelopment: root.isInDevelopment,
      shouldUpdateDbCache: Boolean(shouldUpdateDbCache),
      setRenderDbCache: root.updateRenderDBCache,
      listener: async (failure) => {
        await (failure
          ? executeProcesses(undefined, callbacks.error)
          : executeProcesses(functionId, callbacks.success, data));
        resolve();
      },
    });
  });
  trackWork?.(answer);
};
