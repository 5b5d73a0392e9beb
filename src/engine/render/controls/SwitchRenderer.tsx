/*
 * Draws an on/off switch centred in a box that takes its margins and size from the style. No state
 * is kept here: the position is read from the record on each render, and a flip goes straight to
 * the function that `useValueControl` returned for the same record.
 */
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { pickMargins } from '../../../components/atoms/stylePicks';
import { RenderContext } from '../contexts';
import type { RendererProps } from '../RendererProps';
import { useAppColors } from '../style/useAppColors';
import { readText } from './parts/recordFields';
import { useValueControl } from './parts/useValueControl';

/** Tag "switch". */
export function SwitchRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const change = useValueControl(control);
  const colors = useAppColors();
  // Only the boolean true shows the switch as on; a stored 1 or 'true' shows it as off.
  return (
    <Render.View style={{ ...styles.box, ...pickMargins(style), width: style.width, height: style.height }}>
      <Render.Switch
        testID={control.id}
        accessibilityLabel={readText(control.label) ?? 'Activar'}
        value={control.value === true}
        trackColor={{ true: colors.main, false: colors.line }}
        thumbColor={colors.ground}
        onValueChange={change}
      />
    </Render.View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
