import { closedDialog } from '../../core/store/overlays';
import { valueIsString, valueIsUndefined } from '../../core/values';
import type { FunctionType } from '../contract';
import { answerOnce } from './answerOnce';
import { readable } from './readable';

const closed = { ...closedDialog, onOkText: '', onCancelText: '' };

/** Asks a question with two answers. */
export const confirmationAlert: FunctionType<
  'title' | 'subtitle' | 'acceptText' | 'cancelText',
  'onAccept' | 'onCancel'
> = ({ entryVars, report, processor: { root } }) => {
  const { acceptText, cancelText } = entryVars;
  const title = readable(entryVars.title);
  const subtitle = readable(entryVars.subtitle);
  const isLabel = (label: unknown) => valueIsUndefined(label) || valueIsString(label);
  if (!isLabel(acceptText)) return root.alert('Error', 'The acceptText should be an string');
  if (!isLabel(cancelText)) return root.alert('Error', 'The cancelText should be an string');

  const answer = answerOnce(() => root.openConfirmAlert(closed));
  root.openConfirmAlert({
    isOpened: true,
    title: valueIsString(title) ? title : JSON.stringify(title),
    description: valueIsString(subtitle) ? subtitle : JSON.stringify(subtitle),
    onOkText: (acceptText as string) || 'Accept',
    onCancelText: (cancelText as string) || 'Cancel',
    onOk: () => answer(() => report('onAccept')),
    onCancel: () => answer(() => report('onCancel')),
  });
};
