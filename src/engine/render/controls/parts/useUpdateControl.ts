import { useContext } from 'react';
import type { ControlRecord, UnknownRecord } from '../../../core/model';
import { RenderContext } from '../../contexts';

/** Writes what the user did into the control's own record, where steps read it. */
export function useUpdateControl(control: ControlRecord) {
  const { processor } = useContext(RenderContext).functions;
  return (dataToUpdate: UnknownRecord) => processor.root.updateControlById({ control, dataToUpdate });
}
