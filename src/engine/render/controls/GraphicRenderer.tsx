/*
 * Draws a chart in two passes: first an empty box with the style's size, then, once layout has
 * reported real measures, the chart with that width and height. The record's lists are made
 * readable on the way, with a filler for what can't be read.
 */
import { useContext, useState } from 'react';
import { chartKinds } from '../../../components/atoms/ControlGraphic/chartData';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { readFiniteNumber, readList, readOneOf, readText } from './parts/recordFields';

/** Values, labels and colours belong together by their places, so an unreadable one keeps its place. */
function readSeries<Member>(field: unknown, read: (member: unknown) => Member): Member[] | undefined {
  // If the second of three values is unreadable, 3, ?, 5 becomes 3, 0, 5, and the third label
  // still belongs to 5. An empty series is passed as undefined.
  const members = readList(field);
  return members.length > 0 ? Array.from(members, read) : undefined;
}

/** Tag "graphicView". A chart is drawn to fit its box, so the box is measured first. */
export function GraphicRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  useOnLoad(control, useEvents(control));
  // Starts at zero, which holds the chart back until `onLayout` has run. A box without width or
  // height stays empty, and a later change of its size redraws the chart to fit.
  const [size, setSize] = useState({ width: 0, height: 0 });
  return (
    <Render.View
      testID={control.id}
      style={{ width: style.width, height: style.height }}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {size.width > 0 && size.height > 0 && (
        <Render.Graphic
          {...size}
          typeGraphic={readOneOf(control.typeGraphic, chartKinds)}
          data={readSeries(control.data, (value) => readFiniteNumber(value) ?? 0)}
          labels={readSeries(control.labels, (label) => readText(label) ?? '')}
          pieColors={readSeries(control.pieColors, (color) => readText(color) ?? 'gray')}
          style={{ backgroundColor: style.background, color: style.color, colorLines: style.borderColor }}
        />
      )}
    </Render.View>
  );
}
