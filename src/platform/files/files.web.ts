/*
 * Picks, reads, saves and resizes files with what browsers offer. Picked files travel as object
 * URLs, which getInfo, download and resizeImage read back through fetch.
 */
import type { Files } from '../contracts';
import { closedPicker } from './closedPicker';
import { requestAccess } from './fileAccess';
import { contentTypes } from './fileKinds';
import { coverBox } from './imageSize';

const pick = (accept: string, multiple: boolean) =>
  new Promise<string[]>((resolve, reject) => {
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', accept, multiple });
    input.onchange = () => resolve(Array.from(input.files ?? [], (file) => URL.createObjectURL(file)));
    // The same error as from the native pickers, so callers need only one check for a user who
    // gave up.
    input.oncancel = () => reject(closedPicker());
    input.click();
  });

const read = async (uri: string): Promise<Blob> => {
  // Without this, an empty text would read the page that the app runs in.
  const response = await fetch(new URL(uri));
  if (!response.ok) throw new Error(`Can't read ${uri}: ${response.status}`);
  return response.blob();
};

export const files = {
  pickImages: ({ multiple }) => pick(contentTypes.images, multiple),
  pickDocuments: ({ type, multiple }) => pick(contentTypes[type], multiple),
  isPicking: () => false,

  getInfo: async (uri) => {
    const { size, type } = await read(uri);
    return { uri, bytes: size, contentType: type || undefined };
  },

  download: async (url, { name }) => {
    const link = document.createElement('a');
    // Read into a blob first, because browsers ignore the download name on addresses of another
    // origin.
    link.href = URL.createObjectURL(await read(url));
    link.download = name;
    link.click();
    URL.revokeObjectURL(link.href);
    return name;
  },

  resizeImage: async ({ uri, width, height }) => {
    const image = await createImageBitmap(await read(uri));
    // The canvas takes the size from coverBox: a 4000 x 3000 photo for a 600 x 600 box is drawn
    // whole at 800 x 600.
    const canvas = Object.assign(document.createElement('canvas'), coverBox(image, { width, height }));
    canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
    // toBlob reports a failure by handing over null, not by throwing.
    const resized = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/png'));
    if (!resized) throw new Error(`Can't resize ${uri}`);
    return { uri: URL.createObjectURL(resized) };
  },

  requestAccess,
} satisfies Files;
