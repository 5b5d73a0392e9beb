import type { FunctionType } from '../contract';

/** Opens the camera over the page and hands on the photo's address. */
export const takePhoto: FunctionType<never, 'onTake' | 'onCancel' | 'onRejectedPermissions'> = ({
  report,
  processor: { root },
}) => {
  const close = () => root.openCamera({ isOpened: false });
  root.openCamera({
    isOpened: true,
    onTakePicture: (uri?: string) => {
      close();
      if (uri) report('onTake', uri);
    },
    onClose: () => {
      report('onCancel');
      close();
    },
    onRejectedPermissions: () => {
      report('onRejectedPermissions');
      close();
    },
  });
};
