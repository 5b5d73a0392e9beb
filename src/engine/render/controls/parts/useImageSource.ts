import { useContext } from 'react';
import { valueIsFilledText, valueIsRecord, valueIsString } from '../../../core/values';
import { RenderContext } from '../../contexts';

/** What the image element draws for an address or a {fileName} of the app's own; nothing for anything else. */
export function useImageSource(image: unknown): { uri: string } | number | undefined {
  const { imageStaticSourcesByFileName } = useContext(RenderContext);
  if (valueIsFilledText(image)) return { uri: image };
  return valueIsRecord(image) && valueIsString(image.fileName)
    ? imageStaticSourcesByFileName[image.fileName]
    : undefined;
}
