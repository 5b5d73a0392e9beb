import { File, Paths } from 'expo-file-system';
import type { PhoneServices } from '../contracts';

/** What another app has lent can't be passed on; a copy of it can. */
async function copyOf(url: string): Promise<string> {
  const original = new File(url);
  const copy = new File(Paths.cache, original.name);
  await original.copy(copy, { overwrite: true });
  return copy.uri;
}

/** React Native's own sheet takes no file on Android, and doesn't tell when the user gives up. */
export const share: PhoneServices['share'] = async ({ url, title, message }) => {
  // Loaded when it is needed: most sessions never share.
  const Share: typeof import('react-native-share').default = require('react-native-share').default;
  const { success } = await Share.open({
    url: url.startsWith('content://') ? await copyOf(url) : url,
    title,
    subject: title,
    message,
    failOnCancel: false,
  });
  return success ? 'shared' : 'dismissed';
};
