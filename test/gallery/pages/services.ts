/*
 * Builds the page whose buttons start steps such as sign-in, ads, messages, downloads and sharing.
 * Each step is made with a callback for every outcome named for it, so that pressing a button
 * leaves the name of the outcome in the log 'services', with its value where one is expected.
 */
import { outputOf } from '../../../src/app/definition/vocabulary/bindings';
import type { UnknownRecord } from '../../../src/engine/core/model';
import { settings } from '../../../src/settings';
import { constant, exhibit, functions, log, page, step } from '../kit';

/** A step that logs its outcomes: those in `withValue` together with what they were given. */
function logged(type: string, inputs: UnknownRecord, plain: string[], withValue: string[] = []): string[] {
  // The inputs come as plain values and are wrapped here: { propName: 'carrier' } becomes {
  // propName: constant('carrier') }.
  const id = step(
    type,
    Object.fromEntries(Object.entries(inputs).map(([name, value]) => [name, constant(value)])),
  );
  // The value refers to the step's own id, so the step has to be made before its callbacks.
  const { value } = outputOf(id as `func_${string}`);
  // If an outcome stood in both lists, the entry with the value would win, as it comes later.
  functions[id].callback = Object.fromEntries([
    ...plain.map((outcome) => [outcome, [log('services', outcome)]]),
    ...withValue.map((outcome) => [outcome, [log('services', outcome, value)]]),
  ]);
  // An array, so it can be a button's whole list of steps or be spread before others, as for SMS.
  return [id];
}

const share = (url: string) =>
  logged('share', { url, title: 'Recibo', message: 'Tu recibo' }, ['shareWasCancel']);

/** The steps that need a library or a service of the phone. */
export const servicesPage = page('Servicios', [
  exhibit(
    'bannerAd',
    'services',
    { size: 'ADAPTIVE_BANNER' },
    {
      buttons: {
        Google: logged(
          'loginWithGoogle',
          {},
          ['successProcess', 'signInCancelled', 'inProgress', 'PlayServicesNotAvailable'],
          ['errorProcess'],
        ),
        Facebook: logged('loginWithFacebook', {}, ['successProcess', 'signInCancelled'], ['errorProcess']),
        Anuncio: logged('interstitialAds', {}, ['onLoaded', 'onOpened', 'onClicked', 'onClosed']),
        SMS: [
          ...logged('readSMSAndroid', {}, [], ['incomingMessage', 'failedToGetMessage']),
          log('services', 'next'),
        ],
        Operador: logged('getDeviceInfo', { propName: 'carrier' }, [], ['onComputed', 'onError']),
        Descargar: logged(
          'downloadFile',
          { url: `${settings.backendUrl}/tiles/1/0/0.png` },
          [],
          ['successProcess', 'errorProcess'],
        ),
        Compartir: share('file:///cache/recibo.pdf'),
        'Compartir ajeno': share('content://media/recibo.pdf'),
      },
    },
  ),
]);
