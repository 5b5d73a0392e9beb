import { useContext, useMemo } from 'react';
import { useScreenEdges } from '../../../components/screen/ScreenEdges';
import { RenderContext } from '../contexts';
import type { RendererProps } from '../RendererProps';
import { getContainerStyle } from '../style/containerStyle';
import { drawContainerBox } from './parts/containerBox';

/** Tag "sideMenu": at the left edge, over the whole height, with its controls clear of the system's bars. */
export function SideMenuRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const { top, bottom, left } = useScreenEdges();
  const frame = useMemo(() => {
    const ground = style.background ?? 'white';
    return {
      ...getContainerStyle(style),
      width: style.width ?? '80%',
      height: style.height ?? '100%',
      backgroundColor: ground,
      // The clock stands on the menu's plain ground, whatever colour its head has.
      borderColor: ground,
      borderTopWidth: top,
      borderBottomWidth: bottom,
      borderLeftWidth: left,
    };
  }, [style, top, bottom, left]);
  return drawContainerBox({ Render, control, style: frame });
}
