import type { TextStyle } from 'react-native';

/** The cursor shows which field is written in. The browser's own outline would stand inside the field's frame. */
export const bareField: TextStyle = { outlineStyle: 'solid', outlineWidth: 0 };
