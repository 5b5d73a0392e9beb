import type { FunctionType } from '../contract';

/** Opens the camera until it sees a QR code; other codes are passed over. */
export const readQRCode: FunctionType<never, 'onQRCodeRead'> = ({
  functionId,
  callbacks,
  executeProcesses,
  processor: { root },
}) => {
  const close = () => root.openCamera({ isOpened: false });
  root.openCamera({
    isOpened: true,
    onQRCodeRead: (code?: unknown) => {
      close();
      if (code) executeProcesses(functionId, callbacks.onQRCodeRead, code);
    },
    onClose: close,
  });
};
