import { box, field, words } from './kinds';

/** The controls of the pages before the work begins and after it ends, and those of the side menu. */

/** The start page shows that it is at work or, when the account could not be looked up, a way to try again. */
export const startBlocks = { atWork: box('start:atWork'), retry: box('start:retry') };

export const landingTexts = {
  title: words('landing:title'),
  line: words('landing:line'),
};

export const signInFields = {
  email: field('252aa8eb-9a2d-11ea-ba7b-bf691c5d38ce'),
  password: field('252aa8ee-9a2d-11ea-ba7b-bf691c5d38ce'),
};

export const signUpFields = {
  email: field('74843a57-9a2d-11ea-ba7b-bf691c5d38ce'),
  password: field('74843a5a-9a2d-11ea-ba7b-bf691c5d38ce'),
  repeated: field('74843a5d-9a2d-11ea-ba7b-bf691c5d38ce'),
};

export const recoveryEmail = field('91ebe2d2-2b0c-11ec-ace6-772de949ab9a');

export const accountDeletionText = words('eaS5Umw2gGohUY9BALNZbn');

/** The block that shows the signed-in person in the side menu. */
export const userBlock = {
  name: words('bb789b90-dce0-11ea-8292-019d17aeb6cd'),
  email: words('cba71050-dce0-11ea-8292-019d17aeb6cd'),
  photo: box('ab8d2340-dce0-11ea-8292-019d17aeb6cd'),
  letter: words('8172a160-dceb-11ea-8292-019d17aeb6cd'),
  onlyOnIos: box('jQsNfFfmukJq2Sm6MpvJiU'),
};
