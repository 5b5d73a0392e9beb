import type { FunctionType } from '../contract';

/**
 * Opens the camera to record. `onStartRecord` is named after the button, but
 * runs with the finished video, which the camera may deliver after it has closed.
 */
export const takeVideo: FunctionType<never, 'onStartRecord' | 'onStopRecord'> = ({
  report,
  processor: { root },
}) => {
  const close = () => root.openCamera({ isOpened: false, isRecord: false });
  let isGivenUp = false;
  root.openCamera({
    isOpened: true,
    isRecord: true,
    onStartRecord: (uri?: string) => {
      if (uri && !isGivenUp) report('onStartRecord', uri);
    },
    onStopRecord: () => {
      close();
      report('onStopRecord');
    },
    onClose: () => {
      isGivenUp = true;
      close();
    },
  });
};
