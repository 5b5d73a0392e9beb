import type { FunctionType } from '../contract';

/**
 * Runs the outcome named by the key of the first case whose value is the given
 * one: a case can be called "Recarga" and stand for "Porcentaje".
 */
const switchCase: FunctionType<'case' | 'value', string> = async ({
  functionId,
  entryVars: { case: cases, value },
  callbacks,
  executeProcesses,
}) => {
  if (typeof cases !== 'object') return undefined;
  const match = Object.entries(cases ?? {}).find(([, caseValue]) => caseValue === value);
  if (!match) return executeProcesses(undefined, callbacks.onDefault);
  await executeProcesses(functionId, callbacks[match[0]], value);
  return value;
};

export { switchCase as switch };
