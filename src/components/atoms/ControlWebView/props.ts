import type { ViewStyle } from 'react-native';

export interface ControlWebViewProps {
  style?: ViewStyle;
  webConfig?: { href?: string };
  javaScriptEnabled?: boolean;
  /** Run once in the page for each new text. */
  injectedJavaScript?: string;
  onMessage?: (event: { nativeEvent: { data: string } }) => void;
  onNavigationStateChange?: (state: { url: string }) => void;
}
