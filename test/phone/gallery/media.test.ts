/*
 * Runs the gallery's web views, banner, meeting, camera and map against what the phone plays for
 * their native sides; a test can hand in a play of its own, as `playRecording` is for the camera.
 * Outcomes are read from native props, from the controls' logs or, for the map's flights, from the
 * recorded calls to `animateToRegion`.
 */
import { expect, test } from 'vitest';
import type { Play } from '../modules/play';
import type { View } from '../screen/view';
import { os } from '../start';
import { bundleWith, visit } from './visit';

test('web pages get their addresses, and banner and meeting run their load', async () => {
  const { phone, inside, expectLog } = await visit('Medios');
  await phone.tap('Dar dirección');
  for (const id of ['webView', 'videoView']) {
    const { props } = await phone.see(inside(`${id}:exhibit`, /WebView/));
    expect(props.newSource.uri).toContain('/password-reset');
  }
  for (const id of ['bannerAd', 'jitsiMeet']) await expectLog(id, '[onLoad]');
});

test('the camera takes a photo', async () => {
  const { phone, inside } = await visit('Cámara');
  await phone.tap('Foto');
  expect((await phone.see(inside('photo', /ExpoImage/))).props.source[0].uri).toMatch(/^file:/);
});

/** A camera that records until it is told to stop. */
const playRecording: Play = (app) => {
  // Does nothing until a recording starts; `record` then puts in a function that resolves its own
  // promise. `stopRecording` looks `end` up at each call, as it would otherwise keep this empty
  // one.
  let end = () => {};
  const record = () =>
    new Promise((resolve) => {
      end = () => app.soon(() => resolve({ uri: 'file:///cache/video.mp4' }));
    });
  return { expo: { ExpoCamera: { ViewPrototypes: { ExpoCamera: { record, stopRecording: () => end() } } } } };
};

test('a stop with nothing to stop does not spoil the next recording', async () => {
  const { phone, inside, expectLog } = await visit('Cámara', { modules: playRecording });
  // The first `Parar` comes before any recording. The log must hold one `[onStopRecord]`, from the
  // second.
  for (const button of ['Parar', 'Grabar', 'Parar', 'Leer camera']) await phone.tap(button);
  await expectLog('camera', '[onStopRecord][read undefined false false]');
  await phone.see(inside('video:exhibit', /ExpoVideo/));
});

const map = ({ name }: View) => name.endsWith('MapView');
const regionAt = (latitude: number) => ({
  latitude,
  longitude: -99.1,
  latitudeDelta: 0.01,
  longitudeDelta: 0.01,
});

// Without a key an iPhone shows its own map, which doesn't say whose move it was.
const bundle = bundleWith(os === 'android' ? { EXPO_PUBLIC_GOOGLE_KEY: 'key' } : {});

test("a map reports only the user's moves, and flies where steps send it", async () => {
  const { phone, expectLog } = await visit('Mapas', { bundle });
  // The region is the call's first argument, as JSON text. Without any flight, `JSON.parse` gets
  // `undefined` as text and throws, which fails the test.
  const lastFlight = () => JSON.parse(String(phone.calls(/animateToRegion$/).at(-1)?.[0]));

  await phone.tap('Al norte');
  expect(lastFlight()).toMatchObject({ latitude: 20.4, latitudeDelta: 0.01 });
  // The map arrives 0.0001 degrees beside its target and no gesture is named, so this is the end
  // of the flight and must not be logged.
  await phone.send(map, 'regionChangeComplete', { region: regionAt(20.4001), isGesture: false });
  await expectLog('map', '');

  // On iOS `isGesture` stays false in the next event; the drag sent before it is what marks the
  // move as the user's.
  if (os === 'ios') await phone.send(map, 'panDrag');
  await phone.send(map, 'regionChangeComplete', { region: regionAt(21), isGesture: os === 'android' });
  await expectLog('map', '[onRegionChangeComplete 21 0.01]');

  // `Más cerca` stays at latitude 21, where the user had moved the map, and narrows the view to
  // 0.002. The later flights keep that, although `Al norte` flew with 0.01 at first.
  for (const [button, latitude] of [
    ['Más cerca', 21],
    ['Un marcador', 18.4],
    ['Al norte', 20.4],
  ] as const) {
    await phone.tap(button);
    expect(lastFlight(), button).toMatchObject({ latitude, latitudeDelta: 0.002 });
  }
});
