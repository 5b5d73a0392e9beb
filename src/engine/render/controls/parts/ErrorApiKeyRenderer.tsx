import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { RenderContext } from '../../contexts';
import type { FormattedStyle } from '../../style/style';

const notice = 'La búsqueda de direcciones no está disponible: falta la clave de mapas.';

/** Stands in the place of a search for places, in a build that has no key to ask with. */
export function ErrorApiKeyRenderer({ style: { color, fontSize } }: { style: FormattedStyle }) {
  const { Render } = useContext(RenderContext);
  return (
    <Render.View style={styles.notice} accessibilityRole="alert">
      <Render.Text style={{ color, fontSize }}>{notice}</Render.Text>
    </Render.View>
  );
}

const styles = StyleSheet.create({ notice: { flex: 1, paddingVertical: 10 } });
