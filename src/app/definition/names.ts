/** The readable names of pages. Those of controls stand in `controlNames/`, by section. */
export const pages = {
  // account
  start: 'page_vG8WdPuLMVr6RwcSak2tRw',
  landing: 'page_7G19iiK3wj4ktEBkf5JWUx',
  signIn: 'page_nzzJtHvpN5tRuUdvx6waB1',
  signUp: 'page_wgSKcQzgnTKdhGC4Em5B4',
  passwordRecovery: 'page_sw1mfo4EougpD5KgbzwSEj',
  underReview: 'page_p4U5kNhQo4RoyLEmaFCuEr',
  accountDeletion: 'page_fThdvZN8AyEZH511iXakD9',
  // registration
  registration: 'page_bzrXeEGP5UjHTsR2Gv4DpH',
  addressSearch: 'page_9s2x2qJZgZ6RjNxyeSX3uw',
  addressMap: 'page_85FZLvvnwyNQCVgZrZ2r52',
  // appointments
  dashboard: 'page_5Yx8hd5EWpFTDxcBWUN3wn',
  appointment: 'page_3Urz2znoNvsKpYjmkrgpjC',
  appointmentBrief: 'page_ci4vjji1fymDZRk4zwiXAT',
  rating: 'page_v9m8q9Na8mGT3ExPvqnewT',
  // hours
  hours: 'page_tne4beEoa59TsyGxEz8TB8',
  firstHours: 'page_dnuBwDstM8mL87A21AW944',
  weekOverview: 'page_3VDJ9yvhNkoRX7S49GLp3Y',
  workingDays: 'page_qGX1YMCNkX91xakW3QjFGj',
  weekdayHours: 'page_qT7W3YrSBwLCjLozdrQtch',
  sessionLength: 'page_oZuii85qUCq7DwhzHDD7mR',
  // chat
  chats: 'page_q5tZNyJdQKNh6CZHirpLHr',
  chat: 'page_5JduafuqDmr1q1zVsY69zs',
  notifications: 'page_rHPY1Ap9dzspoPcPN6iEXZ',
  // profile
  statistics: 'page_4ZfdHsKbwNUE7wtYTcmdJe',
  profile: 'page_gUGq4FYTPCXHMXLBHcLNnt',
  // wallet
  wallet: 'page_atTyCo2CUSo25KVnfLsT2q',
  recharge: 'page_9zSSNmZ4VR9Xprg8UqQ61a',
} as const;

/**
 * The union of the keys above, such as 'wallet' or 'chat', not of the stored ids. A new entry
 * widens it by itself, and renaming a key turns each typed use of the old one into a compile
 * error. A changed id is not caught that way: `pages.wallet` would still compile with another
 * string in place of 'page_atTyCo2CUSo25KVnfLsT2q', so an id has to be altered with more care than
 * a key.
 */
export type PageName = keyof typeof pages;
