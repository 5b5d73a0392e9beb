/*
 * Shows the chosen label in a field and opens a sheet of rows at the bottom of the page. Rows and
 * positions are one apart, because the placeholder takes row 0: positions become rows when the
 * list is built, and rows become positions again when a choice is reported. Once the rows have
 * their size, the list scrolls to the chosen one. The parent holds the choice and hands it back as
 * `position`.
 */
import { useRef, useState } from 'react';
import {
  Keyboard,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  useWindowDimensions,
  View,
} from 'react-native';
import { useScreenEdges } from '../../screen/ScreenEdges';
import { ControlText } from '../ControlText';
import { ListWindow } from './ListWindow';
import type { SelectProps } from './selectProps';

/** A field that opens a list over the page. The first row, the placeholder, takes the choice back. */
export function Select(props: SelectProps) {
  const { entries, position, placeholder, accessibilityLabel, testID, containerStyle, textStyle, onSelect } =
    props;
  const [isOpen, setOpen] = useState(false);
  // Rows grow with the user's font size but never shrink below 52: a scale of 1.5 gives 78, one of
  // 0.8 still 52. The height is set and not measured, so that a row's offset can be calculated.
  const rowHeight = 52 * Math.max(1, useWindowDimensions().fontScale);
  const { bottom } = useScreenEdges();
  const labels = [placeholder, ...entries.map(({ label }) => label)];
  // Position -1, nothing chosen, becomes row 0, the placeholder; position 4 becomes row 5.
  const chosenRow = position + 1;
  const list = useRef<ScrollView>(null);
  // Leaves two rows visible above the chosen one: row 5 scrolls to 3 * 52 = 156 at the usual font
  // size. Rows 0 to 2 would give zero or less and stay at the top. It runs when the content gets
  // its size, since before that there is nothing to scroll.
  const showChosenRow = () =>
    list.current?.scrollTo({ y: Math.max(0, chosenRow - 2) * rowHeight, animated: false });

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
  };
  const close = () => setOpen(false);
  const choose = (row: number) => {
    close();
    // Pressing the row that is already chosen only closes the list. Row 0 reports -1, which takes
    // the choice back.
    if (row !== chosenRow) onSelect(row - 1);
  };

  return (
    <>
      <TouchableOpacity
        style={containerStyle}
        testID={testID}
        onPress={open}
        accessibilityRole="combobox"
        accessibilityLabel={accessibilityLabel}
        accessibilityValue={{ text: labels[chosenRow] }}
        accessibilityState={{ expanded: isOpen }}
      >
        <Text numberOfLines={1} style={textStyle}>
          {labels[chosenRow]}
        </Text>
      </TouchableOpacity>
      <ListWindow isOpen={isOpen} animationType={animationType} onClose={close}>
        <View style={styles.page}>
          <Pressable
            style={StyleSheet.absoluteFill}
            onPress={close}
            accessibilityLabel="Cerrar"
            accessibilityRole="button"
          />
          <View style={[styles.sheet, { paddingBottom: bottom }]}>
            {/* A FlatList draws the rows above its first one only after a scroll, which a short list never makes. */}
            <ScrollView ref={list} onContentSizeChange={showChosenRow}>
              {labels.map((label, row) => (
                <TouchableOpacity
                  // biome-ignore lint/suspicious/noArrayIndexKey: two entries may have the same label
                  key={row}
                  style={[styles.row, { height: rowHeight }]}
                  onPress={() => choose(row)}
                  accessibilityRole="menuitem"
                  accessibilityState={{ selected: row === chosenRow }}
                >
                  <ControlText numberOfLines={1} style={getLabelStyle(row, chosenRow)}>
                    {label}
                  </ControlText>
                </TouchableOpacity>
              ))}
            </ScrollView>
          </View>
        </View>
      </ListWindow>
    </>
  );
}

/** While a window fades, iOS passes no touches on to the page, and the next press would be lost. */
const animationType = Platform.OS === 'ios' ? 'none' : 'fade';

/**
 * The placeholder is tested first, so it keeps its grey even while it is the chosen row.
 */
const getLabelStyle = (row: number, chosenRow: number): TextStyle => {
  if (row === 0) return styles.placeholder;
  return row === chosenRow ? styles.chosen : styles.label;
};

/**
 * A row has no vertical margin, and its border counts within its height. Space added between rows
 * would put the offset in `showChosenRow` out of step.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', backgroundColor: '#1a2b3459' },
  sheet: {
    maxHeight: '60%',
    backgroundColor: 'white',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    paddingTop: 8,
    overflow: 'hidden',
  },
  row: {
    paddingHorizontal: 20,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#d7dfe0',
  },
  label: { fontSize: 16, color: '#263238' },
  placeholder: { fontSize: 16, color: '#66757a' },
  chosen: { fontSize: 16, color: '#0f6a71', fontWeight: 'bold' },
});
