import type { FunctionType } from '../contract';

/** A step that opens the camera until it sees a code of its kind; other codes are passed over. */
export const buildCodeReader =
  <Outcome extends 'onQRCodeRead' | 'onBarCodeRead'>(outcome: Outcome): FunctionType<never, Outcome> =>
  ({ report, processor: { root } }) => {
    const close = () => root.openCamera({ isOpened: false });
    root.openCamera({
      isOpened: true,
      [outcome]: (code?: unknown) => {
        close();
        if (code) report(outcome, code);
      },
      onClose: close,
    });
  };
