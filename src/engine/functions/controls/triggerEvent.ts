/*
 * Checks the control and the event name, then writes that name into `triggeredEvent` of the
 * control's record; no event handler is called here.
 */
import { valueIsRecord, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';

/** Makes a control run one of its own events, as if a person had caused it. */
export const triggerEvent: FunctionType<'control' | 'eventName', 'success' | 'error'> = ({
  entryVars: { control, eventName },
  report,
  processor: { root, run },
}) => {
  const controlId = valueIsRecord(control) ? control.id : control;
  const fail = (message: string) => report('error', message);
  if (!valueIsString(control) && !valueIsRecord(control)) {
    return fail('The control to execute trigger event was not found.');
  }
  if (!valueIsString(eventName)) return fail('Event name must be a string and is required.');
  if (!valueIsString(controlId)) return fail('The control to execute trigger event was not found.');

  const record = root.getControlById(controlId);
  // An id without a record, or one that this run may not change, still reports success, so success
  // is no proof that the event was set.
  if (record && run.mayChange(controlId)) {
    root.updateControlById({ control: record, dataToUpdate: { ...record, triggeredEvent: eventName } });
  }
  return report('success');
};
