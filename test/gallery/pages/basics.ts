/*
 * Builds the gallery page for the simple controls, from text and buttons to pictures and a
 * parallax box. The exhibits keep a tag apart from an id, so one tag can appear twice: 'image'
 * serves a picture and an animation, 'text' a filled and an empty text. Beside its starting fields
 * an exhibit can name events to log and buttons whose fields replace the starting ones.
 */
import { settings } from '../../../src/settings';
import { exhibit, ink, scrollingPage, text } from '../kit';

/**
 * Shared by the button and the file input, which each add their own text colour. `as const` keeps
 * words such as '100%' as literal types instead of widening them to string.
 */
const filled = { width: '100%', height: 44, radius: 8, background: 'secondary:900', fontSize: 14 } as const;
/**
 * The radius is half of the side (32 of 64), which makes the square a circle.
 */
const picture = { width: 64, height: 64, radius: 32 };
/**
 * Serves as source and as fallback of one image; its buttons change `src` alone, so the fallback
 * stays in place when a picture can't be loaded.
 */
const ownPicture = { fileName: 'b14uJFWxmAz2j8dGPzHkHo.png' };

export const basicsPage = scrollingPage('Básicos', [
  exhibit(
    'text',
    'text',
    { text: 'Un texto', style: ink },
    { logs: { onLoad: [], onPress: [] }, buttons: { 'Un registro': { text: { a: 1 } } } },
  ),
  exhibit(
    'button',
    'button',
    {
      label: 'Save',
      internationalizationValues: { es: 'Guardar', fr: 'Enregistrer' },
      iconConfig: { enabled: true, icon: 'check' },
      style: { ...filled, color: 'secondary:50' },
    },
    { logs: { onPress: [], onLongPress: [] } },
  ),
  exhibit(
    'fileInput',
    'fileInput',
    {
      label: 'Elegir archivo',
      iconConfig: { enabled: true, icon: { family: 'Feather', name: 'upload' } },
      style: { ...filled, color: 'secondary:50', flexDirection: 'row-reverse' },
    },
    { logs: { onPress: [] } },
  ),
  exhibit(
    'icon',
    'icon',
    {
      src: { family: 'Feather', name: 'bell' },
      accessibilityLabel: 'Avisos',
      hasBadge: true,
      badgeColor: '#b42318',
      badgeTextColor: '#ffffff',
      style: { ...ink, fontSize: 30 },
    },
    { logs: { onPress: [] }, buttons: { 'Con número': { badgeText: '12' } } },
  ),
  exhibit(
    'image',
    'image',
    { sourceType: 'image', src: ownPicture, fallbackSrc: ownPicture, style: picture },
    {
      logs: { onPress: [] },
      buttons: {
        'Una foto': { src: `${settings.backendUrl}/drawings/ana.png` },
        'Foto perdida': { src: `${settings.backendUrl}/lost.png` },
      },
    },
  ),
  exhibit('image', 'animation', { sourceType: 'lottie', style: picture }),
  exhibit(
    'parallax',
    'parallax',
    {
      backgroundImage: { fileName: 'pageBackground.png' },
      style: { width: '100%', padding: 16, radius: 8, border: 1, borderColor: 'black:100' },
      controls: [text('in the box', 'Una caja')],
    },
    { logs: { onPress: [] } },
  ),
  exhibit(
    'text',
    'late',
    { isDynamicLoadingEnabled: true, style: ink },
    { buttons: { 'Dar texto': { text: 'Ya llegó' } } },
  ),
]);
