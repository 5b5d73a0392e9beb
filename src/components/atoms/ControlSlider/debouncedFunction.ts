import { useMemo } from 'react';

/** Runs the function once the calls have paused for this long, with what the last call was given. */
export function debouncedFunction<Arguments extends unknown[]>(
  milliseconds: number,
  run: (...given: Arguments) => void,
): (...given: Arguments) => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...given) => {
    clearTimeout(timer);
    timer = setTimeout(() => run(...given), milliseconds);
  };
}

/** Of a run of changes, only the last one is reported. */
export const useDebouncedReport = (report?: (value: number) => void) =>
  useMemo(() => report && debouncedFunction(100, report), [report]);
