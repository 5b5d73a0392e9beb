/*
 * Shows the chosen label in a field and, on a press, opens a window where typed text narrows the
 * entries. The field and the window share two pieces of state: whether the window is open and what
 * has been typed. Typing recomputes the list on each render, and a pressed row closes the window
 * and reports its position in the full list of entries. The choice itself isn't kept here: the
 * field shows whatever `position` the parent passes back.
 */
import { matchSorter } from 'match-sorter';
import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ControlSafeAreaView } from '../ControlSafeAreaView';
import { ControlText } from '../ControlText';
import { ControlTextInput } from '../ControlTextInput';
import { FontIcon } from '../FontIcon';
import { ListWindow } from './ListWindow';
import type { SelectProps } from './selectProps';

/** For long lists: a field that opens a window in which the entries are searched. */
export function SearchSelect(props: SelectProps) {
  const { entries, position, placeholder, accessibilityLabel, testID, containerStyle, textStyle, onSelect } =
    props;
  // True from the press on the field until `close`. `ListWindow` may keep the rows on screen a
  // little longer, so a row checks this before it acts.
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  // With a search text the order is that of the best match, not that of `entries`. An empty search
  // skips the matching and keeps the entries' own order.
  const found = search ? matchSorter(entries, search, { keys: ['label'] }) : entries;
  const open = () => {
    // Cleared on opening and not on closing: the window stays for a moment after `close`, and its
    // list would jump back to all the entries before the user's eyes.
    setSearch('');
    setOpen(true);
  };
  const close = () => setOpen(false);

  return (
    <>
      <TouchableOpacity
        style={[containerStyle, pickerModalStyles.pickerFrame]}
        testID={testID}
        role="combobox"
        aria-label={accessibilityLabel}
        aria-expanded={isOpen}
        onPress={open}
      >
        <Text numberOfLines={1} style={[textStyle, pickerModalStyles.pickerLabel]}>
          {entries[position]?.label ?? placeholder}
        </Text>
        <FontIcon name="search" size={18} color="gray" accessibilityLabel="" />
      </TouchableOpacity>
      <ListWindow isOpen={isOpen} onClose={close}>
        <View style={pickerModalStyles.modalFrame}>
          <Pressable style={StyleSheet.absoluteFill} role="button" aria-label="Cerrar" onPress={close} />
          <ControlSafeAreaView avoidsKeyboard>
            <View style={pickerModalStyles.modalContent} pointerEvents="box-none">
              <ControlTextInput
                style={pickerModalStyles.searchInput}
                placeholder="Buscar"
                accessibilityLabel="Buscar"
                value={search}
                onChangeText={setSearch}
              />
              <FlatList
                style={pickerModalStyles.listFrame}
                keyboardShouldPersistTaps="handled"
                data={found}
                keyExtractor={(entry) => String(entries.indexOf(entry))}
                renderItem={({ item }) => (
                  <TouchableOpacity
                    style={pickerModalStyles.itemFrame}
                    role="menuitem"
                    onPress={() => {
                      // Keys reach it under the shield too.
                      if (!isOpen) return;
                      close();
                      // A row's place in `found` is not its position. With Lima and Cali as
                      // entries, a search for "cal" puts Cali in row 0, but 1 is reported.
                      onSelect(entries.indexOf(item));
                    }}
                  >
                    <ControlText style={pickerModalStyles.itemLabel}>{item.label}</ControlText>
                  </TouchableOpacity>
                )}
              />
            </View>
          </ControlSafeAreaView>
        </View>
      </ListWindow>
    </>
  );
}

const pickerModalStyles = StyleSheet.create({
  pickerFrame: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pickerLabel: { textAlign: 'left' },
  modalFrame: { width: '100%', height: '100%', backgroundColor: '#1a2b3459' },
  modalContent: {
    width: '100%',
    height: '100%',
    padding: 15,
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
  },
  searchInput: { width: '100%', height: 50, padding: 15, backgroundColor: 'white', color: '#263238' },
  listFrame: { flexGrow: 0, width: '100%', backgroundColor: 'white' },
  itemFrame: { width: '100%', padding: 15 },
  itemLabel: { fontSize: 14, color: '#263238' },
});
