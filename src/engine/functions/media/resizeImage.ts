/*
 * Checks the path, then the width, then the height, and only then asks the platform for the copy.
 * The first failure ends the step as a text in onError, whether it comes from the input or from
 * the resizing.
 */
import type { Files } from '../../../platform/contracts';
import { getNumberFromUnknown, messageOf } from '../../core/values';
import type { FunctionType } from '../contract';

const largest = 5000;

function sideOf(name: string, value: unknown): number {
  // A missing, empty or zero side becomes 256, while a text that is no number throws.
  const pixels = getNumberFromUnknown(value || 256);
  if (pixels > largest) throw new Error(`${name} must be less than ${largest} px`);
  return pixels;
}

/** Writes a smaller copy that just fills the box, proportions kept and uncropped: a receipt has to keep its amount. */
export const resizeImage =
  (files: Pick<Files, 'resizeImage'>): FunctionType<'path' | 'width' | 'height', 'onResizer' | 'onError'> =>
  async ({ entryVars: { path, width, height }, report }) => {
    let resized: { uri: string };
    try {
      if (typeof path !== 'string') throw new Error('Image path required');
      const box = { width: sideOf('Width', width), height: sideOf('Height', height) };
      resized = await files.resizeImage({ uri: path, ...box });
    } catch (error) {
      return report('onError', messageOf(error));
    }
    return report('onResizer', resized);
  };
