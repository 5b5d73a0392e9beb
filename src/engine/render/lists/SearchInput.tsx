/*
 * Draws a controlled text field: what it shows is `value`, and each edit goes out through
 * `onChangeText`, so the caller has to store the text and hand it back.
 */
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import type { ControlRecord } from '../../core/model';
import { textOf } from '../../core/values';
import { RenderContext } from '../contexts';

interface Props {
  list: ControlRecord;
  value: string;
  onChangeText: (text: string) => void;
}

/** The field over a list that leaves only the rows that fit. */
export function SearchInput({ list: { filterPlaceholder, filterProperty }, value, onChangeText }: Props) {
  const { Render } = useContext(RenderContext);
  // A list with `filterProperty` "name" and no placeholder of its own asks for "Search by name".
  // An empty `filterPlaceholder` falls back as well, because of `||`.
  const placeholder = textOf(filterPlaceholder || `Search by ${filterProperty ?? ''}`);
  return (
    <Render.TextInput
      value={value}
      placeholder={placeholder}
      placeholderTextColor="#bdbdbd"
      accessibilityLabel={placeholder}
      style={styles.field}
      onChangeText={onChangeText}
    />
  );
}

const styles = StyleSheet.create({
  field: { height: 50, flexShrink: 0, marginLeft: 15, marginRight: 15, fontSize: 15, color: 'black' },
});
