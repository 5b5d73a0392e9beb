import { useMemo } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { FontIcon } from '../FontIcon';
import { pickBorders, pickMargins } from '../stylePicks';
import { useTextStyle } from '../useGlobalFontFamily';
import { SearchSelect } from './SearchSelect';
import { Select } from './Select';
import type { PickerEntry } from './selectProps';

interface ControlPickerProps {
  value?: unknown;
  items: PickerEntry[];
  /** Stands in the field while nothing is chosen, and names it where it has no name of its own. */
  placeholder?: string;
  accessibilityLabel?: string;
  style: Omit<ViewStyle & TextStyle, 'alignItems' | 'textAlign'> & {
    background?: string;
    placeHolderColor?: string;
  };
  arrowsEnabled?: boolean;
  /** Opens a window with a search field in place of the plain list. */
  searchEnabled?: boolean;
  testID?: string;
  /** Gets the entry's value and its position; null and -1 for the placeholder. */
  onChange?: (value: unknown, position: number) => void;
}

export function ControlPicker({
  value,
  items,
  placeholder = '',
  accessibilityLabel = placeholder,
  style,
  arrowsEnabled,
  searchEnabled,
  testID,
  onChange,
}: ControlPickerProps) {
  const { frame, container, input, hint } = useMemo(
    () => getPickerStyles(style, arrowsEnabled),
    [style, arrowsEnabled],
  );
  const position = items.findIndex((item) => item.value === value);
  const Field = searchEnabled ? SearchSelect : Select;
  return (
    <View style={frame}>
      <Field
        entries={items}
        position={position}
        placeholder={placeholder}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
        containerStyle={container}
        textStyle={useTextStyle(position < 0 ? hint : input)}
        onSelect={(position) => onChange?.(items[position]?.value ?? null, position)}
      />
      {arrowsEnabled && (
        <View style={styles.arrows}>
          <FontIcon name="arrow_drop_up" size={arrowSize} color="gray" />
          <View style={styles.lowerArrow}>
            <FontIcon name="arrow_drop_down" size={arrowSize} color="gray" />
          </View>
        </View>
      )}
    </View>
  );
}

function getPickerStyles(style: ControlPickerProps['style'], arrowsEnabled?: boolean) {
  const frame: ViewStyle = {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    width: style.width,
    height: style.height,
    backgroundColor: style.background,
    ...pickBorders(style),
    ...pickMargins(style),
  };
  const container: ViewStyle = {
    paddingLeft: style.paddingLeft,
    paddingRight: style.paddingRight,
    minWidth: arrowsEnabled ? '90%' : '100%',
    minHeight: '100%',
    flexGrow: 1,
    justifyContent: 'center',
  };
  const input: TextStyle = {
    color: style.color ?? 'gray',
    fontSize: style.fontSize,
    fontStyle: style.fontStyle,
    fontWeight: style.fontWeight,
    paddingRight: arrowsEnabled ? arrowSize : 0,
  };
  // What nobody has chosen must not look like a choice.
  const hint = { ...input, color: style.placeHolderColor ?? input.color };
  return { frame, container, input, hint };
}

const arrowSize = 25;

const styles = StyleSheet.create({
  // Over the field's end, where a press opens the list as everywhere else on it.
  arrows: { position: 'absolute', right: 0, pointerEvents: 'none' },
  // The glyphs are small in their squares and would stand far apart.
  lowerArrow: { marginTop: -14 },
});
