import { settings } from '../../../settings';
import {
  type Binding,
  type ControlName,
  computed,
  constant,
  contentOf,
  control,
  listInstructions,
  now,
  openPage,
  ours,
  outputOf,
  pageValue,
  property,
  result,
  type Step,
  step,
  text,
} from '../records';

/** The small steps that every topic uses. Without an id they are ours. */

export const showLoader = (id: string | undefined = ours) =>
  step(id, 'togglePageLoader', { onlyEnable: constant(true) });
export const hideLoader = (id: string | undefined = ours) =>
  step(id, 'togglePageLoader', { onlyDisable: constant(true) });

/** The page takes the place of all others: "back" does not lead away from it. */
export const replaceAllWith = (id: string | undefined, page: string, data?: Record<string, Binding>) =>
  step(id, 'replaceWindow', { pageTransition: openPage(page, data) });

/** The page opens above the present one. */
export const open = (id: string | undefined, page: string, data?: Record<string, Binding>) =>
  step(id, 'pushWindow', { pageTransition: openPage(page, data) });

/** To the page below, as long as the page where the press was is still on top. */
export const goBack = (id: string | undefined = ours) => step(id, 'backSreen');

/** Sets one property of a control, such as "text" or "isHidden". */
export const change = (
  id: string | undefined,
  element: ControlName,
  path: string,
  data: Binding,
  about?: { note?: string; disabled?: true },
) => step(id, 'modifyDOM', { data, element: control(element), property: property(path) }, undefined, about);

/** Takes the property's value away: an empty field has none. */
export const empty = (id: string | undefined, element: ControlName, path = 'value') =>
  step(id, 'modifyDOM', { element: control(element), property: property(path) });

/** Later steps of the page read the value with `pageValue`; inside a process it sets one of its inputs. */
export const setPageValue = (id: string | undefined, key: string, value: Binding) =>
  step(id, 'setPageValue', { key: text(key), value });

/** The declared output of a step that tells yes or no. */
export const booleanResult = { outputs: { result: { name: 'result', type: 'boolean' } } };

/** Runs the first steps where there is no value, the others where there is one. */
export const ifEmpty = (
  id: string | undefined,
  value: Binding,
  empty: Step[],
  filled?: Step[],
  about?: { note?: string; outputs?: Record<string, unknown> },
) => step(id, 'isUndefined', { valueToTest: value }, { successProcess: empty, errorProcess: filled }, about);

/**
 * Ours: until its first rows arrive, a list would show the sample row as if it were one. `meanwhile` runs
 * on the first visit only; later ones begin with the rows of the last.
 */
export const removeSample = (list: ControlName, ...meanwhile: Step[]) =>
  ifEmpty(ours, contentOf(list, 'listItemControlTemplate'), [removeRows(list), ...meanwhile]);

export const removeRows = (list: ControlName, direction: { isHorizontal?: Binding } = {}) =>
  step(ours, 'pushCollectionDOM', {
    ...direction,
    listData: constant({}),
    listInstructions: listInstructions({ listControlId: list.id }),
  });

/** Two texts as one, such as the keys by which an owner's records of one status are found. */
export const joined = (id: string, value1: Binding, value2: Binding, resultId: string | undefined = ours) =>
  computed(step(id, 'concat', { value1, value2 }), result(resultId, outputOf(id).value));

/** A time in milliseconds, written by a pattern such as "HH:mm". */
export const formatTime = (id: string | undefined, time: Binding, pattern: string) =>
  step(id, 'globalFormatter', {
    originData: time,
    originType: text('date'),
    originTypeDetail: text('x'),
    targetType: text('date'),
    targetTypeDetail: text(pattern),
    locale: text('spanish'),
  });

export const alert = (id: string | undefined, subtitle: string, title?: string) =>
  step(id, 'sendAlert', { ...(title !== undefined && { title: text(title) }), subtitle: text(subtitle) });

/** A short message in the middle of the screen. */
export const say = (id: string | undefined, message: string) =>
  step(id, 'toastNotification', { gravity: text('center'), message: text(message) });

/** The same for longer words: it stays a little longer. */
export const toast = (id: string | undefined, message: string) =>
  step(id, 'toastNotification', { duration: text('long'), gravity: text('center'), message: text(message) });

/** A push message's way into one of the two other apps of the project. */
export const partner = (
  app: 'adminAppId' | 'clientAppId',
  process: keyof typeof settings.partnerProcesses,
  appProcessParams?: Record<string, Binding>,
): Binding =>
  constant({
    appId: settings[app],
    appProcessId: settings.partnerProcesses[process],
    ...(appProcessParams && { appProcessParams }),
  });

/** Ours: ends a failed attempt. What was typed and shown stays. */
export const fail = (message: string): Step[] => [hideLoader(), alert(ours, message)];

// A press that lands before the loader is drawn must not act once more.

const underWay = 'en curso';

export const once = (...steps: Step[]) =>
  ifEmpty(ours, pageValue(underWay), [setPageValue(ours, underWay, constant(true)), ...steps]);

/** Ends what `once` began, so that the next press tries again. */
export const giveUp = (message: string) => [setPageValue(ours, underWay, constant(false)), ...fail(message)];

/** Ours: what could not be loaded can be asked for again. */
export const offerRetry = (subtitle: string, retry: Step[]) =>
  step(
    ours,
    'confirmationAlert',
    {
      title: text('Sin conexión'),
      subtitle: text(subtitle),
      acceptText: text('Reintentar'),
      cancelText: text('Cerrar'),
    },
    { onAccept: retry },
  );

/** Ours: the same for what a page shows, which is then opened afresh. */
export const offerReload = (subtitle: string, page: string, data?: Record<string, Binding>) => [
  hideLoader(),
  // Without something new in it, this would count as a second press on the same button.
  offerRetry(subtitle, [replaceAllWith(ours, page, { ...data, intento: now })]),
];
