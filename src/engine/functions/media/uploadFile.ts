/*
 * Turns the input into a list of addresses, reads the details of those on the device, and uploads
 * these once all sizes have passed. Access is requested only if that reading fails, and then it is
 * tried once more. Web addresses travel along as gaps in the list of details, so both lists keep
 * the same positions up to the result. Errors from any of these stages end in errorProcess as they
 * were thrown.
 */
import type { Files } from '../../../platform/contracts';
import { ensureConnection } from '../../core/backend/databaseAccess';
import type { Processor } from '../../core/processor/processorTypes';
import { makeShortId } from '../../core/shortId';
import { getNumberFromUnknown, textOf } from '../../core/values';
import type { FunctionType } from '../contract';
import { getEnsuredAppIdFromProcessor, getEnsuredProjectIdFromProcessor } from '../ids';
import { waitForAnswer } from '../waiting';

type FileAccess = Pick<Files, 'getInfo' | 'requestAccess'>;
type Input = 'uri' | 'maxFileSize' | 'permissionRequestTile' | 'permissionRequestMessage';

/**
 * Stores files of the device and hands on their web addresses: one for one
 * file, a list for a list. What already has a web address keeps it.
 */
export const uploadFile =
  (files: FileAccess): FunctionType<Input, 'successProcess' | 'errorProcess' | 'onWaiting'> =>
  async ({ entryVars, callbacks, report, processor }) => {
    const { uri, maxFileSize, permissionRequestTile, permissionRequestMessage } = entryVars;
    let result: string | string[];
    try {
      // One entry that is no text makes the whole list count as empty. Like a missing uri, it then
      // succeeds with an empty list.
      const isList = Array.isArray(uri) && uri.every((one) => typeof one === 'string');
      const uris: string[] = isList ? uri : typeof uri === 'string' ? [uri] : [];
      const readInfos = () => Promise.all(uris.map((one) => (isLocal(one) ? files.getInfo(one) : undefined)));
      // What was picked, taken or resized is the app's own copy, and needs no permission.
      const infos = await readInfos().catch(async () => {
        const hasAccess = await files.requestAccess({
          title: textOf(permissionRequestTile || 'Access to your files'),
          message: textOf(
            permissionRequestMessage ||
              'To save your file in our servers the application\nneeds to access your files',
          ),
        });
        if (!hasAccess) throw new Error('You need to accept the permissions');
        // If this second reading fails too, its own error is reported, such as the one for a
        // missing file.
        return readInfos();
      });
      // A list of nothing but web addresses sends nothing, so it needs no connection.
      if (uris.some(isLocal)) await ensureConnection(processor.root.firebase.database());
      const addresses = await waitForAnswer(
        { callbacks, report, processor },
        uploadAll({ uris, infos, maxFileSize, processor }),
      );
      // The form follows the input, not the count: a list with one file still gives a list.
      result = typeof uri === 'string' ? addresses[0] : addresses;
    } catch (error) {
      return report('errorProcess', error);
    }
    return report('successProcess', result);
  };

const isLocal = (uri: string) => !uri.startsWith('http');

/** Nothing is sent before every file has passed. */
async function uploadAll({
  uris,
  infos,
  maxFileSize,
  processor,
}: {
  uris: string[];
  /** Of those that are on the device. */
  infos: (Awaited<ReturnType<FileAccess['getInfo']>> | undefined)[];
  maxFileSize: unknown;
  processor: Processor;
}): Promise<string[]> {
  // This loop ends before the first upload starts. Checked inside the map below, a file that is
  // too large could be found after others were already on their way.
  for (const info of infos) if (info) validateSize(info.bytes / 1_000_000, maxFileSize);
  return Promise.all(
    infos.map(async (info, index) => {
      // Promise.all keeps the order of the list, whichever upload ends first.
      if (!info) return uris[index];
      const file = processor.root.firebase
        .storage()
        .ref('media')
        .child(getEnsuredProjectIdFromProcessor('uploadFile', processor))
        .child(getEnsuredAppIdFromProcessor('uploadFile', processor))
        .child('dataApplications')
        .child(makeShortId());
      // The file has to be stored before its address can be requested.
      await file.putFile(info.uri, { contentType: info.contentType });
      return file.getDownloadURL();
    }),
  );
}

/** The limit is a text such as "5mb" or "1.5". */
function validateSize(megabytes: number, maxFileSize: unknown): void {
  // An empty or missing limit, 0 and "none" all mean that any size passes.
  if (!maxFileSize || maxFileSize === 'none') return;
  let limit: number;
  try {
    if (typeof maxFileSize !== 'string') throw new Error('The limit is no text');
    // "5mb" becomes "5", and "1.5" stays as it is. Whatever fails in here gets the same message
    // below, with the limit as it was given.
    limit = getNumberFromUnknown(maxFileSize.replace('mb', ''));
  } catch {
    throw new Error(`Invalid file size limit: ${textOf(maxFileSize)}`);
  }
  // A file of exactly the limit passes.
  if (megabytes > limit) throw new Error('The file size is over the max file size allowed.');
}
