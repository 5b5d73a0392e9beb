/**
 * Types the colour parser, which gives null for unreadable text.
 */
declare module '@react-native/normalize-colors' {
  /** As 0xRRGGBBAA. */
  export default function normalizeColor(text: string): number | null;
}
