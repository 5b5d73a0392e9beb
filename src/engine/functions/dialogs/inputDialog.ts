import { textOf, valueIsRecord, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';

const closed = { isOpened: false, title: '', description: '' };
const shown = (value: unknown) => (valueIsRecord(value) ? JSON.stringify(value) : value);

/** Asks for one text. */
export const inputDialog: FunctionType<
  'title' | 'description' | 'mask',
  'onSubmit' | 'onCancel' | 'onEmpty'
> = ({ functionId, entryVars, callbacks, executeProcesses, processor: { root } }) => {
  const { title: givenTitle = '', description: givenDescription = '', mask = '' } = entryVars;
  const title = shown(givenTitle);
  const description = shown(givenDescription);
  if (!valueIsString(title)) return root.alert('Error', 'Title must be a string');
  if (!valueIsString(description)) return root.alert('Error', 'Description must be a string');
  if (!valueIsString(mask)) return root.alert('Error', 'Mask must be a string');

  const close = () => root.openInputDialog(closed);
  root.openInputDialog({
    isOpened: true,
    title,
    description,
    mask,
    onSubmit: (value: unknown) => {
      close();
      void executeProcesses(functionId, callbacks.onSubmit, textOf(value));
    },
    onClose: () => {
      close();
      void executeProcesses(undefined, callbacks.onCancel);
    },
    onEmpty: () => {
      close();
      void executeProcesses(undefined, callbacks.onEmpty);
    },
  });
};
