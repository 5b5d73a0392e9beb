import { ensureConnection, isOneKey } from '../../core/backend/databaseAccess';
import type { Processor } from '../../core/processor/processorTypes';
import { textOf, valueIsArray, valueIsNumber, valueIsRecord } from '../../core/values';
import { getEnsuredProjectIdFromProcessor } from '../ids';
import { type WaitingCall, waitForAnswer } from '../waiting';
import { GeoFire } from './GeoFire';

/** Each project has one index of points without a group and one for each group. */
export function pathOfIndex(projectId: string, groupName: unknown): string {
  if (!groupName) return `projects/${projectId}/geoFire`;
  if (!isOneKey(groupName)) throw new Error(`Invalid group name [${textOf(groupName)}]`);
  return `projects/${projectId}/geoFireGroups/${textOf(groupName)}`;
}

export const geoIndexOf = (processor: Processor, label: string, groupName: unknown): GeoFire => {
  const path = pathOfIndex(getEnsuredProjectIdFromProcessor(label, processor), groupName);
  return new GeoFire(processor.root.firebase.database().ref(path));
};

/** Changes an index as every write does: not without a connection, and once it is on its way for as long as it takes. */
export async function storeInIndex(call: WaitingCall, write: () => Promise<unknown>): Promise<void> {
  await ensureConnection(call.processor.root.firebase.database());
  await waitForAnswer(call, write());
}

/** Takes more than the engine's usual conversion: an empty text is 0, as stored steps expect. */
export const looseNumber = (value: unknown): number | undefined => {
  const number = Number(value);
  return Number.isNaN(number) ? undefined : number;
};

interface PointWithData {
  latitude: unknown;
  longitude: unknown;
  data: unknown;
}

/** What a stored node tells; nothing where it holds no point. */
export function pointOf(node: unknown): PointWithData | undefined {
  if (!valueIsRecord(node) || !valueIsArray(node.l)) return undefined;
  return { latitude: node.l[0], longitude: node.l[1], data: node.data };
}

export function itemMapOf(index: unknown): Record<string, PointWithData> {
  const items = Object.entries(valueIsRecord(index) || valueIsArray(index) ? index : {}).flatMap(
    ([key, node]) => {
      const point = pointOf(node);
      return point && valueIsNumber(point.latitude) && valueIsNumber(point.longitude) ? [[key, point]] : [];
    },
  );
  return Object.fromEntries(items);
}
