/*
 * Gives names to the ids of the dashboard's controls, so that steps can refer to them without
 * repeating the ids. Single controls are made by box() and words(), while the parts of a sample
 * row are plain strings, typed by RowIds. This month, the next month and the chosen period each
 * have a list, a box for when it is empty and a row record of their own.
 */
import { box, words } from './kinds';

/** The dashboard's controls that its steps fill, show and hide. */

export const dashboard = {
  banner: box('dashboard:banner'),
  /** The lists of this month and the next. */
  months: box('dashboard:months'),
  tabs: box('8e151b03-9c86-11ea-80bf-15dbdee73b97'),
};

/**
 * It has the same keys as nextMonth, so code that takes one can take the other.
 */
export const thisMonth = {
  title: words('mrsn1VxtwQiH15EsKPMr5A'),
  list: box('ur4WcHphwdsz2wSKpDGqwA'),
  empty: box('dashboard:thisMonthEmpty'),
};

export const nextMonth = {
  title: words('tkwS5AQjJqgoKRrhFJPMHb'),
  list: box('nMHDsz9nPBKXwnfdXYyY6A'),
  empty: box('dashboard:nextMonthEmpty'),
};

/** The appointments of the day, week or month that a tab has chosen. */
export const period = {
  list: box('8e151b13-9c86-11ea-80bf-15dbdee73b97'),
  empty: box('8e151b2c-9c86-11ea-80bf-15dbdee73b97'),
  emptyText: words('dashboard:periodEmptyText'),
};

/**
 * Each period holds its tab apart from its label, so that a step can address either alone.
 */
export const periodTabs = {
  day: { tab: box('dashboard:day'), label: words('dashboard:dayLabel') },
  week: { tab: box('dashboard:week'), label: words('dashboard:weekLabel') },
  month: { tab: box('dashboard:month'), label: words('dashboard:monthLabel') },
};

/** The ids in the sample row of a list. Every appointment's row is a copy of it. */
export interface RowIds {
  /**
   * A bare id, like the others here, and not a control made by box() or words().
   */
  row: string;
  iconColumn: string;
  icon: string;
  cardColumn: string;
  card: string;
  stripeColumn: string;
  stripe: string;
  stripeFiller: string;
  nameColumn: string;
  name: string;
  status: string;
  timeColumn: string;
  day: string;
  hour: string;
}

/**
 * RowIds demands every part, so a part added there needs an id in all three rows.
 */
export const thisMonthRow: RowIds = {
  row: '5s3KMdUjmMHAPciuGePhwg',
  iconColumn: '7uLyjqntqb3Zufffdyhzpq',
  icon: 'oWQ1Ad9MKAJsPAtTYv2FTL',
  cardColumn: 'kdLHxmf82RdPZtifukxM97',
  card: 'rrNAe7M73qxvi1TTutHWCd',
  stripeColumn: 'b6yQtCgwgYGgnG1NLBmisU',
  stripe: 'rFYYiQpiHBAyQSMLzYyEaq',
  stripeFiller: '6rwU6ZNSYzGPF6pkip97GW',
  nameColumn: 'bGEdEPLKb9JhnaCX8Rk9MW',
  name: 'jWp5heFY8uAHUJVXCK2bgE',
  status: '6YWareFnErmpswDN5heCXE',
  timeColumn: 'jcyQsSSXcB9hue5iBhNaZc',
  day: '3NoskHegdMehJAHULwPU4X',
  hour: 'v6GFJvyFVqFNaEBHVkDg3n',
};

/**
 * The parts are those of thisMonthRow, but no id is the same, which keeps the two lists' rows
 * apart.
 */
export const nextMonthRow: RowIds = {
  row: 'bqAYzHunZVzbe5f9GVkEUe',
  iconColumn: 'jJSfcWbTx6rEeqsBUQVf12',
  icon: 'uZ8dhYJi9JsPAm2awcGV4Q',
  cardColumn: 'u1FMh4S5TYEBFej5koGH5J',
  card: 'wDFpbRmgi8QuZevgMZMvY8',
  stripeColumn: 'g6VpcfNwHb6jcyRXYD8ma5',
  stripe: 'u1nKVJyM2P5W4MKddyCeEt',
  stripeFiller: '5L5rEbcyajumERYQQKh71s',
  nameColumn: '1pgre38eqdeq2ZyRp4NoHt',
  name: '6VhkZzJLYud5ok2GY64M7H',
  status: '5QNA3YEPEfPdgsPVgCaYDE',
  timeColumn: '6XQfzrh1bQ4mMbj4HCc8RD',
  day: 'jCNUGepUMPUV4PDPGcMx3L',
  hour: 'sy2vwaS8a9odeDU31GLPC3',
};

/**
 * The ids count up from 8e151b15 to 8e151b1e as far as name. The last four don't follow on, so
 * they can't be worked out from the others.
 */
export const periodRow: RowIds = {
  row: '8e151b15-9c86-11ea-80bf-15dbdee73b97',
  iconColumn: '8e151b16-9c86-11ea-80bf-15dbdee73b97',
  icon: '8e151b17-9c86-11ea-80bf-15dbdee73b97',
  cardColumn: '8e151b18-9c86-11ea-80bf-15dbdee73b97',
  card: '8e151b19-9c86-11ea-80bf-15dbdee73b97',
  stripeColumn: '8e151b1a-9c86-11ea-80bf-15dbdee73b97',
  stripe: '8e151b1b-9c86-11ea-80bf-15dbdee73b97',
  stripeFiller: '8e151b1c-9c86-11ea-80bf-15dbdee73b97',
  nameColumn: '8e151b1d-9c86-11ea-80bf-15dbdee73b97',
  name: '8e151b1e-9c86-11ea-80bf-15dbdee73b97',
  status: 'df037320-aab1-11ea-8eed-41fe72b3d106',
  timeColumn: '43ef0560-aab2-11ea-8eed-41fe72b3d106',
  day: '6b590c40-aab2-11ea-8eed-41fe72b3d106',
  hour: '58f14950-aab2-11ea-8eed-41fe72b3d106',
};
