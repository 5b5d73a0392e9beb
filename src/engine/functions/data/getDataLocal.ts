import { cleanDatabasePath } from '../../core/store/localData';
import { getValueByPathFromUnknown, messageOf, objectIsEmpty, valueIsNullOrUndef } from '../../core/values';
import type { FunctionType } from '../contract';
import { getDbPathFromArrayOfValues } from './databasePath';

/** Reads the device's own data once, or again at each change until the page changes. */
export const getDataLocal: FunctionType<
  'pathOnLS' | 'isRealTime',
  'successProcess' | 'onNoData' | 'onEnd' | 'errorProcess'
> = async ({ entryVars: { pathOnLS, isRealTime }, report, processor: { root, run } }) => {
  let path: string;
  try {
    path = getDbPathFromArrayOfValues(pathOnLS);
  } catch (error) {
    await report('errorProcess', messageOf(error));
    return report('onEnd', undefined);
  }

  const answer = async (value: unknown) => {
    await (valueIsNullOrUndef(value) || objectIsEmpty(value)
      ? report('onNoData')
      : report('successProcess', value));
    await report('onEnd', value);
  };
  // Registered before the first answer, whose steps may take their time or write to the path themselves.
  if (isRealTime && run.isInFront()) root.localStorage.addListener({ path, listener: answer });
  await answer(getValueByPathFromUnknown(root.localStorage.getData(), cleanDatabasePath(path).split('/')));
};
