import { useContext, useMemo } from 'react';
import { drawContainerBox } from './containerBox';
import { getContainerStyle } from './containerStyle';
import { RenderContext } from './contexts';
import type { RendererProps } from './RendererProps';

/** Tag "bottomMenuSheet": its height is that of the layer that it fills. */
export function BottomMenuSheetRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const frame = useMemo(() => ({ ...getContainerStyle(style), height: '100%' as const }), [style]);
  return drawContainerBox({ Render, control, style: frame });
}
