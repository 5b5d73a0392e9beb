import { closedDialog } from '../../core/store/overlays';
import { textOf, valueIsRecord, valueIsString } from '../../core/values';
import type { FunctionType } from '../contract';
import { answerOnce } from './answerOnce';
import { readable } from './readable';

const shown = (value: unknown) => (valueIsRecord(value) ? JSON.stringify(value) : value);

/** Asks for one text. */
export const inputDialog: FunctionType<
  'title' | 'description' | 'mask',
  'onSubmit' | 'onCancel' | 'onEmpty'
> = ({ entryVars, report, processor: { root } }) => {
  const { title: givenTitle = '', description: givenDescription = '', mask = '' } = entryVars;
  const title = shown(readable(givenTitle));
  const description = shown(readable(givenDescription));
  if (!valueIsString(title)) return root.alert('Error', 'Title must be a string');
  if (!valueIsString(description)) return root.alert('Error', 'Description must be a string');
  if (!valueIsString(mask)) return root.alert('Error', 'Mask must be a string');

  const answer = answerOnce(() => root.openInputDialog(closedDialog));
  root.openInputDialog({
    isOpened: true,
    title,
    description,
    mask,
    onSubmit: (value: unknown) => answer(() => report('onSubmit', textOf(value))),
    onClose: () => answer(() => report('onCancel')),
    onEmpty: () => answer(() => report('onEmpty')),
  });
};
