/**
 * Names the kinds of chart and holds the pure helpers that take a hex colour apart and turn
 * parallel lists into pie slices.
 */
export const chartKinds = ['lineChart', 'bezierChart', 'barChart', 'progressChart', 'pieChart'] as const;

interface Rgb {
  r: number;
  g: number;
  b: number;
}

export function convertHexToRGB(text: string): Rgb | undefined {
  const digits = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(text);
  if (!digits) return undefined;
  // In #83a6df the pairs 83, a6 and df become 131, 166 and 223.
  const [r, g, b] = digits.slice(1).map((pair) => Number.parseInt(pair, 16));
  return { r, g, b };
}

interface PieData {
  data?: number[];
  labels?: string[];
  colors?: string[];
  fontColor?: string;
  fontFamily?: string;
}

/**
 * The defaults replace a missing list, not a short one: a slice beyond the last label or colour
 * gets undefined there.
 */
export const mapDataToPieChart = ({
  data = [0],
  labels = ['Example'],
  colors = ['gray'],
  fontColor = 'black',
  fontFamily,
}: PieData) =>
  data.map((population, slice) => ({
    name: labels[slice],
    population,
    color: colors[slice],
    legendFontColor: fontColor,
    legendFontSize: 15,
    legendFontFamily: fontFamily,
  }));
