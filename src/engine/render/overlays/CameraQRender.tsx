/*
 * Draws a full-screen camera for photos, recordings and codes, with its controls on top of the
 * picture. A press on a capture button only sets a flag; `Render.Camera` receives it as a prop and
 * answers through a callback, which clears the flag and passes the uri on to the handler in
 * `cameraContext`. A failed capture clears both flags and brings up a message. Zoom, side and
 * light are local state, so they start afresh with each mount.
 */
import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useScreenEdges } from '../../../components/screen/ScreenEdges';
import type { CameraContext } from '../../core/model';
import { RenderContext } from '../contexts';
import { getCodeReader } from '../controls/parts/codes';
import { TransitionRenderer } from '../page/TransitionRenderer';

const failureWords = 'La cámara no respondió. Inténtalo de nuevo.';
/**
 * Comes on top of the inset at the sides and below: with a bottom inset of 34, the bar has 49
 * under its buttons.
 */
const barPadding = 15;

/**
 * The full-screen camera. It closes when what it reports to stores a closed record, never by itself.
 * No modal window: that would hide the dialogs and toasts that come while it is open.
 */
export function CameraQRender({ cameraContext }: { cameraContext: CameraContext }) {
  const { Render } = useContext(RenderContext);
  const { top, right, bottom, left } = useScreenEdges();
  // This flag and the next are requests to the camera. They stay true until a callback or the stop
  // button resets them, so a second press on the photo button while a picture is under way changes
  // nothing.
  const [shouldTakeAPicture, setTaking] = useState(false);
  const [shouldBeRecording, setRecording] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  // Runs from 0 to 1. The buttons move it by 0.1 and clamp the result, so rounding errors in the
  // sums can't carry it past either end.
  const [zoom, setZoom] = useState(0);
  const [side, setSide] = useState<'back' | 'front'>('back');
  const [flash, setFlash] = useState<'off' | 'torch'>('off');
  // `isRecord` chooses the capture button: one for photos without it, or with it a pair of which
  // only the fitting one, record or stop, is shown.
  const { isRecord, onTakePicture, onStartRecord, onStopRecord, onClose } = cameraContext;
  // Shows on the button of the light whether it is on; the close button takes the same colour.
  const lightColor = flash === 'torch' ? '#ffc400' : 'white';

  // A plain function and not a component: a component created anew in each render would be
  // unmounted and mounted again each time. `icon` is spread last, so a call overrides the family,
  // size or colour only where it names them.
  const button = (
    label: string,
    icon: { name: string; family?: string; size?: number; color?: string },
    onPress: () => void,
  ) => (
    <Render.TouchableOpacity style={styles.button} accessibilityLabel={label} onPress={onPress}>
      <Render.SvgIcon family="FontAwesome" size={25} color="white" {...icon} />
    </Render.TouchableOpacity>
  );

  return (
    <TransitionRenderer transition={{ type: 'SlideTop', speed: 'Fast' }} style={StyleSheet.absoluteFill}>
      <Render.StatusBar barStyle="light-content" />
      <Render.Camera
        style={styles.camera}
        type={side}
        zoom={zoom}
        flashMode={flash}
        captureAudio={false}
        shouldTakeAPicture={shouldTakeAPicture}
        shouldBeRecording={shouldBeRecording}
        onTakePicture={(uri) => {
          // The message is merely hidden while a picture is being taken. Without this reset it
          // would come back after a picture that succeeded.
          setFailed(false);
          setTaking(false);
          onTakePicture?.(uri);
        }}
        onStartRecording={(uri) => {
          // Brings the record button back in place of the stop button, as the flag decides between
          // the two.
          setRecording(false);
          onStartRecord?.(uri);
        }}
        onCaptureFailed={() => {
          // The callback doesn't tell which capture failed, so both flags are cleared. One left
          // set would keep the message hidden.
          setFailed(true);
          setTaking(false);
          setRecording(false);
        }}
        onRejectedPermissions={cameraContext.onRejectedPermissions}
        onQRBarcodeRead={getCodeReader(cameraContext)}
      >
        <Render.View style={[styles.close, { top: Math.max(40, top), right: Math.max(40, right) }]}>
          {button('Cerrar', { name: 'close', color: lightColor }, () => onClose?.())}
        </Render.View>
        {hasFailed && !shouldTakeAPicture && !shouldBeRecording && (
          <Render.View
            style={[styles.failure, { marginRight: right, marginBottom: bottom, marginLeft: left }]}
            accessibilityRole="alert"
          >
            <Render.Text style={styles.failureText}>{failureWords}</Render.Text>
          </Render.View>
        )}
        <Render.View
          style={[
            styles.bar,
            {
              paddingRight: barPadding + right,
              paddingBottom: barPadding + bottom,
              paddingLeft: barPadding + left,
            },
          ]}
        >
          {button('Alejar', { name: 'minus' }, () => setZoom(Math.max(0, zoom - 0.1)))}
          {button('Acercar', { name: 'plus' }, () => setZoom(Math.min(1, zoom + 0.1)))}
          {!isRecord && button('Tomar foto', { name: 'camera', size: 30 }, () => setTaking(true))}
          {isRecord &&
            !shouldBeRecording &&
            button('Grabar', { name: 'video', family: 'Feather', size: 30 }, () => setRecording(true))}
          {isRecord &&
            shouldBeRecording &&
            button('Detener', { name: 'video-off', family: 'Feather', size: 30 }, () => {
              // `onStopRecord` gets no uri; the uri of a recording goes out through
              // `onStartRecord`.
              setRecording(false);
              onStopRecord?.();
            })}
          {button('Cambiar de cámara', { name: 'refresh' }, () =>
            setSide(side === 'back' ? 'front' : 'back'),
          )}
          {button('Linterna', { name: 'flash', color: lightColor }, () =>
            setFlash(flash === 'off' ? 'torch' : 'off'),
          )}
        </Render.View>
      </Render.Camera>
    </TransitionRenderer>
  );
}

/**
 * With buttons 44 high the bar takes 15 + 44 + 15 = 74, and `failure` stands at 110, clear of it.
 * Both add the bottom inset, one as padding and the other as margin, so the gap stays the same on
 * every screen.
 */
const styles = StyleSheet.create({
  camera: { flex: 1, position: 'relative', backgroundColor: 'black' },
  close: { position: 'absolute' },
  failure: {
    position: 'absolute',
    left: 24,
    right: 24,
    bottom: 110,
    borderRadius: 14,
    padding: 14,
    backgroundColor: 'rgba(29, 36, 51, 0.96)',
  },
  failureText: { color: 'white', fontSize: 15, textAlign: 'center' },
  bar: {
    width: '100%',
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    display: 'flex',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: barPadding,
    height: 'auto',
    backgroundColor: 'gray',
  },
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
