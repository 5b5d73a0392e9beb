import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

/**
 * A vector image from an address. It is drawn as a picture, never as markup of
 * the page: a file from outside could carry scripts.
 */
export function SvgImage({ src }: { src?: string }) {
  if (!src) return null;
  return <Image source={{ uri: src }} style={styles.image} contentFit="contain" cachePolicy="memory-disk" />;
}

const styles = StyleSheet.create({ image: { width: '100%', height: '100%' } });
