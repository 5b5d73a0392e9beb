/*
 * A section of pages alone.
 */
import { profilePage } from '../../pages/profile/profile';
import { statisticsPage } from '../../pages/profile/statistics';
import type { Section } from '../vocabulary';

/**
 * The empty list keeps the shape that the other sections have.
 */
export const profile: Section = {
  pages: [profilePage, statisticsPage],
  processes: [],
};
