/** One figure: a ratio of two things measured in the same run, so that it holds on any machine. */
export interface Measurement {
  name: string;
  ratio: number;
  /** The highest ratio that is still good. */
  limit: number;
}

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
