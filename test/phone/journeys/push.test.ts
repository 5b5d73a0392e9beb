/*
 * Follows messages from the backend to the page they belong to, with the app in front, behind
 * another app, closed, or woken without a screen. The shared start waits for the dashboard and
 * settles before a peer sends anything. Some tests run with the local backend's own delivery,
 * others with a project's build and a played Cloud Messaging, whose answers a test can change
 * between two starts. A test closes or leaves the app before the step that should bring it back.
 */
import { randomUUID } from 'node:crypto';
import { describe, expect, test } from 'vitest';
import { processes } from '../../../src/app/definition/processes';
import { settings } from '../../../src/settings';
import { playCloudMessaging } from '../modules/cloudMessaging';
import type { Play } from '../modules/play';
import { projectBuild } from '../projectBuild';
import { os, type PhoneOptions, startPhone } from '../start';

const email = 'activo@example.com';
const [title, notice] = ['Mantenimiento', 'El domingo no habrá servicio.'];

async function startAtWork(build: PhoneOptions = {}) {
  const started = await startPhone({ ...build, signedInAs: email });
  await started.phone.see('Esta Semana');
  await started.phone.settle();
  return started;
}

describe.each([
  { from: 'the local backend', build: {} },
  { from: 'Cloud Messaging', build: projectBuild },
])('a message from $from', ({ build }) => {
  test('is shown in front, and leaves the page alone until it is tapped', async () => {
    const { phone, peer } = await startAtWork(build);
    const message = '¿Mañana a las diez?';
    await peer.chat(email, message);
    expect((await phone.seeNotification('Nuevo mensaje')).content.body).toBe(message);
    // Without this pause the next check could pass merely because the page had not had time to
    // change.
    await phone.settle();
    expect(phone.shows(message)).toBe(false);

    await phone.tapNotification('Nuevo mensaje');
    await phone.see(message);
  });

  test('that comes behind another app opens its page on the return', async () => {
    const { phone, peer } = await startAtWork(build);
    await phone.leave();
    await peer.notice(title, notice);
    await phone.settle();
    // Nothing is tapped here: returning to the app is enough to open the page.
    await phone.open();
    await phone.see(notice);
  });
});

test('a tap on a notification starts the closed app on its page', async () => {
  const { phone, peer } = await startAtWork();
  await peer.notice(title, notice);
  await phone.seeNotification(title);
  phone.close();
  await phone.tapNotification(title);
  await phone.see(notice);
});

test("an applicant's phone hears of the approval, whose tap starts the closed app on the hours", async () => {
  const { phone, peer } = await startPhone({ signedInAs: 'pendiente@example.com' });
  await phone.see('¡Contáctanos!');
  await phone.settle();
  await peer.approve();
  await phone.seeNotification('Solicitud aprobada');
  phone.close();
  await phone.tapNotification('Solicitud aprobada');
  await phone.see('Horario de disponibilidad');
  await phone.settle();
  // Checked again after settling, so a page that opens and is then replaced by another start page
  // fails.
  expect(phone.shows('Horario de disponibilidad')).toBe(true);
});

test('a message that the local backend kept for the closed app opens its page at the next start', async () => {
  const { phone, peer } = await startAtWork();
  phone.close();
  await peer.notice(title, notice);
  await phone.open();
  await phone.see(notice);
});

test('who refuses notifications is told so once on each phone, and gets them once they are allowed', async () => {
  // The played module reads this variable at each call, so a new value counts without another
  // set-up.
  let permission = 0;
  const modules: Play = (app) => {
    const played = playCloudMessaging(app);
    played.native!.RNFBMessagingModule.hasPermission = async () => permission;
    return played;
  };
  const { phone, peer } = await startPhone({ ...projectBuild, modules, signedInAs: email });
  await phone.see('No hay permisos');
  // The first text on the screen is the alert's title, so the alert lies in front.
  expect(phone.texts()[0]).toBe('Notificaciones');
  phone.close();
  await phone.open();
  await phone.see('Esta Semana');
  await phone.settle();
  expect(phone.shows('No hay permisos')).toBe(false);

  await phone.leave();
  // Changed while the app is away, as a user would do in the system's settings.
  permission = 1;
  await phone.open();
  await peer.chat(email, '¿Mañana?');
  await phone.seeNotification('Nuevo mensaje');
});

test("a project's build without its service file logs that, and alerts nobody", async () => {
  const logged = /Cloud Messaging could not start/;
  // Only the bundle of the project's build is passed on, without its other options. The fault has
  // to be announced as expected, and the last check wants exactly this one.
  const { phone } = await startAtWork({ bundle: projectBuild.bundle, expectedFaults: [logged] });
  expect(phone.shows('No hay permisos')).toBe(false);
  expect([...phone.device.faults]).toEqual([expect.stringMatching(logged)]);
});

test.runIf(os === 'android')(
  'woken without a screen, the app keeps a message for its next start',
  async () => {
    const { phone, peer } = await startAtWork(projectBuild);
    phone.close();
    await peer.notice(title, notice);
    // The app is closed again after waking, so the message can reach the last start only by having
    // been kept.
    await phone.wake();
    phone.close();
    await phone.open();
    await phone.see(notice);
  },
);

test.runIf(os === 'android')(
  'messages make room for the next ones on a phone that nobody tidies',
  async () => {
    const { phone, peer } = await startAtWork(projectBuild);
    const { notifications } = phone.device;
    // As Cloud Messaging does while the app isn't in front.
    const showOthers = () => {
      while (notifications.length < 24)
        notifications.push({ identifier: randomUUID(), content: {}, trigger: null });
    };
    // Filling up to 24 leaves the messages of the loop a crowded list to arrive in.
    showOthers();
    for (const body of ['¿Mañana?', '¿A las diez?']) {
      await peer.chat(email, body);
      // Waiting for each text in last place makes sure that one message has arrived before the
      // next is sent.
      await phone.until(() => notifications.at(-1)?.content.body === body);
    }
    await phone.leave();
    showOthers();
    await peer.notice(title, notice);
    // The list was filled to 24 again after the app was left, so it has to shrink to 20 although
    // the app isn't in front.
    await phone.until(() => notifications.length === 20);
  },
);

test.runIf(os === 'android')(
  'a message that comes while a receipt is chosen leaves the form alone',
  async () => {
    let choose = () => {};
    const getDocumentAsync = () =>
      new Promise((resolve) => {
        // The promise stays open until the test calls choose, which keeps the app waiting for a
        // document while the message comes.
        choose = () => resolve({ canceled: true, assets: null });
      });
    const { phone, peer } = await startAtWork({
      modules: () => ({ expo: { ExpoDocumentPicker: { getDocumentAsync } } }),
    });
    await phone.tap('Suscripción');
    await phone.tap('Recargar');
    await phone.type('00254', '71830');
    await phone.tap(/^Adjuntar o tomar/);
    await phone.tap('Adjuntar imagen');
    // The list of documents is another app.
    await phone.leave();
    await peer.notice(title, notice);
    await phone.settle();
    // The choice ends as cancelled before the app returns, so the form comes back without a
    // receipt. The number typed earlier must still be there.
    choose();
    await phone.open();
    await phone.tap('Cancelar');
    await phone.see('71830');
  },
);

describe.runIf(os === 'ios')('a tap on a message that the app never heard of opens its page', () => {
  const { projectId, appId } = settings;
  const params = { projectId, appId, appProcessId: processes.adminNotice.id };
  // The parameters travel as one JSON string inside the data, not as separate fields.
  const data = { notificationParams: JSON.stringify(params) };
  const adminNotice = 'Tus clientes reciben un aviso en cuanto confirmas.';

  test('as Cloud Messaging tells the closed app', async () => {
    let tapped: object | undefined;
    const modules: Play = (app) => playCloudMessaging(app, tapped);
    const { phone } = await startAtWork({ ...projectBuild, modules });
    phone.close();
    // Set after the first start, so that start sees no tapped message and the next one does.
    tapped = { data };
    await phone.open();
    await phone.see(adminNotice);
  });

  test.each(['closed', 'behind another app'])('as the system tells the app that was %s', async (where) => {
    const { phone } = await startAtWork(projectBuild);
    if (where === 'closed') phone.close();
    else await phone.leave();
    // The notification is handed straight to the opening app. No message was sent before, so the
    // app has nothing of its own to match it with.
    await phone.open({ identifier: 'push', content: {}, trigger: { type: 'push', payload: data } });
    await phone.see(adminNotice);
  });
});
