import { type CSSProperties, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { ControlWebViewProps } from './props';
import { getWebAddress } from './webAddress';

/**
 * The page in a frame of its own, shut off from the app. Browsers let nobody run
 * scripts in a page from another place, so `injectedJavaScript` has no effect here.
 */
export function ControlWebView({
  style,
  webConfig,
  javaScriptEnabled = true,
  onMessage,
  onNavigationStateChange,
}: ControlWebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const address = getWebAddress(webConfig?.href);
  const isPicture = usePictureTest(address);

  useEffect(() => {
    if (!onMessage) return;
    const handOn = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow) onMessage({ nativeEvent: { data: String(data) } });
    };
    window.addEventListener('message', handOn);
    return () => window.removeEventListener('message', handOn);
  }, [onMessage]);

  return (
    <View style={style}>
      {isPicture && <img src={address} alt="" referrerPolicy="no-referrer" style={picture} />}
      {address && !isPicture && (
        <iframe
          ref={frame}
          src={address}
          title="Página web"
          sandbox={`allow-forms allow-popups ${javaScriptEnabled ? 'allow-scripts' : ''}`}
          referrerPolicy="no-referrer"
          style={fill}
          onLoad={() => onNavigationStateChange?.({ url: address })}
        />
      )}
    </View>
  );
}

/** Phones show a picture as wide as the view. A frame would cut it off. */
function usePictureTest(address?: string): boolean {
  const [pictureAddress, setPictureAddress] = useState<string>();
  useEffect(() => {
    if (!address) return;
    const test = new Image();
    test.referrerPolicy = 'no-referrer';
    test.onload = () => setPictureAddress(address);
    test.src = address;
    return () => {
      test.onload = null;
    };
  }, [address]);
  return address !== undefined && pictureAddress === address;
}

const fill: CSSProperties = { border: 0, width: '100%', height: '100%' };
const picture: CSSProperties = { ...fill, objectFit: 'contain' };
