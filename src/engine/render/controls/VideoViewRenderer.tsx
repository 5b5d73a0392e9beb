/*
 * Draws one of two players from the same record, sized by the style. The tag decides: 'videoView'
 * gets the player that runs JavaScript, any other tag the one with playback controls.
 */
import { useContext, useMemo } from 'react';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { readText } from './parts/recordFields';

/** Tags "videoView", a player on another site, and "video", a file. Both have their address in `src`. */
export function VideoViewRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  useOnLoad(control, useEvents(control));
  const address = readText(control.src);
  // Kept until the address changes, so that a mere redraw hands the player no new object.
  const videoConfig = useMemo(() => ({ url: address, uri: address }), [address]);
  const box = { width: style.width, height: style.height };
  // Playback needs `paused` to be exactly false; a record without the field starts paused.
  return control.tag === 'videoView' ? (
    <Render.VideoView style={box} videoConfig={videoConfig} javaScriptEnabled />
  ) : (
    <Render.Video
      style={box}
      videoConfig={videoConfig}
      paused={control.paused !== false}
      muted={Boolean(control.muted)}
      showControls
    />
  );
}
