import type { DatabaseListener } from '../../../platform/contracts';
import { isOneKey } from '../../core/backend/databaseAccess';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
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
  const reportNone = () => executeProcesses(undefined, callbacks.noItem);
  const report: DatabaseListener = (snapshot) => {
    const point = pointOf(snapshot.val());
    if (point) executeProcesses(functionId, callbacks.onItemMove, point);
    else reportNone();
  };
  if (!isOneKey(itemKey) || (groupName && !isOneKey(groupName))) return reportNone();
  const path = `${pathOfIndex(projectId, groupName)}/${textOf(itemKey)}`;
  const listener = root.firebase.database().ref(path).on('value', report, reportNone);
  root.registerGeoFireListener({ path, listener });
};
