import { AccessibilityInfo } from 'react-native';

/** What takes the focus speaks too, and would cut off what is said before it. */
const focusMilliseconds = 300;

/** Has a screen reader say the words. Returns how to leave them unsaid, for an effect's end. */
export function say(words: string) {
  const timer = setTimeout(() => AccessibilityInfo.announceForAccessibility(words), focusMilliseconds);
  return () => clearTimeout(timer);
}
