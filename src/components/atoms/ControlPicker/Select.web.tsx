import type { CSSProperties } from 'react';
import { View } from 'react-native';
import type { SelectProps } from './selectProps';

/**
 * The browser's own list, which keyboards and screen readers know. Browsers turn
 * values into texts, so a choice is read by its position.
 */
export function Select({
  entries,
  position,
  placeholder,
  accessibilityLabel,
  testID,
  containerStyle,
  textStyle,
  onSelect,
}: SelectProps) {
  return (
    <View style={containerStyle}>
      <select
        data-testid={testID}
        aria-label={accessibilityLabel}
        value={position}
        onChange={({ target }) => onSelect(Number(target.value))}
        style={{ ...fieldStyle, ...(textStyle as CSSProperties) }}
      >
        <option value={-1} style={{ ...listStyle, color: 'gray' }}>
          {placeholder}
        </option>
        {entries.map(({ label }, entryPosition) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries may repeat, their positions don't
          <option key={entryPosition} value={entryPosition} style={listStyle}>
            {label}
          </option>
        ))}
      </select>
    </View>
  );
}

const fieldStyle: CSSProperties = {
  appearance: 'none',
  background: 'transparent',
  border: 0,
  cursor: 'pointer',
  margin: 0,
  padding: 0,
  flexGrow: 1,
  width: '100%',
  textOverflow: 'ellipsis',
};
const listStyle: CSSProperties = { background: 'white', color: '#263238' };
