import type { DatabaseReference } from '../../../platform/contracts';
import { withTimeLimit } from '../../../platform/timeLimits';
import type { UnknownRecord } from '../../core/model';
import type { Processor } from '../../core/processor/processorTypes';
import { textOf, valueIsNullOrUndef, valueIsNumber, valueIsRecord, valueIsString } from '../../core/values';
import { getEnsuredProjectIdFromProcessor } from '../ids';

/** Members of an app: projects/<projectId>/apps/<appId>/members/<uid>, their free fields below "customData". */

const profileFields = ['name', 'email', 'phone', 'photoURL', 'customData'];

export const membersPath = (processor: Processor, label: string, appId: string): string =>
  `projects/${getEnsuredProjectIdFromProcessor(label, processor)}/apps/${appId}/members`;

export const membersOf = (processor: Processor, label: string, appId: string): DatabaseReference =>
  processor.root.firebase.database().ref(membersPath(processor, label, appId));

/** A key of custom data may lead to a nested entry, but has to lead somewhere: else all of it would be replaced. */
export const isCustomDataKey = (key: unknown): key is string => valueIsString(key) && /[^/]/.test(key);

/** Reads the profile alone: the record also holds a password's digest and the member's devices. */
export async function readProfile(member: DatabaseReference): Promise<UnknownRecord> {
  const fields = profileFields.map(async (field) => [field, (await member.child(field).once('value')).val()]);
  return pickProfile(Object.fromEntries(await withTimeLimit('answer', Promise.all(fields))));
}

export async function readProfiles(members: DatabaseReference): Promise<UnknownRecord> {
  const records = (await withTimeLimit('answer', members.once('value'))).val();
  return Object.fromEntries(
    Object.entries(valueIsRecord(records) ? records : {}).map(([uid, member]) => [
      uid,
      valueIsRecord(member) ? pickProfile(member) : member,
    ]),
  );
}

const pickProfile = (member: UnknownRecord): UnknownRecord =>
  Object.fromEntries(
    profileFields
      .filter((field) => !valueIsNullOrUndef(member[field]))
      .map((field) => [field, member[field]]),
  );

/** One field that members may change, in a form that the app can read again at its next start. */
export function ensureProfileChange(key: string, value: unknown): void {
  if (!['name', 'phone', 'photoURL'].includes(key)) {
    throw new Error('You can only modify the name, phone and photoURL');
  }
  const isFitting =
    valueIsNullOrUndef(value) || valueIsString(value) || (key === 'phone' && valueIsNumber(value));
  if (!isFitting) throw new Error(`Invalid ${key} [${textOf(value)}]`);
}
