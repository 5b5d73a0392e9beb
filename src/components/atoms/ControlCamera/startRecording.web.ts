import type { CameraView } from 'expo-camera';
import type { View } from 'react-native';

/** In browsers the camera's library shows the picture but can't record it. */
export function startRecording(_camera: CameraView, frame: View, limits: { maxDuration: number }) {
  let stop = () => {};
  const stopped = new Promise<void>((resolve) => {
    stop = resolve;
  });

  const record = async () => {
    const picture = (frame as unknown as HTMLElement).querySelector('video')!;
    // The camera counts as ready a moment before its picture is there.
    if (!picture.srcObject) {
      await new Promise((resolve) => picture.addEventListener('loadedmetadata', resolve, { once: true }));
    }
    const recorder = new MediaRecorder(picture.srcObject as MediaStream);
    const recorded = new Promise<Blob>((resolve) => {
      recorder.ondataavailable = ({ data }) => resolve(data);
    });
    recorder.start();
    const limit = setTimeout(stop, limits.maxDuration * 1000);
    await stopped;
    clearTimeout(limit);
    // It has ended by itself when the camera was closed.
    if (recorder.state === 'recording') recorder.stop();
    return URL.createObjectURL(await recorded);
  };
  return { video: record(), stop };
}
