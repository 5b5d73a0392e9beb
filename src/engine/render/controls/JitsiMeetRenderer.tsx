import { useContext } from 'react';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';

/** Tag "jitsiMeet". Its element draws nothing; its events run all the same. */
export function JitsiMeetRenderer({ control }: RendererProps) {
  const { Render } = useContext(RenderContext);
  useOnLoad(control, useEvents(control));
  return <Render.JitsiMeet />;
}
