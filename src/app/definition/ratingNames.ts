/** The controls of the rating page that its steps fill and read. Imports nothing, like `names.ts`. */
export const rating = {
  client: { id: 'rating:client', tag: 'text' },
  time: { id: '937112e0-add2-11ea-adcb-7d4b5b929d51', tag: 'text' },
  /** Its icons are the stars, named by their numbers. */
  stars: { id: '6c1596c0-ab7c-11ea-937c-cd7f86af8273', tag: 'View' },
  howItWent: { id: '9ddca940-ab7c-11ea-937c-cd7f86af8273', tag: 'Picker' },
  comment: { id: '6c1596ce-ab7c-11ea-937c-cd7f86af8273', tag: 'ionitem' },
  later: { id: 'rating:later', tag: 'button' },
};
