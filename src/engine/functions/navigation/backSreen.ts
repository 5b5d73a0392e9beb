import type { FunctionType } from '../contract';

/** Closes the run's page and returns to the one before. */
export const backSreen: FunctionType<never, never> = ({ processor }) => processor.root.routing.goBack();
