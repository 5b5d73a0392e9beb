import { type ComponentProps, useContext, useState } from 'react';
import type { RenderComponents } from '../../../components/atoms';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';

type GraphicProps = ComponentProps<RenderComponents['Graphic']>;

/** Tag "graphicView". A chart is drawn to fit its box, so the box is measured first. */
export function GraphicRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  useOnLoad(control, useEvents(control));
  const [size, setSize] = useState({ width: 0, height: 0 });
  return (
    <Render.View
      style={{ width: style.width, height: style.height }}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {size.width > 0 && size.height > 0 && (
        <Render.Graphic
          {...size}
          typeGraphic={control.typeGraphic as GraphicProps['typeGraphic']}
          data={control.data as number[] | undefined}
          labels={control.labels as string[] | undefined}
          pieColors={control.pieColors as string[] | undefined}
          style={{ backgroundColor: style.background, color: style.color, colorLines: style.borderColor }}
        />
      )}
    </Render.View>
  );
}
