import type { ImageStyle, ViewStyle } from 'react-native';
import { videoPlaceholder } from '../../../assets/images';
import { ControlImage } from '../ControlImage';
import { ControlWebView } from '../ControlWebView';

interface ControlVideoViewProps {
  javaScriptEnabled?: boolean;
  style?: ViewStyle;
  videoConfig?: { url?: string };
}

/** A video page of the web, such as a player that another site offers. */
export function ControlVideoView({ javaScriptEnabled, style, videoConfig }: ControlVideoViewProps) {
  return videoConfig?.url ? (
    <ControlWebView
      style={style}
      javaScriptEnabled={javaScriptEnabled}
      webConfig={{ href: videoConfig.url }}
    />
  ) : (
    <ControlImage source={videoPlaceholder} style={style as ImageStyle} />
  );
}
