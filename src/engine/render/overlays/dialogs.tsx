/*
 * Fills the shared Dialog with two kinds of content: a question with two answers, and a form with
 * one text field. Titles, texts and handlers come from the context record, and dismissing either
 * dialog writes closedDialog through the processor's root. A handler in the record takes the place
 * of the plain close on its button, so that handler also decides whether the dialog goes away.
 */
import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConfirmAlertContext, InputDialogContext } from '../../core/model';
import { closedDialog } from '../../core/store/overlays';
import { RenderContext } from '../contexts';
import { useAppColors } from '../style/useAppColors';
import { Dialog } from './Dialog';

/** A question with two answers. */
export function ConfirmAlertRenderer({ confirmAlertContext }: { confirmAlertContext: ConfirmAlertContext }) {
  const { processor } = useContext(RenderContext).functions;
  const { title, description, onOkText = '', onCancelText = '', onOk, onCancel } = confirmAlertContext;
  const close = () => processor.root.openConfirmAlert(closedDialog);
  // Dismissing runs close alone: onCancel belongs to the cancel button and isn't called here.
  return (
    <Dialog
      title={title}
      description={description}
      buttons={[
        { text: onCancelText, onPress: onCancel ?? close },
        { text: onOkText, onPress: onOk ?? close },
      ]}
      onDismiss={close}
    />
  );
}

/** Asks for one text. */
export function InputDialogRenderer({ inputDialogContext }: { inputDialogContext: InputDialogContext }) {
  const { Render, functions } = useContext(RenderContext);
  const colors = useAppColors();
  // Lives as long as the mounted dialog; OverlayLayer's key gives a new record an empty field.
  const [text, setText] = useState('');
  const { title, description, mask, onSubmit, onClose, onEmpty } = inputDialogContext;
  const close = () => functions.processor.root.openInputDialog(closedDialog);
  // Serves both the button and the keyboard's submit key. Only an empty text goes to onEmpty; a
  // single space goes to onSubmit. Neither path closes the dialog from here.
  const submit = () => (text ? onSubmit?.(text) : onEmpty?.());
  // Shared by the masked and the plain field, so both behave alike apart from the mask.
  const field = {
    value: text,
    isFocused: true,
    accessibilityLabel: description || title,
    style: { ...styles.field, color: colors.text, borderColor: colors.quietText },
    onChangeText: setText,
    onSubmitEditing: submit,
  };
  return (
    <Dialog
      title={title}
      description={description}
      buttons={[
        { text: 'Cancelar', onPress: onClose ?? close },
        { text: 'Aceptar', onPress: submit },
      ]}
      onDismiss={close}
    >
      {mask ? (
        <Render.TextInputMask {...field} type="custom" options={{ mask }} />
      ) : (
        <Render.TextInput {...field} />
      )}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 48,
    marginTop: 16,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: 14,
    fontSize: 16,
  },
});
