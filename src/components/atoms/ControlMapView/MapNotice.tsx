/*
 * Draws an icon and a Spanish sentence saying that the map is unavailable, centred in a box with
 * the alert role.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ControlText } from '../ControlText';
import { FontIcon } from '../FontIcon';

/** Stands where a map can't be shown. */
export function MapNotice({ style }: { style?: ViewStyle }) {
  // The caller's style comes last and wins, which lets the web map lay this over its tiles.
  return (
    <View style={[styles.frame, style]} accessibilityRole="alert">
      <FontIcon name="map" size={32} color="#5c6b70" />
      <ControlText style={styles.text}>El mapa no está disponible en este momento.</ControlText>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', gap: 8, padding: 16, backgroundColor: '#e6eeee' },
  text: { color: '#3d4a4e', fontSize: 14, textAlign: 'center' },
});
