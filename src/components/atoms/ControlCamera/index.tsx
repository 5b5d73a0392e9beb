import { type BarcodeType, type CameraMode, CameraView } from 'expo-camera';
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type Rationale, StyleSheet, View, type ViewStyle } from 'react-native';
import type { CodeRead } from '../../../platform/contracts';
import { timeLimits } from '../../../platform/timeLimits';
import { startRecording } from './startRecording';
import { useCameraPermission } from './useCameraPermission';
import { useCodeReader } from './useCodeReader';

interface ControlCameraProps {
  /** A photo is taken each time this turns true. */
  shouldTakeAPicture?: boolean;
  /** A video is recorded while this is true. */
  shouldBeRecording?: boolean;
  captureAudio?: boolean;
  /** "torch" keeps the light on. */
  flashMode?: 'off' | 'on' | 'auto' | 'torch';
  style?: ViewStyle;
  type?: 'front' | 'back';
  /** From 0 to 1. */
  zoom?: number;
  androidCameraPermissionOptions?: Rationale;
  /** Drawn over the picture. */
  children?: ReactNode;
  onTakePicture?: (uri: string) => void;
  /** A photo or a video that could not be taken: the request is over, the next one may follow. */
  onCaptureFailed?: () => void;
  /** Called with the video's address once the recording has ended. */
  onStartRecording?: (uri: string) => void;
  onStopRecording?: () => void;
  onRejectedPermissions?: () => void;
  onQRBarcodeRead?: (code: CodeRead) => void;
}

const cameraPermissionWords: Rationale = {
  title: 'Permission to use camera',
  message: 'We need your permission to use your camera',
  buttonPositive: 'Ok',
  buttonNegative: 'Cancel',
};

const photoOptions = { quality: 0.5 };
const videoLimits = { maxDuration: 60, maxFileSize: 104_857_600 };
const barcodeTypes: BarcodeType[] = [
  'qr',
  'aztec',
  'codabar',
  'code39',
  'code93',
  'code128',
  'datamatrix',
  'ean8',
  'ean13',
  'itf14',
  'pdf417',
  'upc_a',
  'upc_e',
];

/** A camera that has only just opened may not be able to take the first picture yet. */
const takePhoto = (camera: CameraView) =>
  camera.takePictureAsync(photoOptions).catch(async () => {
    await new Promise((resolve) => setTimeout(resolve, timeLimits.cameraStart));
    return camera.takePictureAsync(photoOptions);
  });

export function ControlCamera(props: ControlCameraProps) {
  const { shouldTakeAPicture, shouldBeRecording, flashMode = 'off', style, type, zoom } = props;
  const frame = useRef<View>(null);
  const camera = useRef<CameraView>(null);
  const callbacks = useRef(props);
  callbacks.current = props;
  const isGranted = useCameraPermission(
    props.androidCameraPermissionOptions ?? cameraPermissionWords,
    props.onRejectedPermissions,
  );

  // Phones prepare the camera for photos or for videos, never for both. A video is finished first.
  const [mode, setMode] = useState<CameraMode>('picture');
  const [readyMode, setReadyMode] = useState<CameraMode>();
  const [isWriting, setWriting] = useState(false);
  const wantedMode = shouldBeRecording ? 'video' : shouldTakeAPicture ? 'picture' : mode;
  useEffect(() => {
    if (!isWriting) setMode(wantedMode);
  }, [wantedMode, isWriting]);

  const readCode = useCodeReader(props.onQRBarcodeRead);

  const canTakePhoto = Boolean(shouldTakeAPicture) && mode === 'picture' && readyMode === 'picture';
  useEffect(() => {
    if (!canTakePhoto) return;
    takePhoto(camera.current!).then(
      ({ uri }) => callbacks.current.onTakePicture?.(uri),
      () => callbacks.current.onCaptureFailed?.(),
    );
  }, [canTakePhoto]);

  const canRecord = Boolean(shouldBeRecording) && mode === 'video' && readyMode === 'video';
  const recording = useRef<'none' | 'wanted' | 'started'>('none');
  // A layout effect, since the camera can still be told to stop while it is being taken away.
  useLayoutEffect(() => {
    if (!canRecord) return;
    // The steps that started a recording get it, even if the camera has closed by then.
    const { onStartRecording, onCaptureFailed } = callbacks.current;
    recording.current = 'started';
    const fail = () => {
      recording.current = 'none';
      onCaptureFailed?.();
    };
    setWriting(true);
    const { video, stop } = startRecording(camera.current!, frame.current!, videoLimits);
    video
      .then(
        (uri) => (uri ? onStartRecording?.(uri) : fail()),
        (error: Error) => {
          console.warn('The recording failed', error.message);
          fail();
        },
      )
      .finally(() => setWriting(false));
    return stop;
  }, [canRecord]);
  useEffect(() => {
    const reached = recording.current;
    if (shouldBeRecording) {
      if (reached === 'none') recording.current = 'wanted';
      return;
    }
    recording.current = 'none';
    if (reached === 'started') callbacks.current.onStopRecording?.();
    // Stopped before the camera was ready: there is no video.
    if (reached === 'wanted') callbacks.current.onCaptureFailed?.();
  }, [shouldBeRecording]);

  return (
    <View ref={frame} style={style}>
      {isGranted && (
        <CameraView
          key={mode}
          ref={camera}
          style={StyleSheet.absoluteFill}
          mode={mode}
          facing={type}
          zoom={zoom}
          flash={flashMode === 'torch' ? 'off' : flashMode}
          enableTorch={flashMode === 'torch'}
          mute={!props.captureAudio}
          videoQuality="480p"
          // Android would leave the whole app white if the camera closed during its flash.
          animateShutter={false}
          barcodeScannerSettings={{ barcodeTypes }}
          onBarcodeScanned={readCode}
          onCameraReady={() => setReadyMode(mode)}
          onMountError={props.onRejectedPermissions}
        />
      )}
      {props.children}
    </View>
  );
}
