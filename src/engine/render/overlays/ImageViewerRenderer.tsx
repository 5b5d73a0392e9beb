/*
 * Draws a full-screen pager over a list of picture addresses, with a close button above it. The
 * addresses come in through the context record, while the page on show is local state that the
 * pager reports back. Closing goes through the processor's root, so the viewer leaves only when
 * its record says so.
 */
import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ImageViewerContext } from '../../core/model';
import { RenderContext } from '../contexts';

/** Pictures over the whole screen, one at a time. */
export function ImageViewerRenderer({ imageViewerContext }: { imageViewerContext: ImageViewerContext }) {
  const { Render, functions } = useContext(RenderContext);
  // OverlayLayer mounts the viewer only while it is open, so each opening starts at the first
  // picture.
  const [index, setIndex] = useState(0);
  const close = () => functions.processor.root.openImageViewer({ isOpened: false });
  // Missing urls give an empty pager.
  const pages = (imageViewerContext.urls ?? []).map((uri) => ({
    id: uri,
    page: <Render.Image source={{ uri }} resizeMode="contain" style={styles.image} />,
  }));
  return (
    <Render.View style={[StyleSheet.absoluteFill, styles.ground]} accessibilityViewIsModal>
      <Render.StatusBar barStyle="light-content" />
      <Render.AnimatedFlatList data={pages} index={index} onPageSelected={setIndex} />
      <Render.SafeAreaView style={StyleSheet.absoluteFill}>
        <Render.TouchableOpacity style={styles.close} accessibilityLabel="Cerrar" onPress={close}>
          <Render.SvgIcon name="close" size={28} color="white" />
        </Render.TouchableOpacity>
      </Render.SafeAreaView>
    </Render.View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: 'black' },
  image: { width: '100%', height: '100%' },
  close: { position: 'absolute', top: 10, right: 20, padding: 10 },
});
