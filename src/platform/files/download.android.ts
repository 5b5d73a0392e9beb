import type { Files } from '../contracts';

/** Through the system's download manager, which shows its notice and saves where people look for downloads. */
export const download: Files['download'] = async (url, { name, contentType }) => {
  // Loaded when it is needed: most sessions never download.
  const { config, fs }: typeof import('react-native-blob-util').default =
    require('react-native-blob-util').default;

  // The manager would choose another name beside a file that is there, and the library would answer with the old one.
  const pathOf = (fileName: string) => `${fs.dirs.LegacyDownloadDir}/${fileName}`;
  let path = pathOf(name);
  for (let copy = 1; await fs.exists(path); copy++)
    path = pathOf(name.replace(/(\.[^.]*)?$/, ` (${copy})$1`));

  const saved = await config({
    fileCache: true,
    addAndroidDownloads: {
      useDownloadManager: true,
      notification: true,
      title: 'Downloading',
      description: name,
      path,
      ...(contentType && { mime: contentType }),
    },
  }).fetch('GET', url);
  return saved.path();
};
