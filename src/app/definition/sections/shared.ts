/*
 * Collects process bodies that several sections rely on.
 */
import { clientNoticeProcesses } from '../steps/shared/clientNotices';
import { photoProcesses } from '../steps/shared/photo';
import { searchIndexProcesses } from '../steps/shared/searchIndex';
import type { Section } from '../vocabulary';

/**
 * No pages: these processes work for pages of other sections.
 */
export const shared: Section = {
  pages: [],
  processes: [...clientNoticeProcesses, ...photoProcesses, ...searchIndexProcesses],
};
