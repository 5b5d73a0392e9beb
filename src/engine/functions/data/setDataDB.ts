import { textOf, valueIsArray } from '../../core/values';
import type { FunctionType } from '../contract';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';
import { describePath, valueIsPathSegment } from './databasePath';

/**
 * Writes all updates as one. `sucessProcess` is the stored spelling. `onEnd`
 * runs after either outcome, and only once.
 */
export const setDataDB: FunctionType<
  'updates' | 'shouldUpdateDbCache',
  'sucessProcess' | 'errorProcess' | 'onEnd'
> = async ({ functionId, entryVars, callbacks, executeProcesses, processor: { root }, trackWork }) => {
  const fail = async (failure: unknown) => {
    await executeProcesses(functionId, callbacks.errorProcess, failure);
    await executeProcesses(undefined, callbacks.onEnd);
  };

  const { updates: instructions, shouldUpdateDbCache } = entryVars;
  if (!valueIsArray(instructions)) return fail('Update instructions should be an array');
  const { updates, wrongPaths } = readUpdateInstructions(instructions);
  if (wrongPaths.length > 0) {
    return fail(
      `Paths must not have undefined, null or empty values. These paths are wrong: \n ${wrongPaths.join('\n')}`,
    );
  }
  if (updates.size === 0) return fail('No information to update');
  const projectId = root.getProjectId();
  if (!projectId) return fail(getErrorMessageNoProjectIdFoundInApp('setDataDB'));

  let hasEnded = false;
  const answer = new Promise<void>((resolve) => {
    root.databaseCore.write({
      updates: Object.fromEntries(updates),
      projectId,
      isDevelopment: root.isInDevelopment,
      shouldUpdateDbCache: Boolean(shouldUpdateDbCache),
      setRenderDbCache: root.updateRenderDBCache,
      listener: async (failure) => {
        const isFirst = !hasEnded;
        hasEnded = true;
        await (failure
          ? executeProcesses(functionId, callbacks.errorProcess, failure)
          : executeProcesses(undefined, callbacks.sucessProcess));
        if (isFirst) await executeProcesses(undefined, callbacks.onEnd);
        resolve();
      },
    });
  });
  trackWork?.(answer);
};

/** An instruction is a list: the segments of its path, then the value. A later one for the same path wins. */
function readUpdateInstructions(instructions: unknown[]) {
  const updates = new Map<string, unknown>();
  const wrongPaths: string[] = [];
  for (const instruction of instructions) {
    if (!valueIsArray(instruction)) throw new Error(`Invalid updateInstruction ${textOf(instruction)}`);
    const segments = instruction.slice(0, -1);
    if (segments.length > 0 && segments.every(valueIsPathSegment)) {
      updates.set(segments.join('/'), instruction.at(-1));
    } else {
      wrongPaths.push(describePath(segments));
    }
  }
  return { updates, wrongPaths };
}
