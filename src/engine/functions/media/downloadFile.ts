import type { Files } from '../../../platform/contracts';
import { messageOf, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** Saves a file on the device and hands on where it lies. */
export const downloadFile =
  (
    files: Pick<Files, 'download' | 'requestAccess'>,
  ): FunctionType<'url', 'successProcess' | 'errorProcess'> =>
  async ({ functionId, entryVars: { url }, callbacks, executeProcesses }) => {
    let path: string;
    try {
      const address = new URL(textOf(url));
      const hasAccess = await files.requestAccess({
        title: 'Access to your files',
        message: 'To save your file in our servers the application needs to access your files',
      });
      if (!hasAccess) throw new Error('No permissions to access');
      path = await files.download(address.href, getFileName(address));
    } catch (error) {
      return executeProcesses(functionId, callbacks.errorProcess, messageOf(error));
    }
    return executeProcesses(functionId, callbacks.successProcess, path);
  };

/** The last part of the address. Whatever could lead out of the folder is taken out: servers choose this name. */
export function getFileName({ pathname }: URL): string {
  const name = safelyDecode(pathname).split(/[/\\]/).findLast(Boolean) ?? '';
  // biome-ignore lint/suspicious/noControlCharactersInRegex: no file system takes them
  const usable = name.replace(/[:*?"<>|\u0000-\u001f]/g, '');
  return usable.replace(/^\.+/, '') || 'download';
}

function safelyDecode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
