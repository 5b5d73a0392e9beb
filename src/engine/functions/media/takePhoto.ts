import type { FunctionType } from '../contract';

/** Opens the camera over the page and hands on the photo's address. */
export const takePhoto: FunctionType<never, 'onTake' | 'onCancel' | 'onRejectedPermissions'> = ({
  functionId,
  callbacks,
  executeProcesses,
  processor: { root },
}) => {
  const close = () => root.openCamera({ isOpened: false });
  root.openCamera({
    isOpened: true,
    onTakePicture: (uri?: string) => {
      close();
      if (uri) executeProcesses(functionId, callbacks.onTake, uri);
    },
    onClose: () => {
      executeProcesses(undefined, callbacks.onCancel);
      close();
    },
    onRejectedPermissions: () => {
      executeProcesses(undefined, callbacks.onRejectedPermissions);
      close();
    },
  });
};
