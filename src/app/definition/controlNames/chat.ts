import { box, button, field, picture, words } from './kinds';

/** The controls of the chats and notices that steps fill, show and hide. */

export const chats = {
  list: box('8062a490-a39e-11ea-a3e6-c5f386f261a7'),
  empty: box('6179e488-a39e-11ea-a3e6-c5f386f261a7'),
};

/** The sample row of the chats, like the two below: every row is a copy of it. */
export const chatRow = {
  row: '8062a492-a39e-11ea-a3e6-c5f386f261a7',
  photoColumn: '8062a493-a39e-11ea-a3e6-c5f386f261a7',
  photo: 'a64dd3a0-a39e-11ea-a3e6-c5f386f261a7',
  wordsColumn: '9fb23cc0-a39e-11ea-a3e6-c5f386f261a7',
  name: 'c24d5670-a39e-11ea-a3e6-c5f386f261a7',
  lastWords: 'c9035320-a39e-11ea-a3e6-c5f386f261a7',
};

/** What stands for a client without a photo. */
export const noPhoto = {
  inList: { fileName: 'ph3A9x2NkFPXGML5BVy1CH.png' },
  inChat: { fileName: 'b14uJFWxmAz2j8dGPzHkHo.png' },
};

/** One conversation. */
export const chat = {
  photo: picture('378e2610-47dd-11ec-aa01-31e476594237'),
  client: words('1a9db390-47dd-11ec-aa01-31e476594237'),
  list: box('e44077b8-a39b-11ea-9531-cdc6d8353fdb'),
  empty: box('e44077bd-a39b-11ea-9531-cdc6d8353fdb'),
  message: field('e4409ec2-a39b-11ea-9531-cdc6d8353fdb'),
  send: button('e4409ec4-a39b-11ea-9531-cdc6d8353fdb'),
};

export const messageRow = {
  row: 'e44077ba-a39b-11ea-9531-cdc6d8353fdb',
  side: 'e44077bb-a39b-11ea-9531-cdc6d8353fdb',
  bubble: '67ff9ee0-a39d-11ea-a3e6-c5f386f261a7',
  words: 'e44077bc-a39b-11ea-9531-cdc6d8353fdb',
};

export const notices = {
  list: box('9ef3fd0b-0f3b-11ec-bb4b-dbc69a2afc09'),
  empty: box('1c068a90-1515-11ec-86ee-43649ba65562'),
};

export const noticeRow = {
  title: '9ef3fd0f-0f3b-11ec-bb4b-dbc69a2afc09',
  words: '9ef3fd10-0f3b-11ec-bb4b-dbc69a2afc09',
  time: '9ef3fd11-0f3b-11ec-bb4b-dbc69a2afc09',
};
