/*
 * Shows one message over the whole screen, with a title, an optional picture, a text that can
 * scroll and a single button. The button and the accessibility escape gesture both run `close`, so
 * a handler in the record is called either way. The component keeps no open or closed state; it is
 * there for as long as its parent draws it.
 */
import { useContext, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressShield } from '../../../components/screen/PressShield';
import type { AlertContext } from '../../core/model';
import { closedDialog } from '../../core/store/overlays';
import { RenderContext } from '../contexts';
import { useDialogFocus } from '../page/keyboardReach';
import { buttonLetters } from '../style/style';
import { dialogScreenStyles } from './dialogScreenStyles';

/**
 * Both the visible words of the button and its accessibility label, so the two can't differ.
 */
const okWord = 'Aceptar';

/** A message with a picture. It takes the whole screen, to give the picture room. */
export function AlertRenderer({ alertContext }: { alertContext: AlertContext }) {
  const { Render, functions } = useContext(RenderContext);
  const { title, description, imageSrc, onOk } = alertContext;
  const screen = useRef<View>(null);
  useDialogFocus(screen, title, description);
  // An `onOk` replaces the default and doesn't add to it: `closedDialog` is stored here only when
  // the record brings no handler. Closing the alert is then left to that handler.
  const close = onOk ?? (() => functions.processor.root.openAlert(closedDialog));

  return (
    <View
      ref={screen}
      role="dialog"
      aria-modal
      aria-label={title || description}
      accessibilityViewIsModal
      onAccessibilityEscape={close}
      style={dialogScreenStyles.modal}
    >
      <Render.StatusBar barStyle="light-content" />
      <Render.View style={dialogScreenStyles.wrapper}>
        <Render.SafeAreaView style={styles.area}>
          <Render.Text accessibilityRole="header" style={dialogScreenStyles.titleText}>
            {title}
          </Render.Text>
          {Boolean(imageSrc) && (
            <Render.Image source={{ uri: imageSrc }} resizeMode="contain" style={styles.image} />
          )}
          <Render.ScrollView style={styles.scroll}>
            <Render.Text style={styles.description}>{description}</Render.Text>
          </Render.ScrollView>
          <Render.TouchableOpacity
            style={dialogScreenStyles.button}
            accessibilityLabel={okWord}
            onPress={close}
          >
            <Render.Text {...buttonLetters} style={dialogScreenStyles.buttonText}>
              {okWord}
            </Render.Text>
          </Render.TouchableOpacity>
        </Render.SafeAreaView>
      </Render.View>
      <PressShield />
    </View>
  );
}

/**
 * `scroll` doesn't grow, so a short text leaves no gap above the button. It may shrink, so a long
 * text gives way and scrolls.
 */
const styles = StyleSheet.create({
  area: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  image: { width: '80%', height: '35%' },
  scroll: { flexGrow: 0, flexShrink: 1 },
  description: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: 'white', margin: 15 },
});
