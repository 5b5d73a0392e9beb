import { useContext } from 'react';
import type { ControlRecord, UnknownRecord } from '../../../core/model';
import { RenderContext } from '../../contexts';

/** Writes what the user did into the control's own record, where steps read it. */
export function useUpdateControl(control: ControlRecord) {
  const { processor } = useContext(RenderContext).functions;
  return (dataToUpdate: UnknownRecord) => {
    const { root } = processor;
    // A value that a slider or field reports late may find other rows in its list.
    if (root.getControlById(control.id)) root.updateControlById({ control, dataToUpdate });
  };
}
