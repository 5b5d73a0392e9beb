import { box, button, field, picker, words } from './kinds';

/** The controls of the rating page that its steps fill and read. */
export const rating = {
  client: words('rating:client'),
  time: words('937112e0-add2-11ea-adcb-7d4b5b929d51'),
  /** Its icons are the stars, named by their numbers. */
  stars: box('6c1596c0-ab7c-11ea-937c-cd7f86af8273'),
  howItWent: picker('9ddca940-ab7c-11ea-937c-cd7f86af8273'),
  comment: field('6c1596ce-ab7c-11ea-937c-cd7f86af8273'),
  later: button('rating:later'),
};
