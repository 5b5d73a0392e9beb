/*
 * Draws a card over a dimmed page, with texts, optional content and buttons, and fades it in when
 * it mounts. It has no open or closed state: presses only call the handlers that it was given, so
 * these have to take the dialog away. The order of `buttons` carries meaning, and their number and
 * the length of their labels decide between a row and a column. The backdrop is a sibling beneath
 * the card, not its parent, so a press on the card doesn't dismiss the dialog.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Render } from '../../../components/atoms';
import { useNativeDriver } from '../../../components/atoms/animationDriver';
import { PressShield } from '../../../components/screen/PressShield';
import { useDialogFocus } from '../page/keyboardReach';
import { buttonLetters } from '../style/style';
import { useAppColors } from '../style/useAppColors';

interface DialogButton {
  /**
   * Also the React key of each button but the main one, so those labels must differ from one
   * another.
   */
  text: string;
  onPress: () => void;
}

interface Props {
  /**
   * Names the dialog for screen readers; without it the description does. An empty title or
   * description is not drawn and leaves no gap.
   */
  title?: string;
  description?: string;
  /** The last one is the main one. */
  buttons: DialogButton[];
  /** A press beside the dialog: it closes and nothing else happens, as with the back button. */
  onDismiss: () => void;
  /** Stands between the texts and the buttons. */
  children?: ReactNode;
}

/** Labels longer than this don't fit side by side on a small phone. */
const longestLabelInRow = 14;

/** The one look of every question and message that the app puts in front of a page. */
export function Dialog({ title, description, buttons, onDismiss, children }: Props) {
  const colors = useAppColors();
  // Points at the card and not at the whole layer, so what `useDialogFocus` receives doesn't
  // include the backdrop.
  const card = useRef<View>(null);
  useDialogFocus(card, title, description);

  // Kept in a ref so that a new render goes on with the same value. Created anew each time, it
  // would restart the effect below and the dialog would fade in again at every change.
  const appearing = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(appearing, { toValue: 1, duration: 160, useNativeDriver }).start();
  }, [appearing]);
  // One value drives both movements: halfway through, the layer has an opacity of 0.5 and the card
  // a scale of 0.98.
  const scale = appearing.interpolate({ inputRange: [0, 1], outputRange: [0.96, 1] });

  // "Cancelar" and "Aceptar", with 8 and 7 letters, stand side by side. A single label of 15
  // letters is enough to put both in a column, as is any number of buttons other than two.
  const isRow = buttons.length === 2 && buttons.every(({ text }) => text.length <= longestLabelInRow);
  // One below the other, the main button is the first that the eye and the thumb meet.
  const ordered = isRow ? buttons : buttons.toReversed();

  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: appearing }]}>
      <Pressable
        style={StyleSheet.absoluteFill}
        testID="dialog-backdrop"
        accessible={false}
        focusable={false}
        tabIndex={-1}
        aria-hidden
        onPress={onDismiss}
      />
      <Render.SafeAreaView avoidsKeyboard style={styles.area}>
        <Animated.View style={[styles.frame, { transform: [{ scale }] }]}>
          <View
            ref={card}
            role="dialog"
            aria-modal
            aria-label={title || description}
            accessibilityViewIsModal
            onAccessibilityEscape={onDismiss}
            style={[styles.card, { backgroundColor: colors.ground }]}
          >
            <ScrollView
              style={styles.scroll}
              contentContainerStyle={styles.texts}
              keyboardShouldPersistTaps="handled"
            >
              {Boolean(title) && (
                <Render.Text accessibilityRole="header" style={{ ...styles.title, color: colors.text }}>
                  {title}
                </Render.Text>
              )}
              {Boolean(description) && (
                <Render.Text style={{ ...styles.description, color: colors.quietText }}>
                  {description}
                </Render.Text>
              )}
              {children}
            </ScrollView>
            <View style={[styles.buttons, isRow && styles.row]}>
              {ordered.map((button) => {
                // Compared with `buttons` and not with `ordered`, whose last entry in a column is
                // the first one given. This relies on `toReversed` making a copy: reversing in
                // place would change the caller's array and mark the wrong button as the main one.
                const isMain = button === buttons.at(-1);
                // The fixed key keeps the main button mounted when its label changes between two
                // renders; a key made from the text would replace it.
                return (
                  <Render.TouchableOpacity
                    key={isMain ? 'main' : button.text}
                    accessibilityLabel={button.text}
                    onPress={button.onPress}
                    style={[
                      styles.button,
                      isRow && styles.buttonInRow,
                      { backgroundColor: isMain ? colors.main : colors.line },
                    ]}
                  >
                    <Render.Text
                      {...buttonLetters}
                      style={{ ...styles.label, color: isMain ? colors.onMain : colors.text }}
                    >
                      {button.text}
                    </Render.Text>
                  </Render.TouchableOpacity>
                );
              })}
            </View>
          </View>
        </Animated.View>
      </Render.SafeAreaView>
      <PressShield />
    </Animated.View>
  );
}

/**
 * `frame` caps the height at 90%, and inside it `card` and `scroll` may shrink while `buttons`
 * does not. A long text therefore scrolls and the buttons stay in view. The side padding is on
 * `texts` and not on `scroll`, so the scrolling area reaches the edges of the card.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(16, 24, 40, 0.5)' },
  area: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  frame: { width: '100%', maxWidth: 380, maxHeight: '90%' },
  card: {
    flexShrink: 1,
    borderRadius: 20,
    paddingTop: 24,
    paddingBottom: 20,
    boxShadow: '0px 16px 40px rgba(16, 24, 40, 0.24)',
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  texts: { paddingHorizontal: 24 },
  title: { fontSize: 19, lineHeight: 25, fontWeight: 'bold', marginBottom: 6 },
  description: { fontSize: 15, lineHeight: 22 },
  buttons: { paddingHorizontal: 20, paddingTop: 20, gap: 10 },
  row: { flexDirection: 'row' },
  button: {
    minHeight: 48,
    borderRadius: 14,
    paddingHorizontal: 12,
    paddingVertical: 12,
    justifyContent: 'center',
  },
  buttonInRow: { flex: 1 },
  label: { fontSize: 15, fontWeight: 'bold', textAlign: 'center' },
});
