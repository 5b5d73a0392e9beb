import { useContext } from 'react';
import { type ImageStyle, StyleSheet } from 'react-native';
import { valueIsFilledText } from '../../../core/values';
import { RenderContext } from '../../contexts';
import { useImageSource } from './useImageSource';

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
  return (
    <Render.Image
      source={source}
      resizeMode={valueIsFilledText(resizeMode) ? resizeMode : undefined}
      style={StyleSheet.flatten([StyleSheet.absoluteFill, corners])}
    />
  );
}
