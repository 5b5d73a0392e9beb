import type { FunctionType } from '../contract';

/** Opens the camera until it sees a bar code; QR codes are passed over. */
export const readBarCode: FunctionType<never, 'onBarCodeRead'> = ({
  functionId,
  callbacks,
  executeProcesses,
  processor: { root },
}) => {
  const close = () => root.openCamera({ isOpened: false });
  root.openCamera({
    isOpened: true,
    onBarCodeRead: (code?: unknown) => {
      close();
      if (code) executeProcesses(functionId, callbacks.onBarCodeRead, code);
    },
    onClose: close,
  });
};
