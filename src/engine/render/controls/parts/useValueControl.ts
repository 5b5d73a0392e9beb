import type { ControlRecord } from '../../../core/model';
import { useEvents, useOnLoad } from '../../events';
import { useUpdateControl } from './useUpdateControl';

/** For a control that holds one value: binds its events and gives the way to change the value. */
export function useValueControl(control: ControlRecord) {
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const updateControl = useUpdateControl(control);
  return (value: unknown) => {
    updateControl({ value });
    handlers.onChange?.(value);
  };
}
