import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { valueIsRecord, valueIsString } from '../core/values';
import { RenderContext } from './contexts';

/** What the image element draws for an address or a {fileName} of the app's own; nothing for anything else. */
export function useImageSource(image: unknown): { uri: string } | number | undefined {
  const { imageStaticSourcesByFileName } = useContext(RenderContext);
  if (valueIsString(image)) return image ? { uri: image } : undefined;
  return valueIsRecord(image) && valueIsString(image.fileName)
    ? imageStaticSourcesByFileName[image.fileName]
    : undefined;
}

/** Fills the box that it stands in, behind the children that follow it. */
export function BackgroundImage({ image, resizeMode }: { image: unknown; resizeMode: unknown }) {
  const { Render } = useContext(RenderContext);
  const source = useImageSource(image);
  if (source === undefined) return null;
  const mode = valueIsString(resizeMode) && resizeMode ? resizeMode : undefined;
  return <Render.Image source={source} resizeMode={mode} style={StyleSheet.absoluteFill} />;
}
