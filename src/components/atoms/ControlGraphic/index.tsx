/*
 * Draws one of five charts from the same props, chosen by typeGraphic; without a known kind it
 * draws nothing. Line and bar charts share a series and a frame, while rings and pies take the
 * full size and their own form of the data. One memoised config carries background, colour and
 * font to whichever chart is drawn.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { BarChart, LineChart, PieChart, ProgressChart } from 'react-native-chart-kit';
import { useGlobalFontFamily } from '../useGlobalFontFamily';
import { type chartKinds, convertHexToRGB, mapDataToPieChart } from './chartData';

export { convertHexToRGB, mapDataToPieChart };

interface ControlGraphicProps {
  typeGraphic?: (typeof chartKinds)[number];
  data?: number[];
  labels?: string[];
  pieColors?: string[];
  width: number;
  height: number;
  style?: { backgroundColor?: string; color?: string; colorLines?: string };
}

export function ControlGraphic({
  typeGraphic,
  data,
  labels,
  pieColors,
  width,
  height,
  style,
}: ControlGraphicProps) {
  const { backgroundColor = 'white', color = 'gray', colorLines = 'gray' } = style ?? {};
  const [, fontFamily] = useGlobalFontFamily();
  const config = useMemo(
    () => getChartConfig(backgroundColor, color, fontFamily),
    [backgroundColor, color, fontFamily],
  );
  const size = { width, height };
  // The margins above and below come out of the height, so a chart asked for at 220 is drawn 204
  // high and takes up 220 in all.
  const innerHeight = height - 2 * frameMargin;
  // At an inner height of 204 a quarter is 51 and the labels stay where they are; at 144 it is 36
  // and they move by -8.
  const framed = {
    width,
    height: innerHeight,
    xLabelsOffset: getLabelsOffset(innerHeight),
    style: styles.frame,
  };
  // An empty list of labels falls back as a missing one does, but an empty list of data is handed
  // on as it is.
  const series = {
    labels: labels?.length ? labels : ['empty'],
    datasets: [{ data: data ?? [0], color: () => colorLines, strokeWidth: 1 }],
  };

  switch (typeGraphic) {
    case 'lineChart':
    case 'bezierChart':
      return (
        <LineChart {...framed} data={series} chartConfig={config} bezier={typeGraphic === 'bezierChart'} />
      );
    case 'barChart':
      return <BarChart {...framed} data={series} chartConfig={config} yAxisLabel="" yAxisSuffix="" />;
    case 'progressChart':
      return (
        <ProgressChart
          {...size}
          data={{ labels: labels ?? ['Example'], data: data ?? [0] }}
          chartConfig={{ ...config, color: (opacity = 1) => getRingColor(color, opacity) }}
        />
      );
    // The legend gets the caller's own colour, not the one with a default, so without a colour it
    // is black rather than gray.
    case 'pieChart':
      return (
        <PieChart
          {...size}
          data={mapDataToPieChart({ data, labels, colors: pieColors, fontColor: style?.color, fontFamily })}
          accessor="population"
          backgroundColor={backgroundColor}
          paddingLeft="10"
          chartConfig={config}
        />
      );
    default:
      return null;
  }
}

const getChartConfig = (backgroundColor: string, color: string, fontFamily?: string) => ({
  backgroundGradientFrom: backgroundColor,
  backgroundGradientTo: backgroundColor,
  barPercentage: 0.6,
  // Ignores the opacity a chart asks for, so what is drawn with it has the full colour. The rings
  // override it.
  color: () => color,
  strokeWidth: 2,
  propsForLabels: { fontFamily },
});

/** Rings tell their values by opacity, so their colour has to be taken apart. */
function getRingColor(color: string, opacity: number): string {
  // '#83a6df' at 0.5 gives rgba(131,166,223, 0.5). A colour in another form, such as 'gray', comes
  // back unchanged and without the opacity.
  const parts = convertHexToRGB(color);
  return parts ? `rgba(${parts.r},${parts.g},${parts.b}, ${opacity})` : color;
}

/** The labels stand in the lowest quarter of a chart and need 44 px there. In a low chart they move up. */
const getLabelsOffset = (height: number) => Math.min(0, height / 4 - 44);

const frameMargin = 8;
const styles = StyleSheet.create({ frame: { marginVertical: frameMargin, borderRadius: 16 } });
