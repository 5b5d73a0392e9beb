import type { Files } from '../../../platform/contracts';
import { withTimeLimit } from '../../../platform/timeLimits';
import { messageOf, textOf } from '../../core/values';
import type { FunctionType } from '../contract';

/** Saves a file on the device and hands on where it lies. */
export const downloadFile =
  (
    files: Pick<Files, 'download' | 'requestAccess'>,
  ): FunctionType<'url', 'successProcess' | 'errorProcess'> =>
  async ({ entryVars: { url }, report }) => {
    let path: string;
    try {
      const address = new URL(textOf(url));
      const hasAccess = await files.requestAccess({
        title: 'Access to your files',
        message: 'To save your file in our servers the application needs to access your files',
      });
      if (!hasAccess) throw new Error('No permissions to access');
      const contentType = await getContentType(address.href);
      path = await files.download(address.href, { name: getFileName(address, contentType), contentType });
    } catch (error) {
      return report('errorProcess', messageOf(error));
    }
    return report('successProcess', path);
  };

/** Reads the head of the answer only. */
async function getContentType(url: string): Promise<string | undefined> {
  const end = new AbortController();
  try {
    const { ok, status, headers } = await withTimeLimit('request', fetch(url, { signal: end.signal }));
    if (!ok) throw new Error(`Can't download the file: ${status}`);
    return headers.get('Content-Type')?.split(';')[0].trim();
  } finally {
    end.abort();
  }
}

/** Uploaded files are named by an id alone, and without an ending no app offers to open them. */
const endings = new Map([
  ['application/pdf', '.pdf'],
  ['audio/mpeg', '.mp3'],
  ['image/jpeg', '.jpg'],
  ['image/png', '.png'],
  ['text/plain', '.txt'],
  ['video/mp4', '.mp4'],
]);

/** The last part of the address. Whatever could lead out of the folder is taken out: servers choose this name. */
function getFileName({ pathname }: URL, contentType = ''): string {
  const name = safelyDecode(pathname).split(/[/\\]/).findLast(Boolean) ?? '';
  // biome-ignore lint/suspicious/noControlCharactersInRegex: no file system takes them
  const usable = name.replace(/[:*?"<>|\u0000-\u001f]/g, '').replace(/^\.+/, '') || 'download';
  return usable.includes('.') ? usable : usable + (endings.get(contentType) ?? '');
}

function safelyDecode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
