/** The words in which pages and steps are written. */

export type { Section } from './assemble';
export * from './bindings';
export * from './controls';
export * from './page';
export { optionalId, type Step, type StepId } from './stepIds';
export * from './steps';
