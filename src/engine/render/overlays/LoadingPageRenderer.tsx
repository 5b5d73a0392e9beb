/*
 * Covers the screen with a looping animation and, once a wait has run too long, adds a text and a
 * way out. One local flag, isLate, drives both the extra controls and what the screen reader is
 * told. A timer started on mount sets that flag, and the close button asks the processor's root to
 * take the loader away.
 */
import { useContext, useEffect, useState } from 'react';
import { AccessibilityInfo, StyleSheet } from 'react-native';
import loaderAnimation from '../../../assets/animations/loader.json';
import { afterTimeInFront, timeLimits } from '../../../platform/timeLimits';
import { RenderContext } from '../contexts';
import { buttonLetters } from '../style/style';
import { useAppColors } from '../style/useAppColors';

const words = { loading: 'Cargando', late: 'Está tardando más de lo normal.', close: 'Cerrar' };

/** Covers the pages while steps are at work: nothing half filled is seen and nothing is pressed twice. */
export function LoadingPageRenderer({ src }: { src?: string }) {
  const { Render, functions } = useContext(RenderContext);
  const colors = useAppColors();
  // Goes from false to true once and never back: a loader that is mounted anew starts the wait
  // again.
  const [isLate, setLate] = useState(false);
  // The empty dependency list starts one wait per mount, so a redraw or a changed src doesn't
  // prolong it.
  useEffect(() => afterTimeInFront(timeLimits.loader, () => setLate(true)), []);
  // Speaks on mount and once more when isLate turns true, since the texts on screen aren't
  // announced otherwise.
  useEffect(() => AccessibilityInfo.announceForAccessibility(isLate ? words.late : words.loading), [isLate]);
  // Only reachable after the wait, because the button is drawn with the late text.
  const close = () => functions.processor.root.setIsLoadingPageOpened({ isOpened: false });

  return (
    <Render.View style={[StyleSheet.absoluteFill, styles.ground]} accessibilityViewIsModal>
      <Render.View
        style={styles.animation}
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel={words.loading}
      >
        {/* A bare file name stands for the animation that ships with the app. */}
        <Render.Lottie
          visible
          loop
          src={src?.startsWith('http') ? src : undefined}
          source={loaderAnimation}
        />
      </Render.View>
      {isLate && (
        <>
          <Render.Text style={{ ...styles.text, color: colors.text }}>{words.late}</Render.Text>
          <Render.TouchableOpacity style={styles.button} accessibilityLabel={words.close} onPress={close}>
            <Render.Text {...buttonLetters} style={{ ...styles.label, color: colors.main }}>
              {words.close}
            </Render.Text>
          </Render.TouchableOpacity>
        </>
      )}
    </Render.View>
  );
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255, 255, 255, 0.99)' },
  animation: { width: 140, height: 140 },
  text: { fontSize: 15, marginTop: 16, textAlign: 'center' },
  button: { minHeight: 48, paddingHorizontal: 24, justifyContent: 'center' },
  label: { fontSize: 15, fontWeight: 'bold' },
});
