import { photoProcesses } from '../steps/shared/photo';
import { searchIndexProcesses } from '../steps/shared/searchIndex';
import type { Section } from '../vocabulary';

export const shared: Section = {
  pages: [],
  processes: [...photoProcesses, ...searchIndexProcesses],
};
