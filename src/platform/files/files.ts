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

const addressesOf = ({ canceled, assets }: { canceled: boolean; assets: { uri: string }[] | null }) => {
  if (canceled || !assets) throw closedPicker();
  return assets.map(({ uri }) => uri);
};

/** The second of two quick presses finds the picker open. */
const ignoreSecondPress = (error: { code?: string }) => {
  throw error.code === 'ERR_PICKING_IN_PROGRESS' ? closedPicker() : error;
};

export const files = {
  pickImages: async ({ multiple }) =>
    addressesOf(await launchImageLibraryAsync({ mediaTypes: ['images'], allowsMultipleSelection: multiple })),
  pickDocuments: async ({ type, multiple }) =>
    addressesOf(await getDocumentAsync({ type: contentTypes[type], multiple }).catch(ignoreSecondPress)),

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
    const saved = await resized.saveAsync({ format: SaveFormat.PNG, compress: 1 });
    return { uri: saved.uri };
  },

  download,
  requestAccess,
} satisfies Files;
