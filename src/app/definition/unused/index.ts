import type { Unused } from '../vocabulary/assemble';
import { unusedAccount } from './account';
import { unusedAppointments } from './appointments';
import { emptyProcesses } from './blanks';
import { unusedCards } from './cards';
import { unusedHours } from './hours';
import { unusedPictures } from './pictures';
import { unusedProfile } from './profile';
import { unusedRegistration } from './registration';
import { unusedSearchIndex } from './searchIndex';
import { straySteps } from './strays';
import { unusedSubscriptionExpiry } from './subscriptionExpiry';
import { unusedWallet } from './wallet';

/**
 * Nothing runs what stands in this folder: you can skip it. It is kept because the definition's
 * ids stay for good, so that whatever names one, such as a log, still finds its record.
 *
 * It has its own copies of the sections' helpers, so that a section can change without it.
 */

const topics = [
  unusedAccount,
  unusedAppointments,
  unusedCards,
  unusedHours,
  unusedPictures,
  unusedProfile,
  unusedRegistration,
  unusedSearchIndex,
  unusedSubscriptionExpiry,
  unusedWallet,
];

export const unused: Unused = {
  pages: [],
  processes: topics.flatMap((topic) => topic.processes),
  steps: [...topics.flatMap((topic) => topic.steps), ...straySteps],
  emptyProcesses,
};
