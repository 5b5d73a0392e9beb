/*
 * Checks a change to a control and writes it either to the control's record or to the extra data
 * kept beside it. A wrong element raises an alert, a malformed path throws, and a change the run
 * doesn't allow ends silently. For a record, the value is first brought into the form that its
 * property keeps, then set at the path.
 */
import type { ControlRecord } from '../../core/model';
import { setObjectPropByPath, valueIsRecord, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';
import { formatControlPropertyBeforeModify } from './formatControlPropertyBeforeModify';

const propertyPath = /^[A-Za-z0-9-]+(\.[A-Za-z0-9-]+)*$/;

/** Changes one property of a control: its text, its value, whether it shows. Without data, the property is cleared. */
export const modifyDOM: FunctionType<'element' | 'property' | 'data', never> = ({ entryVars, processor }) => {
  const { element, property, data } = entryVars;
  const { root } = processor;
  const notFound = () => root.alert('Modify control error', 'The control to modify was not found');

  if (!valueIsString(element) && !valueIsRecord(element)) return notFound();
  if (!valueIsString(property) || !propertyPath.test(property)) {
    throw new Error('Your property is not a valid path');
  }
  const controlId = valueIsRecord(element) ? element.id : element;
  if (!valueIsString(controlId) || (valueIsRecord(element) && controlId === '')) return notFound();
  if (!processor.run.mayChange(controlId)) return;

  // Extra data is written before any record is looked up, so its id needs no control.
  // "extraData.list.first" gives the path "list.first"; "extraData" alone gives none and so
  // addresses the whole.
  if (property.includes('extraData')) {
    const path = property.replace('extraData.', '').replace('extraData', '');
    root.setControlExtraData({ controlId, path: path || undefined, data });
    return;
  }

  const control = root.getControlById(controlId);
  if (!control) return;
  const changed = setObjectPropByPath<ControlRecord>(
    control,
    property.split('.'),
    formatControlPropertyBeforeModify(property, data),
  );
  // A map follows a region that a step gave it, not one that it reported itself.
  const region = changed.tag === 'map' && valueIsRecord(changed.region) && changed.region;
  root.updateControlById({
    control,
    dataToUpdate: {
      ...changed,
      ...(region && { region: { ...region, isFromCallback: false } }),
      isDynamicLoadingEnabled: false,
    },
  });
};
