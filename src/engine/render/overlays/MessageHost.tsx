/*
 * Reads the top alert and the current toast from the store and draws them over the app. An alert
 * becomes a Dialog whose buttons and dismissal go back to the store through answerAlert, which
 * brings the next state here. A toast is only shown and spoken; it takes no presses. The keys of
 * both records make React mount a new component for each new message.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Render } from '../../../components/atoms';
import { useScreenEdges } from '../../../components/screen/ScreenEdges';
import { answerAlert } from '../../core/store/messages';
import { selectToast, selectTopAlert } from '../../core/store/selectors';
import { say } from '../page/say';
import { Dialog } from './Dialog';

/** The share of a page that its header or its tab bar may take, with the raised button. Toasts keep off both. */
const barShare = 0.16;

/** Shows alerts and toasts. Drawn once, above everything else, below the store's provider. */
export function MessageHost() {
  // The host itself lets touches through, so with no alert open the app below stays usable.
  const dispatch = useDispatch();
  const top = useSelector(selectTopAlert);
  const toast = useSelector(selectToast);
  // Toast margins follow the usable height: at 800 points, 0.16 of it keeps 128 free above and
  // below.
  const { safeHeight } = useScreenEdges();
  return (
    <View style={[StyleSheet.absoluteFill, styles.host]}>
      {top && (
        <Dialog
          key={top.key}
          title={top.title}
          description={top.message}
          buttons={top.buttons.map((button) => ({
            text: button.text,
            // Passes the key of the alert that was drawn, so the answer names that alert even if
            // another is on top by then.
            onPress: () => answerAlert(dispatch, top.key, button),
          }))}
          onDismiss={() => answerAlert(dispatch, top.key)}
        />
      )}
      <Render.SafeAreaView avoidsKeyboard>
        {/* Browsers read out what appears in a region that was there before. */}
        <View
          role="status"
          style={[
            styles.toasts,
            { marginVertical: barShare * safeHeight },
            toast && positions[toast.position],
          ]}
        >
          {toast && <ToastMessage key={toast.key} message={toast.message} />}
        </View>
      </Render.SafeAreaView>
    </View>
  );
}

function ToastMessage({ message }: { message: string }) {
  // The function that say returns is the effect's cleanup: a toast that goes before its words are
  // spoken stays unsaid.
  useEffect(() => say(message), [message]);
  return (
    <View style={styles.toast}>
      <Render.Text style={styles.toastText}>{message}</Render.Text>
    </View>
  );
}

const styles = StyleSheet.create({
  host: { pointerEvents: 'box-none' },
  toasts: { flex: 1, pointerEvents: 'none', alignItems: 'center', paddingHorizontal: 24 },
  toast: {
    maxWidth: 380,
    borderRadius: 14,
    paddingHorizontal: 20,
    paddingVertical: 14,
    backgroundColor: 'rgba(29, 36, 51, 0.96)',
    boxShadow: '0px 8px 24px rgba(16, 24, 40, 0.24)',
  },
  toastText: { color: '#ffffff', fontSize: 15, lineHeight: 21, textAlign: 'center' },
});

/**
 * Looked up by the toast's position; the column's main axis is vertical, so justifyContent moves
 * the toast up or down.
 */
const positions = StyleSheet.create({
  top: { justifyContent: 'flex-start' },
  center: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
});
