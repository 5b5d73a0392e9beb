/*
 * Reads stored points straight from the database, without a GeoFire object, and reports them as
 * maps from key to point. The group name picks the path, and `itemMapOf` drops nodes that hold no
 * numeric point.
 */
import { withTimeLimit } from '../../../platform/timeLimits';
import { textOf, valueIsObject } from '../../core/values';
import type { FunctionType } from '../contract';
import { getErrorMessageNoProjectIdFoundInApp } from '../ids';
import { itemMapOf, pathOfIndex } from './geoIndex';

/** Reads one group, the points without a group ("withoutgroup"), or everything ("allgroupnames"). */
export const geoFireGetAll: FunctionType<
  'groupName',
  'successProcess' | 'noDataProcess' | 'errorProcess'
> = async ({ entryVars: { groupName }, report, processor: { root } }) => {
  const fail = (message: string) => report('errorProcess', message);
  if (typeof groupName !== 'string') return fail('Group name must be a string');
  if (!groupName) return fail('Group name not must be an empty string');
  const projectId = root.getProjectId();
  if (!projectId) return fail(getErrorMessageNoProjectIdFoundInApp('geoFireGetAll'));
  const read = async (path: string) =>
    (await withTimeLimit('answer', root.firebase.database().ref(path).once('value'))).val();

  let found: unknown;
  try {
    if (groupName === 'allgroupnames') {
      const groups = await read(`projects/${projectId}/geoFireGroups`);
      // Groups and points that are named by numbers come back as lists.
      const filled = Object.entries(valueIsObject(groups) ? groups : {}).filter(([, group]) =>
        valueIsObject(group),
      );
      // `withoutGroup` comes last, so it wins over a group of the same name. This object is there
      // even when no point is, so reading everything ends in `successProcess`.
      found = {
        ...Object.fromEntries(filled.map(([name, group]) => [name, itemMapOf(group)])),
        withoutGroup: itemMapOf(await read(pathOfIndex(projectId, undefined))),
      };
    } else {
      const index = await read(pathOfIndex(projectId, groupName === 'withoutgroup' ? undefined : groupName));
      // Only a missing index counts as no data. One whose nodes are all dropped gives an empty
      // map, which is truthy and still a success.
      found = index === null ? undefined : itemMapOf(index);
    }
  } catch (error) {
    return fail(textOf(error));
  }
  return found ? report('successProcess', found) : report('noDataProcess');
};
