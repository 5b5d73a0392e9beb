import { useContext, useMemo } from 'react';
import { RenderContext } from '../contexts';
import type { RendererProps } from '../RendererProps';
import { getContainerStyle } from '../style/containerStyle';
import { drawContainerBox } from './parts/containerBox';

/** Tag "sideMenu": at the left edge, over the whole height. */
export function SideMenuRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const frame = useMemo(
    () => ({
      ...getContainerStyle(style),
      width: style.width ?? '80%',
      height: style.height ?? '100%',
      backgroundColor: style.background ?? 'white',
    }),
    [style],
  );
  return drawContainerBox({ Render, control, style: frame });
}
