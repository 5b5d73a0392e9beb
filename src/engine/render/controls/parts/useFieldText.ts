import { useRef, useState } from 'react';

/**
 * The text of a field while the user types. The field keeps it by itself and
 * the record follows: waiting for the record would lose letters and throw the
 * cursor to the end. The record wins only when a step has changed it.
 */
export function useFieldText(stored: string) {
  const [text, setText] = useState(stored);
  const lastStored = useRef(stored);
  if (stored !== lastStored.current) {
    lastStored.current = stored;
    setText(stored);
  }
  const type = (typed: string) => {
    lastStored.current = typed;
    setText(typed);
  };
  return [text, type] as const;
}
