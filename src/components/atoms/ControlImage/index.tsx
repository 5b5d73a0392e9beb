import { Image, ImageBackground, type ImageContentFit, type ImageSource } from 'expo-image';
import { type ReactNode, useMemo } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  ImageBackground as PlainImageBackground,
  StyleSheet,
} from 'react-native';
import type { AccessibilityProps } from '../accessibility';

interface ControlImageProps extends AccessibilityProps {
  /** An image of the app's own, or an address record such as {uri}. Anything else shows nothing. */
  source?: unknown;
  resizeMode?: string;
  style?: ImageStyle;
  /** Drawn over the image. */
  children?: ReactNode;
  onError?: () => void;
}

const fits: Record<string, ImageContentFit> = {
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
};

/** An image is asked for once per address and then comes from the device. */
export function ControlImage({
  source,
  resizeMode = 'cover',
  style,
  children,
  onError,
  ...rest
}: ControlImageProps) {
  const drawn = useMemo(() => drawableSource(source), [source]);
  // Pictures say nothing to a screen reader unless they are given words.
  const accessibility = { accessible: Boolean(rest.accessibilityLabel), ...rest };

  if (resizeMode === 'repeat') {
    return (
      <PlainImageBackground
        {...accessibility}
        source={drawn as ImageSourcePropType}
        resizeMode="repeat"
        style={style}
        onError={onError}
      >
        {children}
      </PlainImageBackground>
    );
  }
  const image = {
    ...accessibility,
    source: drawn,
    contentFit: fits[resizeMode] ?? 'cover',
    cachePolicy: 'memory-disk',
    priority: 'high',
    onError,
  } as const;
  if (!children) return <Image {...image} style={style} />;
  return (
    <ImageBackground {...image} style={style} imageStyle={StyleSheet.absoluteFill}>
      {children}
    </ImageBackground>
  );
}

function drawableSource(source: unknown): number | ImageSource | null {
  if (typeof source === 'number') return source;
  return typeof source === 'object' && !Array.isArray(source) ? source : null;
}
