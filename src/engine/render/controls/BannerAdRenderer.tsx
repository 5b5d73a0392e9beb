/*
 * Shows a banner ad in the size named by the record and hooks the record's handlers up to loading;
 * the formatted style is not used.
 */
import { useContext } from 'react';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { readText } from './parts/recordFields';

/** Tag "bannerAd". */
export function BannerAdRenderer({ control }: RendererProps) {
  const { Render } = useContext(RenderContext);
  useOnLoad(control, useEvents(control));
  return <Render.BannerAd size={readText(control.size)} />;
}
