import type { CameraRecordingOptions, CameraView } from 'expo-camera';
import type { View } from 'react-native';

/** `video` gives the address of the file once the recording has ended. */
export const startRecording = (camera: CameraView, _frame: View, limits: CameraRecordingOptions) => ({
  video: camera.recordAsync(limits).then((video) => video?.uri),
  stop: () => camera.stopRecording(),
});
