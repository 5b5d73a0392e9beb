import { useContext } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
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

interface Props {
  image: unknown;
  resizeMode: unknown;
  /** The rounded corners of the box. */
  corners?: ImageStyle;
}

/** Fills the box that it stands in, behind the children that follow it. */
export function BackgroundImage({ image, resizeMode, corners }: Props) {
  const { Render } = useContext(RenderContext);
  const source = useImageSource(image);
  if (source === undefined) return null;
  const mode = valueIsString(resizeMode) && resizeMode ? resizeMode : undefined;
  return (
    <Render.Image
      source={source}
      resizeMode={mode}
      style={StyleSheet.flatten([StyleSheet.absoluteFill, corners])}
    />
  );
}
