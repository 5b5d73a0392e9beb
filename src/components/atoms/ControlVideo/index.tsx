/*
 * Plays the video at a given address, or shows a placeholder image while there is none. The player
 * is an object outside React's rendering, so effects carry the props over to it: one for the
 * settings, one for playing and pausing, one for errors. Each depends on the player too, so a new
 * player gets them all again.
 */
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentProps, useEffect, useRef } from 'react';
import type { ImageStyle, ViewStyle } from 'react-native';
import { videoPlaceholder } from '../../../assets/images';
import { ControlImage } from '../ControlImage';

interface ControlVideoProps {
  style?: ViewStyle;
  videoConfig?: { uri?: string };
  paused?: boolean;
  muted?: boolean;
  /** Plays on while the app is in the background. */
  play?: boolean;
  /**
   * Off unless asked for: the user then has no buttons, and `paused` alone starts and stops the
   * video.
   */
  showControls?: boolean;
  /** From 0 to 1. */
  volume?: number;
  onError?: (error: unknown) => void;
}

export function ControlVideo({ videoConfig, ...props }: ControlVideoProps) {
  return videoConfig?.uri ? (
    <Player {...props} uri={videoConfig.uri} />
  ) : (
    <ControlImage source={videoPlaceholder} style={props.style as ImageStyle} />
  );
}

function Player({
  uri,
  style,
  paused = false,
  muted = false,
  play = false,
  showControls = false,
  volume = 1,
  onError,
}: Omit<ControlVideoProps, 'videoConfig'> & { uri: string }) {
  const player = useVideoPlayer(uri);
  // Keeps the newest callback within reach of the listener, which is then not removed and added
  // again whenever a parent passes a new function.
  const latestOnError = useRef(onError);
  latestOnError.current = onError;

  useEffect(() => {
    player.muted = muted;
    player.volume = volume;
    player.staysActiveInBackground = play;
  }, [player, muted, volume, play]);
  // `paused` is false by default, so a video starts as soon as it is mounted.
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);
  useEffect(() => {
    const listener = player.addListener(
      'statusChange',
      ({ error }) => error && latestOnError.current?.(error),
    );
    return () => listener.remove();
  }, [player]);

  // In browsers the library types its own player more narrowly than what it hands out.
  const shown = player as ComponentProps<typeof VideoView>['player'];
  return <VideoView player={shown} style={style} nativeControls={showControls} />;
}
