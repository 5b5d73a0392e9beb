import type { DatabaseListener } from '../../../platform/contracts';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { isOneKey } from '../members/memberRecords';
import { pathOfIndex, pointOf } from './geoIndex';

/** Follows one point until the page changes. */
export const geoFireListenItem: FunctionType<'itemKey' | 'groupName', 'onItemMove' | 'noItem'> = ({
  functionId,
  entryVars: { itemKey, groupName },
  callbacks,
  executeProcesses,
  processor: { root },
}) => {
  const projectId = root.getProjectId();
  if (!projectId) return;
  const report: DatabaseListener = (snapshot) => {
    const point = pointOf(snapshot.val());
    if (point) executeProcesses(functionId, callbacks.onItemMove, point);
    else executeProcesses(undefined, callbacks.noItem);
  };
  if (!isOneKey(itemKey)) return executeProcesses(undefined, callbacks.noItem);
  const path = `${pathOfIndex(projectId, groupName)}/${textOf(itemKey)}`;
  const listener = root.firebase.database().ref(path).on('value', report);
  root.registerGeoFireListener({ path, listener });
};
