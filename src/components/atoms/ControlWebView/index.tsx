/*
 * Shows one web page inside a clipped native view. getWebAddress decides twice what may load:
 * first for the address in webConfig, then for each load that the view asks about. Without a
 * usable address, only the empty frame is drawn.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ControlWebViewProps } from './props';
import { getWebAddress } from './webAddress';

export function ControlWebView({
  style,
  webConfig,
  javaScriptEnabled = true,
  injectedJavaScript,
  onMessage,
  onNavigationStateChange,
}: ControlWebViewProps) {
  const page = useRef<WebView>(null);
  const address = getWebAddress(webConfig?.href);

  // Depends on the text alone, so a redraw with the same text doesn't run it again.
  useEffect(() => {
    if (injectedJavaScript) page.current?.injectJavaScript(injectedJavaScript);
  }, [injectedJavaScript]);

  return (
    <View style={[styles.frame, style]}>
      {address && (
        <WebView
          ref={page}
          source={{ uri: address }}
          javaScriptEnabled={javaScriptEnabled}
          allowFileAccess={false}
          nestedScrollEnabled
          // Every address goes through the check below; the view itself would hand others to the phone.
          originWhitelist={['*']}
          onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:') || Boolean(getWebAddress(url))}
          onMessage={onMessage}
          onNavigationStateChange={onNavigationStateChange}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
