/*
 * Builds two pages: one for embedded media, ads and meetings, and one for the camera, whose
 * picture and recording are written into the controls below it.
 */
import { settings } from '../../../src/settings';
import { eventValue, exhibit, scrollingPage, write } from '../kit';

/**
 * The web view has this address from the start; the video view gets it when its button is pressed.
 */
const webPage = `${settings.backendUrl}/password-reset`;
/**
 * Used on both pages; `as const` keeps '100%' a literal type.
 */
const style = { width: '100%', height: 150 } as const;

export const mediaPage = scrollingPage('Medios', [
  exhibit('webView', 'webView', { href: webPage, style }),
  exhibit('videoView', 'videoView', { style }, { buttons: { 'Dar dirección': { src: webPage } } }),
  exhibit('bannerAd', 'bannerAd', { size: 'LARGE_BANNER' }, { logs: { onLoad: [] } }),
  exhibit('jitsiMeet', 'jitsiMeet', {}, { logs: { onLoad: [] } }),
]);

/** What the camera takes is shown below it. */
export const cameraPage = scrollingPage('Cámara', [
  exhibit(
    'camera',
    'camera',
    {
      style,
      on: {
        onTakePicture: [write('photo', 'src', eventValue())],
        onStartRecord: [write('video', 'src', eventValue())],
      },
    },
    {
      logs: { onTakePicture: [], onStopRecord: [] },
      buttons: { Foto: { takePhoto: true }, Grabar: { startRecord: true }, Parar: { stopRecord: true } },
      reads: ['takePhoto', 'startRecord', 'stopRecord'],
    },
  ),
  exhibit('image', 'photo', { sourceType: 'image', style }),
  exhibit('video', 'video', { muted: true, style }),
]);
