/*
 * Brings together the pages on which working hours are set and the process bodies of the hours and
 * of the session length.
 */
import { firstHoursPage } from '../../pages/hours/firstHours';
import { hoursPage } from '../../pages/hours/hours';
import { sessionLengthPage } from '../../pages/hours/sessionLength';
import { weekdayHoursPage } from '../../pages/hours/weekdayHours';
import { weekOverviewPage } from '../../pages/hours/weekOverview';
import { workingDaysPage } from '../../pages/hours/workingDays';
import { hoursProcesses } from '../steps/hours/hours';
import { sessionLengthProcesses } from '../steps/hours/sessionLength';
import type { Section } from '../vocabulary';

/**
 * `redirect.ts` sends an approved professional without stored hours to `pages.firstHours` instead
 * of the dashboard.
 */
export const hours: Section = {
  pages: [firstHoursPage, hoursPage, sessionLengthPage, weekOverviewPage, weekdayHoursPage, workingDaysPage],
  processes: [...hoursProcesses, ...sessionLengthProcesses],
};
