/** The part of the rule evaluator that the backend uses; the package has no types. */
declare module 'targaryen' {
  interface Result {
    allowed: boolean;
  }
  interface Ruleset {
    root: object;
    tryRead(path: string, data: object, options: { now: number; query: object }): Result;
    tryWrite(path: string, data: object, newData: object, newValue: unknown): Result;
  }
  export function ruleset(definition: object): Ruleset;
}
