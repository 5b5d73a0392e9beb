import { box, button, field, map, picker, words } from './kinds';

/** The dashboard's controls that its steps fill, show and hide. */

export const dashboard = {
  banner: box('dashboard:banner'),
  /** The lists of this month and the next. */
  months: box('dashboard:months'),
  tabs: box('8e151b03-9c86-11ea-80bf-15dbdee73b97'),
};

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

export const periodTabs = {
  day: { tab: box('dashboard:day'), label: words('dashboard:dayLabel') },
  week: { tab: box('dashboard:week'), label: words('dashboard:weekLabel') },
  month: { tab: box('dashboard:month'), label: words('dashboard:monthLabel') },
};

/** The ids in the sample row of a list. Every appointment's row is a copy of it. */
export interface RowIds {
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

/** The controls of the appointment pages that their steps fill, show and hide. */

export const appointment = {
  map: map('f9c07e0e-157d-11ec-afdf-4b9e5df044b3'),
  status: words('appointment:status'),
  day: words('appointment:day'),
  hour: words('appointment:hour'),
  client: words('appointment:client'),
  agreedTime: words('appointment:agreedTime'),
  phone: words('appointment:phone'),
  address: words('appointment:address'),
  comments: words('8b1e8290-1739-11ec-b94a-8105a855a827'),
};

/** What can be done with the appointment. Its status decides which of them show. */
export const actionBlocks = {
  answer: box('c35b0dc0-1736-11ec-b94a-8105a855a827'),
  cancel: box('96809040-173b-11ec-b94a-8105a855a827'),
  finish: box('f9c0a53c-157d-11ec-afdf-4b9e5df044b3'),
};

/** The lighter page of one appointment: its texts, the cards that fall away without them, and its actions. */
export const appointmentBrief = {
  day: words('20dda402-a9e6-11ea-9fea-cdf7e97b7002'),
  hour: words('20dda408-a9e6-11ea-9fea-cdf7e97b7002'),
  status: words('10098e75-a9e8-11ea-9fea-cdf7e97b7002'),
  client: words('20ddf212-a9e6-11ea-9fea-cdf7e97b7002'),
  clientCard: box('20ddf210-a9e6-11ea-9fea-cdf7e97b7002'),
  phone: words('20ddf217-a9e6-11ea-9fea-cdf7e97b7002'),
  phoneCard: box('20ddf215-a9e6-11ea-9fea-cdf7e97b7002'),
  comments: words('20ddf21a-a9e6-11ea-9fea-cdf7e97b7002'),
  commentsCard: box('20ddf218-a9e6-11ea-9fea-cdf7e97b7002'),
  answer: box('20ddf21b-a9e6-11ea-9fea-cdf7e97b7002'),
  navigate: box('d71bc770-172a-11ec-b94a-8105a855a827'),
  cancel: box('d09819f0-a9e7-11ea-9fea-cdf7e97b7002'),
};

/** What the map shows of an appointment without a place. */
export const regionWithoutPlace = {
  latitude: 19.26,
  longitude: -99.58,
  latitudeDelta: 0.0922,
  longitudeDelta: 0.0421,
};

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
