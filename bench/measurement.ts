/** One figure: the ratio of two things measured in the same run, so that it says much the same on any machine. */
export interface Measurement {
  name: string;
  values: [measured: number, against: number];
  unit: string;
  /** No goal: it lies a little above the ratio that was measured, and guards against getting worse. */
  limit: number;
}

/** Does its work once, and tells how many milliseconds that took. */
type Side = (round: number) => number | Promise<number>;

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/**
 * The usual time of each side. Each starts after `rest`, so that it doesn't pay for what the
 * other has left to do, and they take turns at going first.
 */
export async function timeInTurns(
  sides: [Side, Side],
  { rounds, rest }: { rounds: number; rest?: () => Promise<void> },
): Promise<Pick<Measurement, 'values' | 'unit'>> {
  const times: number[][] = [[], []];
  for (let round = 0; round < rounds; round++) {
    for (const side of round % 2 === 0 ? [0, 1] : [1, 0]) {
      await rest?.();
      const time = await sides[side](round);
      // The first rounds are spent on compiling.
      if (round >= rounds / 4) times[side].push(time);
    }
  }
  return { values: [median(times[0]), median(times[1])], unit: 'ms' };
}
