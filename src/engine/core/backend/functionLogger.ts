import type { DatabaseService } from '../../../platform/contracts';
import { valueIsArray, valueIsNumber, valueIsRecord, valueIsString } from '../values';

interface FunctionLogEntry {
  id: string;
  timestamp: number;
  args?: string;
  returnValue?: string;
  callbacks?: Record<string, { args?: string; timestamp: number }>;
}

export interface FunctionLogger {
  updateArgs(args: unknown): Promise<void>;
  updateCallback(name: string, args: unknown): Promise<void>;
  updateReturn(value: unknown): Promise<void>;
}

const newestRuns = 10;

/** Keeps the latest runs of one function in the database. A run that newer ones have pushed out is logged no further. */
export async function buildFunctionLogger({
  appId,
  database,
  functionId,
  generateId,
  getTimestamp,
}: {
  appId: string;
  database: DatabaseService;
  functionId: string;
  generateId: () => string;
  getTimestamp: () => number;
}): Promise<FunctionLogger> {
  const reference = database.ref('functionLogsByApp').child(appId).child(functionId);
  const id = generateId();

  const readEntries = async (): Promise<FunctionLogEntry[]> => {
    const entries = (await reference.once('value')).val();
    return valueIsArray(entries) ? entries.filter(valueIsLogEntry) : [];
  };
  /** Only that place is written: the run's other reports may be on their way. */
  const setInEntry = async (path: string, value: unknown) => {
    const position = (await readEntries()).findIndex((entry) => entry.id === id);
    if (position >= 0) await reference.child(`${position}/${path}`).set(value ?? null);
  };

  await reference.set([...(await readEntries()), { id, timestamp: getTimestamp() }].slice(-newestRuns));
  return {
    updateArgs: (args) => setInEntry('args', jsonStringifyRecursive(args)),
    updateReturn: (value) => setInEntry('returnValue', jsonStringifyRecursive(value)),
    updateCallback: (name, args) =>
      setInEntry(`callbacks/${name}`, {
        args: jsonStringifyRecursive(args) ?? null,
        timestamp: getTimestamp(),
      }),
  };
}

const valueIsLogEntry = (value: unknown): value is FunctionLogEntry =>
  valueIsRecord(value) && valueIsString(value.id) && valueIsNumber(value.timestamp);

/** JSON text in which a record that was written before stands as "[Recursive]". */
export function jsonStringifyRecursive(value: unknown): string | undefined {
  if (value === undefined) return 'undefined';
  const seen = new Set<unknown>();
  return JSON.stringify(value, (_key, member) => {
    if (typeof member !== 'object' || member === null) return member;
    if (seen.has(member)) return '[Recursive]';
    seen.add(member);
    return member;
  });
}
