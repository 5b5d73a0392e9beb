/*
 * Shows the page at the record's `href` in a box with the style's size, margins and borders, and
 * connects the record's events for loading.
 */
import { useContext, useMemo } from 'react';
import { pickBorders, pickMargins } from '../../../components/atoms/stylePicks';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { readText } from './parts/recordFields';

/** Tag "webView". */
export function WebViewRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  useOnLoad(control, useEvents(control));
  const { href } = control;
  // A redraw with the same `href` passes the same object on.
  const webConfig = useMemo(() => ({ href: readText(href) }), [href]);
  return (
    <Render.WebView
      webConfig={webConfig}
      style={{ ...pickMargins(style), ...pickBorders(style), width: style.width, height: style.height }}
    />
  );
}
