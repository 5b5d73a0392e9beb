import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { CodeRead } from '../../../platform/contracts';
import { ControlCamera } from '../ControlCamera';

interface ControlCameraViewProps {
  style?: ViewStyle;
  type?: 'front' | 'back';
  /** Commands: each acts when it turns true, and the caller clears it once its outcome was reported. */
  takePhoto?: boolean;
  startRecord?: boolean;
  stopRecord?: boolean;
  onTakePicture?: (uri: string) => void;
  /** Called with the video's address once the recording has ended. */
  onStartRecord?: (uri: string) => void;
  onStopRecord?: () => void;
  /** A command that has come to nothing: a capture that failed, a stop with nothing to stop. */
  onCommandDropped?: (command: 'takePhoto' | 'startRecord' | 'stopRecord') => void;
  onQRBarcodeRead?: (code: CodeRead) => void;
}

export function ControlCameraView({
  style,
  type,
  takePhoto,
  startRecord,
  stopRecord,
  onTakePicture,
  onStartRecord,
  onStopRecord,
  onCommandDropped,
  onQRBarcodeRead,
}: ControlCameraViewProps) {
  const [isRecording, setRecording] = useState(false);
  useEffect(() => {
    if (startRecord) setRecording(true);
  }, [startRecord]);
  useEffect(() => {
    if (!stopRecord) return;
    if (isRecording) setRecording(false);
    // Left standing, it would end the next recording at once.
    else if (!startRecord) onCommandDropped?.('stopRecord');
  }, [stopRecord, isRecording, startRecord, onCommandDropped]);

  const giveUp = () => {
    setRecording(false);
    onCommandDropped?.('takePhoto');
    onCommandDropped?.('startRecord');
  };

  return (
    <View style={[style, styles.frame]}>
      <ControlCamera
        style={styles.camera}
        type={type}
        shouldTakeAPicture={takePhoto}
        shouldBeRecording={isRecording}
        onTakePicture={onTakePicture}
        onStartRecording={onStartRecord}
        onStopRecording={onStopRecord}
        onCaptureFailed={giveUp}
        onQRBarcodeRead={onQRBarcodeRead}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  camera: { width: '100%', height: '100%' },
});
