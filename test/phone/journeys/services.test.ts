/*
 * Opens the gallery's page "Servicios", taps the button of a service and compares the log on the
 * page, where each outcome stands in brackets. `openServices` starts the build, bare unless
 * modules and settings are passed, and `withLibraries` adds the optional libraries with single
 * methods changed for the test. What the app asked of the native side is read from the recorded
 * calls. Where the systems differ, `isAndroid` decides which tests run or what they expect.
 */
import { describe, expect, test } from 'vitest';
import optionalSettings from '../../optionalSettings.json';
import { failsWith, playOptionalLibraries } from '../modules/optionalLibraries';
import { constants, idle, type NativeModule, type Play } from '../modules/play';
import type { Phone } from '../phone';
import { os, startPhone } from '../start';

const isAndroid = os === 'android';

async function openServices(modules?: Play, settings?: Record<string, string>) {
  const { phone } = await startPhone({ bundle: { entry: 'test/gallery/index.ts', settings }, modules });
  await phone.tap('Servicios');
  return phone;
}

const withLibraries = (changes?: Record<string, NativeModule>) =>
  openServices(playOptionalLibraries(changes), optionalSettings);

/**
 * A page with no log yet gives an empty string, which is what a share that was taken up is
 * expected to leave.
 */
const logOf = (phone: Phone) => phone.findAll(/^\[/)[0]?.text ?? '';

test('a build without the settings runs the failure outcomes', async () => {
  const phone = await openServices();
  for (const button of ['Google', 'Facebook', 'Anuncio', 'SMS', 'Operador']) await phone.tap(button);
  // Splitting before each bracket keeps the bracket: "[next][onClosed]" would become "[next]" and
  // "[onClosed]". Five buttons give six entries, because the SMS step reports its failure and then
  // still goes on with `next`.
  expect(logOf(phone).split(/(?=\[)/)).toEqual([
    '[errorProcess Error: This build has no sign-in with Google]',
    '[errorProcess Error: This build has no sign-in with Facebook]',
    '[onClosed]',
    '[failedToGetMessage There was an error: Error: This build has no SMS retriever]',
    '[next]',
    '[onError The carrier is not available]',
  ]);
  // The box stands in for the banner when the build has no ad service; with the service it must be
  // gone, as a later test checks.
  await phone.see('Heres the banner');
});

describe('outside accounts', () => {
  test('Google asks for the account anew, and keeps no session', async () => {
    // Revoking fails here, and the sign-in must succeed all the same.
    const phone = await withLibraries({ RNGoogleSignin: { revokeAccess: failsWith('nothingToRevoke') } });
    await phone.tap('Google');
    expect(logOf(phone)).toBe('[successProcess]');
    expect(phone.calls('RNGoogleSignin.configure')[0]).toMatchObject([
      { webClientId: `${os}.apps.googleusercontent.com` },
    ]);
    // Keeps the order of the calls across methods, which asking for one method at a time would
    // lose. Calls such as `configure` don't match and yield an empty list, which `flatMap` drops.
    const asked = phone.device.calls.flatMap(
      ({ name }) => /^RNGoogleSignin\.((?:revoke|sign).*)/.exec(name)?.[1] ?? [],
    );
    // Leaving the old account before `signIn` makes Google ask anew; the `signOut` after it is
    // what keeps no session.
    expect(asked).toEqual(['revokeAccess', 'signOut', 'signIn', 'signOut']);
  });

  test('Facebook is asked for the profile and the address, and keeps no session', async () => {
    const phone = await withLibraries();
    await phone.tap('Facebook');
    expect(logOf(phone)).toBe('[successProcess]');
    expect(phone.calls('FBLoginManager.logInWithPermissions')[0][0]).toEqual(['public_profile', 'email']);
    expect(phone.calls('FBLoginManager.logOut')).toHaveLength(1);
  });

  // `google` and `facebook` give a row its button and the changed methods, so the rows differ just
  // in the answer and the expected log.
  const google = (methods: NativeModule) => ({ button: 'Google', changes: { RNGoogleSignin: methods } });
  const facebook = (result: object) => ({
    button: 'Facebook',
    changes: { FBLoginManager: { logInWithPermissions: async () => result } },
  });
  // "closed" and "busy" have outcomes of their own, while another failure such as "offline" ends
  // in `errorProcess` with its error. Missing Play services matter on Android alone: on iOS the
  // same row must still succeed.
  test.each([
    { ...google({ signIn: failsWith('closed') }), logs: '[signInCancelled]' },
    { ...google({ signIn: failsWith('busy') }), logs: '[inProgress]' },
    { ...google({ signIn: failsWith('offline') }), logs: '[errorProcess Error: Failed with offline]' },
    {
      ...google({ playServicesAvailable: failsWith('noPlay') }),
      logs: isAndroid ? '[PlayServicesNotAvailable]' : '[successProcess]',
    },
    { ...facebook({ isCancelled: true }), logs: '[signInCancelled]' },
    { ...facebook({}), logs: '[errorProcess Error: NO TOKEN DATA FOUND WHEN LOGIN WITH FACEBOOK]' },
  ])('$button ends in $logs', async ({ button, changes, logs }) => {
    const phone = await withLibraries(changes);
    await phone.tap(button);
    expect(logOf(phone)).toBe(logs);
  });
});

describe('ads', () => {
  const module = 'RNGoogleMobileAdsInterstitialModule';

  // The last row fails twice, once when the ad is to be shown and again through the `error` event,
  // yet `onClosed` may be logged a single time. In the row before, the error comes ahead of
  // loading, so nothing is shown.
  test.each([
    { events: ['loaded', 'opened', 'clicked', 'closed'], logs: '[onLoaded][onOpened][onClicked][onClosed]' },
    { events: ['error'], logs: '[onClosed]' },
    { events: ['loaded', 'error'], interstitialShow: failsWith('noWindow'), logs: '[onLoaded][onClosed]' },
  ])('an ad that reports $events ends once', async ({ events, logs, interstitialShow = async () => {} }) => {
    const phone = await withLibraries({ [module]: { interstitialShow } });
    await phone.tap('Anuncio');
    // The request id is made on the script's side, so it is taken from the recorded call and sent
    // back with each event. `others` must be empty: one tap loads one ad.
    const [[requestId, adUnitId], ...others] = phone.calls(`${module}.interstitialLoad`);
    expect([adUnitId, others]).toEqual([`interstitial-${os}`, []]);
    for (const type of events) {
      phone.app.emit('rnapp_google_mobile_ads_interstitial_event', { requestId, adUnitId, body: { type } });
      // Lets the app react before the next event; after `loaded`, that reaction includes the call
      // to show the ad.
      await phone.settle();
    }
    expect(logOf(phone)).toBe(logs);
    expect(phone.calls(`${module}.interstitialShow`)).toHaveLength(events.includes('loaded') ? 1 : 0);
  });

  test('a banner of the ad service takes the place of the box', async () => {
    const phone = await withLibraries();
    const banner = await phone.see(({ props }) => props.unitId === `banner-${os}`);
    expect(banner.props.sizeConfig).toMatchObject({ sizes: ['ANCHORED_ADAPTIVE_BANNER'] });
    expect(phone.shows('Heres the banner')).toBe(false);
  });
});

test.runIf(!isAndroid)('iOS downloads into the documents', async () => {
  const phone = await openServices();
  await phone.tap('Descargar');
  expect(logOf(phone)).toBe('[successProcess file:///documents/0.png]');
});

describe.runIf(isAndroid)('Android', () => {
  // `starts` is the native answer to whether listening has begun. With `false` the message that
  // follows is ignored. A timeout arrives as an ordinary message with the text "Timeout Error."
  // and has to end as a failure. In all rows `next` comes first, since the steps don't wait for
  // the SMS.
  test.each([
    { starts: true, sent: 'Código 1234', logs: '[next][incomingMessage Código 1234]' },
    {
      starts: true,
      sent: 'Timeout Error.',
      logs: '[next][failedToGetMessage There was an error: {"error":"Timeout Error."}]',
    },
    { starts: false, sent: 'Código 1234', logs: '[next]' },
  ])('listens for one SMS while the steps go on: $logs', async ({ starts, sent, logs }) => {
    const phone = await withLibraries({ OtpVerify: { getOtp: async () => starts } });
    await phone.tap('SMS');
    // The second message is in none of the expected logs, so listening has to end with the first.
    for (const message of [sent, 'A second one'])
      phone.app.emit('com.faizalshap.otpVerify:otpReceived', message);
    await phone.settle();
    expect(logOf(phone)).toBe(logs);
  });

  test('names the carrier', async () => {
    const phone = await withLibraries();
    await phone.tap('Operador');
    expect(logOf(phone)).toBe('[onComputed Telcel]');
  });

  test('downloads with a notice into the public folder, beside a file of the same name', async () => {
    type Done = (...answer: unknown[]) => void;
    const phone = await openServices((app) => ({
      native: {
        ReactNativeBlobUtil: {
          ...constants({ DownloadDir: '/private', LegacyDownloadDir: '/Download' }),
          ...idle('fetchBlobForm'),
          // Just "/Download/0.png" is taken, so the app must move on to "0 (1).png", which this
          // answers as free.
          exists: (path: string, done: Done) => app.soon(() => done(path === '/Download/0.png')),
          // The callback is the last argument, whatever stands before it. It gets the very path
          // that was asked for, so the log shows the name that the app chose.
          fetchBlob: (options: { addAndroidDownloads: { path: string } }, ...rest: unknown[]) =>
            app.soon(() => (rest.at(-1) as Done)(null, 'path', options.addAndroidDownloads.path)),
        },
      },
    }));
    await phone.tap('Descargar');
    expect(logOf(phone)).toBe('[successProcess /Download/0 (1).png]');
    expect(phone.calls('ReactNativeBlobUtil.fetchBlob')[0][0]).toMatchObject({
      addAndroidDownloads: {
        useDownloadManager: true,
        notification: true,
        title: 'Downloading',
        mime: 'image/png',
      },
    });
  });
});

test.each([
  { button: 'Compartir', isTaken: true, logs: '' },
  { button: 'Compartir ajeno', isTaken: false, logs: '[shareWasCancel]' },
])('"$button" offers the file together with its message', async ({ button, isTaken, logs }) => {
  const phone = await openServices((app) => ({
    native: {
      RNShare: { isBase64File: async () => false, open: async () => ({ success: isTaken }) },
      ActionSheetManager: {
        // Both ways of sharing are played with the same `isTaken`: `RNShare` answers by a promise,
        // the share sheet by a callback.
        showShareActionSheetWithOptions: (
          _options: object,
          _failed: unknown,
          done: (isTaken: boolean) => void,
        ) => app.soon(() => done(isTaken)),
      },
    },
  }));
  await phone.tap(button);
  // Takes the first argument of whichever of the two was called; with no call at all the
  // destructuring throws.
  const [[offered]] = phone.calls(/^RNShare\.open|showShareActionSheet/);
  expect(offered).toMatchObject({
    url: isAndroid ? 'file:///cache/recibo.pdf' : expect.stringContaining('recibo.pdf'),
    subject: 'Recibo',
    message: 'Tu recibo',
  });
  expect(logOf(phone)).toBe(logs);
});
