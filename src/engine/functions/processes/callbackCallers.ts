import type { FunctionCallContext, FunctionDefinitions } from '../contract';
import { executeProcessesFactory } from '../runner';

/**
 * One function type for each answer that the caller of a process listens to. A
 * step of the process named "Success" hands its `returnData` over and starts
 * the caller's "Success" list; the process goes on without waiting for it.
 */
export const buildFunctionCallerFromCallbacks = (
  appProcessFunctionId: string,
  callbacks: FunctionCallContext['callbacks'],
  caller: Pick<
    FunctionCallContext,
    'processor' | 'lastFunctionsOutputs' | 'itemContext' | 'controlCallerId' | 'trackWork'
  >,
): FunctionDefinitions =>
  Object.fromEntries(
    Object.entries(callbacks).map(([name, list]) => [
      name,
      ({ entryVars, eventOutputs }: FunctionCallContext): void => {
        void executeProcessesFactory({ ...caller, eventOutputs })(
          appProcessFunctionId,
          list,
          entryVars.returnData,
        );
      },
    ]),
  );
