/*
 * Turns a control's events into handlers keyed by event type. When a handler is called, it climbs
 * from the control through its parents to find a row context; outside a row it falls back to the
 * given processor with an empty item and empty outputs. The processor of the chosen context begins
 * the run, and the step runners built for the event execute in it.
 */
import type { ControlEvent, ControlEventHandlers, ControlRecord, FunctionRecord } from '../core/model';
import type { Processor, RootProcessor } from '../core/processor/processorTypes';
import type { ControlRunContext, FunctionDefinitions } from './contract';
import { buildFunctionRunners, createEmptyFunctionOutputs, executeProcessesFactory } from './runner';

/** Gives each event of a control a handler that runs the event's steps with what the control delivers. */
export const GenerateControlEventsFactory =
  (functionDefinitions: FunctionDefinitions) =>
  ({
    processor,
    functions,
    enabledFunctions,
  }: {
    processor: Processor;
    functions: Record<string, FunctionRecord> | undefined;
    enabledFunctions: boolean;
  }) =>
  (control: ControlRecord): ControlEventHandlers => {
    if (!enabledFunctions) return {};
    const run = async (
      { type, process: functionIds }: ControlEvent,
      eventOutputs: unknown,
    ): Promise<void> => {
      // The extra definitions are split off because they serve to build the runners; the rest of
      // the context goes to the execution.
      const { extraFunctionDefinitions, ...context } = findRowContext(control.id, processor.root) ?? {
        processor,
        itemContext: {},
        lastFunctionsOutputs: createEmptyFunctionOutputs(),
      };
      const list = buildFunctionRunners(functionIds, {
        functions,
        functionDefinitions,
        extraFunctionDefinitions,
      });
      const cause = type === 'onPress' ? 'press' : 'event';
      await executeProcessesFactory({
        ...context,
        processor: context.processor.beginRun({ cause, controlId: control.id }),
        controlCallerId: control.id,
        eventOutputs,
      })(undefined, list);
    };
    // Events of the same type share a key, so the last one listed provides the handler.
    return Object.fromEntries(
      (control.events ?? []).map((event) => [
        event.type,
        (eventOutputs?: unknown) => run(event, eventOutputs),
      ]),
    );
  };

/** The list row that the control stands in, however deep; rows keep the item and the run that filled them. */
function findRowContext(controlId: string | undefined, root: RootProcessor): ControlRunContext | undefined {
  // The climb begins at the control itself, so a row that is pressed directly finds its own
  // context.
  let id = controlId;
  while (id !== undefined) {
    const context = root.getControlRunContext(id);
    if (context) return context;
    id = root.getControlInfoById(id)?.parentControlId;
  }
  return undefined;
}
