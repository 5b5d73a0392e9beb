/*
 * Joins the appointment, dashboard and rating pages with the process bodies of their five step
 * files into one `Section`.
 */
import { appointmentPage } from '../../pages/appointments/appointment';
import { appointmentBriefPage } from '../../pages/appointments/appointmentBrief';
import { dashboardPage } from '../../pages/appointments/dashboard';
import { ratingPage } from '../../pages/appointments/rating';
import { appointmentProcesses } from '../steps/appointments/appointment';
import { appointmentActionProcesses } from '../steps/appointments/appointmentActions';
import { dashboardProcesses } from '../steps/appointments/dashboard';
import { periodTabProcesses } from '../steps/appointments/periodTabs';
import { ratingProcesses } from '../steps/appointments/rating';
import type { Section } from '../vocabulary';

/**
 * Each step file exports an array, and the spreads flatten them into one list. A body added to
 * such an array is therefore picked up here by itself, while a new step file needs its own import
 * and spread.
 */
export const appointments: Section = {
  pages: [appointmentPage, appointmentBriefPage, dashboardPage, ratingPage],
  processes: [
    ...appointmentProcesses,
    ...appointmentActionProcesses,
    ...dashboardProcesses,
    ...periodTabProcesses,
    ...ratingProcesses,
  ],
};
