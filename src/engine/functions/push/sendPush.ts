import { textOf, valueIsString, valueIsUndefined } from '../../core/values';
import type { FunctionType } from '../contract';
import { checkTarget, isOptionalText, noDevices, sendCloudMessage, type Target } from './cloudMessage';

type Input =
  | Target
  | 'title'
  | 'body'
  | 'sendToAll'
  | 'androidVisibility'
  | 'largeIconUrl'
  | 'bigPictureUrl'
  | 'usesChronometer'
  | 'vibrate';

const isVisibility = (value: unknown) =>
  valueIsUndefined(value) || value === 'public' || value === 'private' || value === 'secret';

/**
 * The push service takes 4 KB, in which the text stands twice. 500 characters fit also
 * in other alphabets. A pair of codes that makes one emoji isn't cut in half.
 */
const beginningOf = (text: unknown) =>
  textOf(text)
    .slice(0, 500)
    .replace(/[\uD800-\uDBFF]$/, '');

/**
 * Sends a notification to one user or to all users of an app of this project.
 * Tapping it runs a process there.
 */
export const sendPush: FunctionType<Input, 'onSuccess' | 'onError'> = (call) => {
  const { entryVars, report, processor } = call;
  const { title, body, androidVisibility, largeIconUrl, bigPictureUrl } = entryVars;
  const fail = (message?: string) => report('onError', message);
  return sendCloudMessage(
    { ...call, itemContext: {} },
    {
      label: 'sendPush',
      checks: [
        ...checkTarget(call),
        [valueIsString(title), 'Invalid notification title'],
        [valueIsString(body), 'Invalid notification body'],
        [isVisibility(androidVisibility), 'Invalid android visibility'],
        [isOptionalText(largeIconUrl), 'Invalid android largeIconUrl'],
        [isOptionalText(bigPictureUrl), 'Invalid android bigPictureUrl'],
      ],
      message: {
        title,
        body: beginningOf(body),
        displayNotification: true,
        sendToAll: Boolean(entryVars.sendToAll),
        androidVisibility,
        largeIconUrl,
        bigPictureUrl,
        usesChronometer: Boolean(entryVars.usesChronometer),
        vibrate: Boolean(entryVars.vibrate),
      },
      onRefused: fail,
      onReply: ({ success, message, noTokensToSend }) => {
        if (success !== true) return fail(message);
        if (noTokensToSend && processor.root.isInDevelopment)
          return processor.root.alert('Warning', noDevices);
        return report('onSuccess');
      },
      onFailure: (error) => fail(textOf(error)),
    },
  );
};
