/** What a function type receives and gives. The core keeps some of it for list rows, so it is declared there. */
export type * from '../core/processor/stepContract';
