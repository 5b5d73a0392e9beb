import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import type { Files } from '../contracts';
import { closedPicker } from './closedPicker';
import { download } from './download';
import { requestAccess } from './fileAccess';
import { contentTypes } from './fileKinds';
import { coverBox } from './imageSize';

interface Picked {
  canceled: boolean;
  assets: { uri: string }[] | null;
}

/** An iPhone would open a second gallery over the first, which then answers neither its photos nor "Cancelar". */
const quickPressMs = 500;

let opened = 0;
let openedAt = 0;
let stillOpen = 0;
let lastToDeliver = 0;

/** A photo may come from the cloud, and whoever has picked one in a later picker meanwhile has given it up. */
async function pick(open: () => Promise<Picked>): Promise<string[]> {
  const now = Date.now();
  if (Math.abs(now - openedAt) < quickPressMs) throw closedPicker();
  openedAt = now;
  opened += 1;
  stillOpen += 1;
  const picker = opened;
  try {
    const { canceled, assets } = await open();
    if (!canceled && assets && picker > lastToDeliver) {
      lastToDeliver = picker;
      return assets.map(({ uri }) => uri);
    }
  } catch (error) {
    // The second of two quick presses finds the picker open.
    const isSecondPress = (error as { code?: string }).code === 'ERR_PICKING_IN_PROGRESS';
    if (!isSecondPress && picker > lastToDeliver) throw error;
  } finally {
    stillOpen -= 1;
  }
  throw closedPicker();
}

export const files = {
  pickImages: ({ multiple }) =>
    pick(() => launchImageLibraryAsync({ mediaTypes: ['images'], allowsMultipleSelection: multiple })),
  pickDocuments: ({ type, multiple }) => pick(() => getDocumentAsync({ type: contentTypes[type], multiple })),
  isPicking: () => stillOpen > 0,

  getInfo: async (uri) => {
    const file = new File(uri.startsWith('/') ? `file://${uri}` : uri);
    if (!file.exists) throw new Error(`There is no file ${uri}`);
    return { uri: file.uri, bytes: file.size, contentType: file.type || undefined };
  },

  resizeImage: async ({ uri, width, height }) => {
    const original = await ImageManipulator.manipulate(uri).renderAsync();
    const resized = await ImageManipulator.manipulate(original)
      .resize(coverBox(original, { width, height }))
      .renderAsync();
    const { uri: saved } = await resized.saveAsync({ format: SaveFormat.PNG, compress: 1 });
    // On a full phone, Android's library gives what it could write, and no error.
    const ending = (await new File(saved).bytes()).slice(-8, -4);
    if (String.fromCharCode(...ending) !== 'IEND') throw new Error(`${saved} was cut short`);
    return { uri: saved };
  },

  download,
  requestAccess,
} satisfies Files;
