import { box, map, words } from './kinds';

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
export const appointmentActions = {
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
