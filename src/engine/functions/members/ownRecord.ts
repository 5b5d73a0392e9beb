import { goOn, withTimeLimit } from '../../../platform/timeLimits';
import type { UnknownRecord } from '../../core/model';
import type { RootProcessor } from '../../core/processor/processorTypes';
import { objectIsEmpty, setObjectPropByPath, valueIsRecord } from '../../core/values';
import { type Change, storeChange } from '../data/storeChange';
import { getEnsuredAppIdFromProcessor } from '../ids';
import type { WaitingCall } from '../waiting';
import { ensureProfileChange, membersPath } from './memberRecords';

/** Changes of the signed-in member's own record, by their paths in it: "name", "customData/duracion". */

/** From a record such as { name, customData: { duracion } }. As in every write, absent values change nothing. */
export function readOwnChanges(member: unknown): UnknownRecord {
  const { customData, ...profile } = valueIsRecord(member) ? member : {};
  const custom = Object.entries(valueIsRecord(customData) ? customData : {});
  const changes = [...Object.entries(profile), ...custom.map(([key, value]) => [`customData/${key}`, value])];
  return Object.fromEntries(changes.filter(([, value]) => value !== undefined));
}

/** Stores them in one write with the rest of the change. Steps after it read the new values at once. */
export async function storeWithOwnChanges(
  call: WaitingCall,
  label: string,
  own: UnknownRecord,
  change: Change = {},
): Promise<Error | undefined> {
  if (objectIsEmpty(own)) return storeChange(call, label, change);
  const { processor } = call;
  const outsideData: UnknownRecord = {};
  try {
    const uid = processor.root.firebase.auth().currentUser?.uid;
    if (!uid) throw new Error('No user logged in');
    const members = membersPath(processor, label, getEnsuredAppIdFromProcessor(label, processor));
    for (const [path, value] of Object.entries(own)) {
      if (!path.startsWith('customData/')) ensureProfileChange(path, value);
      outsideData[`${members}/${uid}/${path}`] = value;
    }
  } catch (error) {
    return error as Error;
  }
  const failure = await storeChange(call, label, { ...change, outsideData });
  if (!failure && !processor.run.hasEnded()) await refreshUserInfo(processor.root, own);
  return failure;
}

/** The change is stored, and is to show, also if the profile can't be read anew. */
async function refreshUserInfo(root: RootProcessor, own: UnknownRecord): Promise<void> {
  for (const [path, value] of Object.entries(own)) {
    root.setUserInfo(
      root.userInfo && setObjectPropByPath(root.userInfo, path.split('/').filter(Boolean), value),
    );
  }
  await withTimeLimit('connection', root.loadFirebaseUserInfo()).catch(goOn);
}
