/*
 * Subscribes to the database node of one point and reports its place at first and after each
 * change, or `noItem` when the node holds no point. The root receives path and listener together,
 * which is what detaching needs.
 */
import type { DatabaseListener } from '../../../platform/contracts';
import { isOneKey } from '../../core/backend/databaseAccess';
import { textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { pathOfIndex, pointOf } from './geoIndex';

/** Follows one point until the page changes. */
export const geoFireListenItem: FunctionType<'itemKey' | 'groupName', 'onItemMove' | 'noItem'> = ({
  entryVars: { itemKey, groupName },
  report,
  processor: { root },
}) => {
  const projectId = root.getProjectId();
  if (!projectId) return;
  const reportNone = () => report('noItem');
  const reportPoint: DatabaseListener = (snapshot) => {
    const point = pointOf(snapshot.val());
    if (point) report('onItemMove', point);
    else reportNone();
  };
  // Checked first because `pathOfIndex` throws on a bad group name, and no `try` surrounds it
  // here.
  if (!isOneKey(itemKey) || (groupName && !isOneKey(groupName))) return reportNone();
  const path = `${pathOfIndex(projectId, groupName)}/${textOf(itemKey)}`;
  const listener = root.firebase.database().ref(path).on('value', reportPoint, reportNone);
  root.registerGeoFireListener({ path, listener });
};
