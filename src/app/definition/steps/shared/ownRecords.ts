import { type Binding, recordOf, type Step, type StepId, userId, write } from '../../vocabulary';
import { saveTogether } from './database';

/** The search index reads a professional's request, clients read the approved record: both change, or neither. */
export const inOwnRecords = (fields: Binding) =>
  ['Solicitudes', 'Solicitudes aprobadas'].map((collection) => write([collection, userId], fields));

interface ProfileChange {
  fields: Record<string, Binding>;
  /** The copies in the member's own record. */
  member?: Record<string, Binding>;
  customData?: Record<string, Binding>;
}

/** Changes what clients see of the professional, in one write. `updateSearchIndex` has to follow. */
export const saveProfile = (
  id: StepId,
  { fields, member, customData }: ProfileChange,
  outcomes: { sucessProcess: Step[]; errorProcess: Step[] },
) =>
  saveTogether(
    id,
    {
      writes: inOwnRecords(recordOf(fields)),
      member: recordOf({ ...member, ...(customData && { customData: recordOf(customData) }) }),
    },
    outcomes,
  );
