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

vi.useFakeTimers({ toFake: ['Date'] });

test.each([
  { pause: 1000, order: [0, 1], gives: [['photo 0'], ['photo 1']] },
  // Photos may come from the cloud: the one chosen last counts.
  { pause: 1000, order: [1, 0], gives: [closedPicker(), ['photo 1']] },
  // The second of two quick presses opens none.
  { pause: 300, order: [0], gives: [['photo 0'], closedPicker()] },
])('of two pickers, $pause ms apart, the photos come in the order $order', async (row) => {
  arrive.length = 0;
  const picks = [10_000, row.pause].map((pause) => {
    vi.advanceTimersByTime(pause);
    return files.pickImages({ multiple: false }).catch((error) => error);
  });
  for (const picker of row.order) {
    arrive[picker]();
    await picks[picker];
  }
  expect(await Promise.all(picks)).toEqual(row.gives);
});
