import { memo, useContext } from 'react';
import type { ControlRecord } from '../core/model';
import { RenderContext, type ScrollFlag } from './contexts';
import { renderers } from './controls/renderers';
import { StyleFormaterContext } from './style/StyleFormater';

interface Props {
  control?: ControlRecord;
  parent?: ControlRecord;
  isContainerViewScroll?: ScrollFlag;
}

/** Draws any control, and the page itself, through the renderer of its tag. */
export const ControlRenderer = memo(function ControlRenderer({
  control,
  parent,
  isContainerViewScroll,
}: Props) {
  const { wrappers } = useContext(RenderContext);
  const formatStyle = useContext(StyleFormaterContext);
  if (!control || control.isHidden) return null;
  const Renderer = renderers[control.tag];
  if (!Renderer) return null;

  const style = formatStyle(control);
  const drawn = <Renderer control={control} parent={parent} style={style} />;
  const renderWrapper = wrappers?.renderControlWrapper;
  return renderWrapper
    ? renderWrapper({ isContainerViewScroll, control, parent, style, children: drawn })
    : drawn;
}, isDrawnAlike);

/** What children read of their parent. It becomes a new record with every letter typed somewhere inside it. */
const readOfParent = ['tag', 'containerType', 'style', 'scroll', 'events'] as const;

function isDrawnAlike(before: Props, after: Props) {
  return (
    before.control === after.control &&
    (before.parent === after.parent ||
      readOfParent.every((key) => before.parent?.[key] === after.parent?.[key]))
  );
}
