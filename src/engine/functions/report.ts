import type { FunctionCallContext, Report } from './contract';

/** The `report` of one step: its `executeProcesses`, with the step's id and callbacks filled in. */
export const buildReport =
  ({
    functionId,
    callbacks,
    executeProcesses,
  }: Pick<FunctionCallContext, 'functionId' | 'callbacks' | 'executeProcesses'>): Report =>
  (outcome, ...output) =>
    executeProcesses(output.length > 0 ? functionId : undefined, callbacks[outcome], ...output);
