import { valueIsString, valueIsUndefined } from '../../core/values';
import type { FunctionType } from '../contract';

const closed = { isOpened: false, title: '', description: '', onOkText: '', onCancelText: '' };

/** Asks a question with two answers. The question closes before its answer runs, so that an answer may ask again. */
export const confirmationAlert: FunctionType<
  'title' | 'subtitle' | 'acceptText' | 'cancelText',
  'onAccept' | 'onCancel'
> = ({ entryVars, callbacks, executeProcesses, processor: { root } }) => {
  const { title, subtitle, acceptText, cancelText } = entryVars;
  const isLabel = (label: unknown) => valueIsUndefined(label) || valueIsString(label);
  if (!isLabel(acceptText)) return root.alert('Error', 'The acceptText should be an string');
  if (!isLabel(cancelText)) return root.alert('Error', 'The cancelText should be an string');

  let isAnswered = false;
  const answer = (list: typeof callbacks.onAccept) => () => {
    // A quick second press lands before the question is gone.
    if (isAnswered) return;
    isAnswered = true;
    root.openConfirmAlert(closed);
    void executeProcesses(undefined, list);
  };
  root.openConfirmAlert({
    isOpened: true,
    title: valueIsString(title) ? title : JSON.stringify(title),
    description: valueIsString(subtitle) ? subtitle : JSON.stringify(subtitle),
    onOkText: (acceptText as string) || 'Accept',
    onCancelText: (cancelText as string) || 'Cancel',
    onOk: answer(callbacks.onAccept),
    onCancel: answer(callbacks.onCancel),
  });
};
