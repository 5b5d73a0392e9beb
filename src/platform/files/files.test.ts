import { expect, test, vi } from 'vitest';
import { closedPicker } from './closedPicker';
import { files } from './files';

/** By picker, in the order in which they were opened: has its photo arrive. */
const arrive = vi.hoisted(() => [] as (() => void)[]);

vi.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: () => {
    const assets = [{ uri: `photo ${arrive.length}` }];
    return new Promise((resolve) => arrive.push(() => resolve({ canceled: false, assets })));
  },
}));
vi.mock('expo-document-picker', () => ({}));
vi.mock('expo-file-system', () => ({}));
vi.mock('expo-image-manipulator', () => ({}));
vi.mock('./download', () => ({ download: undefined }));
vi.mock('./fileAccess', () => ({ requestAccess: undefined }));

test.each([
  { order: [0, 1], gives: [['photo 0'], ['photo 1']] },
  { order: [1, 0], gives: [closedPicker(), ['photo 1']] },
])('of two photos that come from the cloud in the order $order, the one chosen last counts', async (row) => {
  arrive.length = 0;
  const picks = [0, 1].map(() => files.pickImages({ multiple: false }).catch((error) => error));
  for (const picker of row.order) {
    arrive[picker]();
    await picks[picker];
  }
  expect(await Promise.all(picks)).toEqual(row.gives);
});
