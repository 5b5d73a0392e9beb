import { jsonStringifyRecursive } from '../../core/backend/functionLogger';
import { closedDialog } from '../../core/store/overlays';
import { textOf, valueIsRecord, valueIsString, valueIsUndefined } from '../../core/values';
import type { FunctionType } from '../contract';
import { readable } from './readable';

/** Shows a message that has to be confirmed, with a picture where one is given. */
export const sendAlert: FunctionType<'title' | 'subtitle' | 'imageSrc', never> = ({
  entryVars,
  processor: { root },
}) => {
  const title = shown(readable(entryVars.title));
  const description = shown(readable(entryVars.subtitle));
  const { imageSrc } = entryVars;
  if (!valueIsString(imageSrc)) {
    root.alert(title, description, [{ text: 'Ok' }]);
    return;
  }
  root.openAlert({
    isOpened: true,
    title,
    description,
    imageSrc,
    onOk: () => root.openAlert(closedDialog),
  });
};

function shown(value: unknown): string {
  if (valueIsUndefined(value)) return '';
  return valueIsRecord(value) ? (jsonStringifyRecursive(value) ?? '') : textOf(value);
}
