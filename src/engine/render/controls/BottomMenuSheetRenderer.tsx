import { useContext, useMemo } from 'react';
import { RenderContext } from '../contexts';
import type { RendererProps } from '../RendererProps';
import { getContainerStyle } from '../style/containerStyle';
import { drawContainerBox } from './parts/containerBox';

/** Tag "bottomMenuSheet": its height is that of the layer that it fills. */
export function BottomMenuSheetRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const frame = useMemo(() => ({ ...getContainerStyle(style), height: '100%' as const }), [style]);
  return drawContainerBox({ Render, control, style: frame });
}
