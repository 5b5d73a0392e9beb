/*
 * Draws a looping loader above a centred message on white, in the theme's primary text colour; it
 * keeps no state and stays for as long as its parent renders it.
 */
import { StyleSheet } from 'react-native';
import loaderAnimation from '../../../assets/animations/loader.json';
import { Render } from '../../../components/atoms';
import { PreviewerTheme } from './previewerTheme';

/** A full-screen waiting page. */
export const PreviewerPageSplash = ({ message }: { message: string }) => (
  <Render.View style={styles.page}>
    <Render.View style={styles.animation}>
      <Render.Lottie visible loop source={loaderAnimation} />
    </Render.View>
    <Render.Text style={styles.message}>{message}</Render.Text>
  </Render.View>
);

/**
 * The fixed box keeps the animation's size independent of the message's length.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#ffffff' },
  animation: { width: 200, height: 200 },
  message: { textAlign: 'center', fontWeight: 'bold', color: PreviewerTheme.colors.primary.text },
});
