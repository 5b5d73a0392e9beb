import { Directory, File, Paths } from 'expo-file-system';
import { scheduleNotificationAsync } from 'expo-notifications';
import { withTimeLimit } from '../timeLimits';
import type { Pictures } from './picturesContract';

/** iOS shows one picture, small beside the text and large when it is opened, and takes it from a file only. */
export const pictures: Pictures = {
  show: async ({ largeIconUrl = '', bigPictureUrl }, plain) => {
    // Its server names the file, which replaces whatever has that name.
    const folder = new Directory(Paths.cache, 'notifications', 'pictures');
    folder.create({ intermediates: true, idempotent: true });
    const download = File.downloadFileAsync(bigPictureUrl || largeIconUrl, folder, { idempotent: true });
    const { uri } = await withTimeLimit('notificationPicture', download);
    const attachments = [{ identifier: 'picture', url: uri, type: null }];
    await scheduleNotificationAsync({ ...plain, content: { ...plain.content, attachments } });
  },
  // They are opened like all others.
  onOpened: () => () => {},
};
