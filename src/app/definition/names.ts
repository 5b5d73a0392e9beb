import { box, field, words } from './controlNames/kinds';

/**
 * The readable names of pages, and of the controls that steps of several pages
 * know. The names that one topic has for itself stand in the files beside this one.
 */

export const pages = {
  start: 'page_vG8WdPuLMVr6RwcSak2tRw',
  landing: 'page_7G19iiK3wj4ktEBkf5JWUx',
  signIn: 'page_nzzJtHvpN5tRuUdvx6waB1',
  signUp: 'page_wgSKcQzgnTKdhGC4Em5B4',
  passwordRecovery: 'page_sw1mfo4EougpD5KgbzwSEj',
  registration: 'page_bzrXeEGP5UjHTsR2Gv4DpH',
  addressSearch: 'page_9s2x2qJZgZ6RjNxyeSX3uw',
  addressMap: 'page_85FZLvvnwyNQCVgZrZ2r52',
  underReview: 'page_p4U5kNhQo4RoyLEmaFCuEr',
  accountDeletion: 'page_fThdvZN8AyEZH511iXakD9',
  dashboard: 'page_5Yx8hd5EWpFTDxcBWUN3wn',
  appointment: 'page_3Urz2znoNvsKpYjmkrgpjC',
  appointmentBrief: 'page_ci4vjji1fymDZRk4zwiXAT',
  rating: 'page_v9m8q9Na8mGT3ExPvqnewT',
  hours: 'page_tne4beEoa59TsyGxEz8TB8',
  firstHours: 'page_dnuBwDstM8mL87A21AW944',
  weekOverview: 'page_3VDJ9yvhNkoRX7S49GLp3Y',
  workingDays: 'page_qGX1YMCNkX91xakW3QjFGj',
  weekdayHours: 'page_qT7W3YrSBwLCjLozdrQtch',
  sessionLength: 'page_oZuii85qUCq7DwhzHDD7mR',
  chats: 'page_q5tZNyJdQKNh6CZHirpLHr',
  chat: 'page_5JduafuqDmr1q1zVsY69zs',
  statistics: 'page_4ZfdHsKbwNUE7wtYTcmdJe',
  profile: 'page_gUGq4FYTPCXHMXLBHcLNnt',
  notifications: 'page_rHPY1Ap9dzspoPcPN6iEXZ',
  wallet: 'page_atTyCo2CUSo25KVnfLsT2q',
  recharge: 'page_9zSSNmZ4VR9Xprg8UqQ61a',
} as const;

export type PageName = keyof typeof pages;

/** The block that shows the signed-in person in the side menu. */
export const userBlock = {
  name: words('bb789b90-dce0-11ea-8292-019d17aeb6cd'),
  email: words('cba71050-dce0-11ea-8292-019d17aeb6cd'),
  photo: box('ab8d2340-dce0-11ea-8292-019d17aeb6cd'),
  letter: words('8172a160-dceb-11ea-8292-019d17aeb6cd'),
  onlyOnIos: box('jQsNfFfmukJq2Sm6MpvJiU'),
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

/** The start page shows that it is at work or, when the account could not be looked up, a way to try again. */
export const startBlocks = { atWork: box('start:atWork'), retry: box('start:retry') };

export const accountDeletionText = words('eaS5Umw2gGohUY9BALNZbn');

export const landingTexts = {
  title: words('landing:title'),
  line: words('landing:line'),
};
