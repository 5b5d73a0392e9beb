import { useEffect } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { Render } from '../../../components/atoms';
import { Dialog } from './Dialog';
import { answerAlert, useMessages } from './messageQueue';

/** Shows alerts and toasts. Drawn once, above everything else, below the store's provider. */
export function MessageHost() {
  const { alerts, toast } = useMessages();
  const top = alerts.at(-1);
  return (
    <View style={[StyleSheet.absoluteFill, styles.host]}>
      {top && (
        <Dialog
          key={top.key}
          title={top.title}
          description={top.message}
          buttons={top.buttons.map((button) => ({
            text: button.text,
            onPress: () => answerAlert(top.key, button),
          }))}
          onDismiss={() => answerAlert(top.key)}
        />
      )}
      {/* Browsers read out what appears in a region that was there before. */}
      <View
        role="status"
        style={[StyleSheet.absoluteFill, styles.toasts, toast && positions[toast.position]]}
      >
        {toast && <ToastMessage key={toast.key} message={toast.message} />}
      </View>
    </View>
  );
}

function ToastMessage({ message }: { message: string }) {
  useEffect(() => AccessibilityInfo.announceForAccessibility(message), [message]);
  return (
    <View style={styles.toast}>
      <Render.Text style={styles.toastText}>{message}</Render.Text>
    </View>
  );
}

const styles = StyleSheet.create({
  host: { pointerEvents: 'box-none' },
  toasts: { pointerEvents: 'none', alignItems: 'center', paddingHorizontal: 24, paddingVertical: 96 },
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

const positions = StyleSheet.create({
  top: { justifyContent: 'flex-start' },
  center: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
});
