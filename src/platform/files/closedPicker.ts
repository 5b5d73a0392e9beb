/** Steps have to say nothing then: the user has chosen no file, and knows it. */
export const closedPicker = () =>
  Object.assign(new Error('User cancelled the picker'), { code: 'cancelled' });
