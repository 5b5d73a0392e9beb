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
        <View>
          <FontIcon name="arrow_drop_up" size={25} color="gray" />
          <View style={styles.lowerArrow}>
            <FontIcon name="arrow_drop_down" size={25} color="gray" />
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
    justifyContent: 'center',
  };
  const input: TextStyle = {
    color: style.color ?? 'gray',
    fontSize: style.fontSize,
    fontStyle: style.fontStyle,
    fontWeight: style.fontWeight,
  };
  // What nobody has chosen must not look like a choice.
  const hint = { ...input, color: style.placeHolderColor ?? input.color };
  return { frame, container, input, hint };
}

// The glyphs are small in their squares and would stand far apart.
const styles = StyleSheet.create({ lowerArrow: { marginTop: -14 } });
