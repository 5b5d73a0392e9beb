/*
 * Saves into the app's document folder; idempotent lets a repeated name overwrite the older file.
 */
import { File, Paths } from 'expo-file-system';
import type { Files } from '../contracts';

export const download: Files['download'] = async (url, { name }) => {
  const file = await File.downloadFileAsync(url, new File(Paths.document, name), { idempotent: true });
  return file.uri;
};
