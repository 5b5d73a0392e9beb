/*
 * Sends messages with pictures through the backend's own callable and checks what the phone makes
 * of them. A shared helper starts the phone, waits for the dashboard, sends the message from a
 * second connection and lets the phone settle, so each test looks at a finished result. iOS is
 * checked for an attached file, Android for the call to Notifee and the tap that follows.
 */
import { expect, test } from 'vitest';
import { connect } from '../../../local-backend/testClient';
import { processes } from '../../../src/app/definition/processes';
import { settings } from '../../../src/settings';
import type { Play } from '../modules/play';
import { os, startPhone } from '../start';

const professional = 'activo@example.com';
/** The played phones know the backend by this address, whichever port the settings name. */
const backend = 'http://127.0.0.1:9000';
const pictures = {
  largeIconUrl: `${backend}/tiles/1/0/0.png`,
  bigPictureUrl: `${backend}/tiles/1/0/1.png`,
};

/** A phone on which the app has got a message with this content. */
async function receive(content: object, modules?: Play) {
  const { phone, backendUrl } = await startPhone({ signedInAs: professional, modules });
  await phone.see(/^Citas para el mes/);
  const { call } = await connect({ url: backendUrl, port: Number(new URL(backendUrl).port) }, professional);
  const message = {
    targetUserEmail: professional,
    displayNotification: true,
    title: 'Hola',
    body: 'Mira',
  };
  // The content is spread last, so a test can add fields or replace the defaults.
  expect(await call('generateCloudMessage', { ...message, ...content })).toMatchObject({ success: true });
  await phone.settle();
  return phone;
}

test.runIf(os === 'ios')('the picture is attached as a file', async () => {
  const phone = await receive(pictures);
  const { content } = await phone.seeNotification('Hola');
  // The file's name ends like the address of the big picture, not like that of the large icon.
  expect(content).toMatchObject({ attachments: [{ url: 'file:///cache/notifications/pictures/1.png' }] });
});

test.runIf(os === 'android')(
  'both pictures are shown, and a tap starts the process of the message',
  async () => {
    const NotifeeApiModule = {
      displayNotification: async () => {},
      getInitialNotification: async () => null,
    };
    const phone = await receive({ ...pictures, appProcessId: processes.adminNotice.id }, () => ({
      native: { NotifeeApiModule },
    }));
    const [[notification]] = phone.calls('NotifeeApiModule.displayNotification');
    expect(notification).toMatchObject({
      title: 'Hola',
      android: {
        channelId: settings.notificationChannel,
        largeIcon: pictures.largeIconUrl,
        style: { picture: pictures.bigPictureUrl },
      },
    });
    // The message went through Notifee alone, so it must not appear a second time in the phone's
    // own list.
    expect(phone.device.notifications).toEqual([]);

    const press = 1;
    // The event carries the very notification that the app built, so the page opens from what the
    // app itself put into it.
    phone.app.emit('app.notifee.notification-event', { type: press, detail: { notification } });
    await phone.see('Bienvenida a Tarvelio');
  },
);

test("a picture that can't be shown doesn't cost the message", async () => {
  const phone = await receive({ bigPictureUrl: `${backend}/gone.png` });
  expect((await phone.seeNotification('Hola')).content).not.toHaveProperty('attachments');
});
