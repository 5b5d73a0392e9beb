import { settings } from '../../../../settings';
import {
  type About,
  type Binding,
  type ControlName,
  constant,
  control,
  now,
  openPage,
  operator,
  ours,
  pageValue,
  property,
  recordOf,
  type Step,
  step,
  text,
} from '../../vocabulary/records';

/** The small steps that every topic uses. `database.ts`, `values.ts` and `lists.ts` hold further kinds. */

export const showLoader = (id: string | undefined = ours) =>
  step(id, 'togglePageLoader', { onlyEnable: constant(true) });
export const hideLoader = (id: string | undefined = ours, about?: About) =>
  step(id, 'togglePageLoader', { onlyDisable: constant(true) }, undefined, about);

/** The page takes the place of all others: "back" does not lead away from it. */
export const replaceAllWith = (id: string | undefined, page: string, data?: Record<string, Binding>) =>
  step(id, 'replaceWindow', { pageTransition: openPage(page, data) });

/** The page opens above the present one. */
export const open = (id: string | undefined, page: string, data?: Record<string, Binding>) =>
  step(id, 'pushWindow', { pageTransition: openPage(page, data) });

/** To the page below, as long as the page where the press was is still on top. */
export const goBack = (id: string | undefined = ours) => step(id, 'backSreen');

/** The page's bottom sheet. */
export const openSheet = (id: string | undefined) => step(id, 'toggleBottomMenu');
export const closeSheet = (id: string | undefined = ours) =>
  step(id, 'toggleBottomMenu', { close: constant(true) });

/** A control by its name, or one that is known only when the step runs, such as an input of a process. */
type Target = ControlName | Binding;

/** Sets one property of a control, such as "text" or "style.color". */
export const change = (
  id: string | undefined,
  target: Target,
  path: string,
  data?: Binding,
  about?: About,
) => {
  const place =
    'source' in target
      ? { element: target, property: text(path) }
      : { element: control(target), property: property(path) };
  return step(id, 'modifyDOM', { data, ...place }, undefined, about);
};

export const show = (id: string | undefined, target: Target) =>
  change(id, target, 'isHidden', constant(false));
export const hide = (id: string | undefined, target: Target) =>
  change(id, target, 'isHidden', constant(true));

/** Takes the property's value away: an empty field has none. */
export const empty = (id: string | undefined, element: ControlName, path = 'value') =>
  change(id, element, path);

/** Later steps of the page read the value with `pageValue`; inside a process it sets one of its inputs. */
export const setPageValue = (id: string | undefined, key: string, value: Binding) =>
  step(id, 'setPageValue', { key: text(key), value });

/** The declared output of a step that tells yes or no. */
export const booleanResult = { outputs: { result: { name: 'result', type: 'boolean' } } };

/** Runs the first steps where there is no value, the others where there is one. */
export const ifEmpty = (
  id: string | undefined,
  value: Binding,
  empty: Step[] | undefined,
  filled?: Step[],
  about?: About,
) => step(id, 'isUndefined', { valueToTest: value }, { successProcess: empty, errorProcess: filled }, about);

/** Runs the steps where there is a value. */
export const ifFilled = (id: string | undefined, value: Binding, filled: Step[]) =>
  ifEmpty(id, value, [], filled);

type Operator = '==' | '===' | '!=' | '<' | '<=' | '>' | '>=';
/** A few are stored with the operator as a text. */
export type Comparison = readonly [a: Binding, operator: Operator | Binding, b: Binding];

/** Runs the first steps where the comparison holds, the others where it does not. */
export const ifTrue = (
  id: string | undefined,
  [a, is, b]: Comparison,
  then?: Step[],
  otherwise?: Step[],
  about?: About,
) =>
  step(
    id,
    'conditional',
    { a, b, operator: typeof is === 'string' ? operator(is) : is },
    { successProcess: then, errorProcess: otherwise },
    about,
  );

/** Runs the steps that stand under the value, for any other value those under `onDefault`. */
export const byValue = (
  id: string | undefined,
  value: Binding,
  steps: Record<string, Step[]>,
  about?: About,
) => {
  const values = Object.keys(steps).filter((name) => name !== 'onDefault');
  return step(
    id,
    'switch',
    { value, case: recordOf(Object.fromEntries(values.map((name) => [name, text(name)]))) },
    steps,
    about,
  );
};

export const alert = (id: string | undefined, subtitle: string, title?: string) =>
  step(id, 'sendAlert', { ...(title !== undefined && { title: text(title) }), subtitle: text(subtitle) });

/** A short message in the middle of the screen. */
export const say = (id: string | undefined, message: string) =>
  step(id, 'toastNotification', { gravity: text('center'), message: text(message) });

/** The same for longer words: it stays a little longer. */
export const toast = (id: string | undefined, message: string) =>
  step(id, 'toastNotification', { duration: text('long'), gravity: text('center'), message: text(message) });

interface Question {
  title: string;
  subtitle: string;
  accept: string;
  cancel: string;
}

/** A question with two answers. The second may just close it. */
export const ask = (
  id: string | undefined,
  { title, subtitle, accept, cancel }: Question,
  onAccept: Step[],
  onCancel?: Step[],
) =>
  step(
    id,
    'confirmationAlert',
    { title: text(title), subtitle: text(subtitle), acceptText: text(accept), cancelText: text(cancel) },
    { onAccept, onCancel },
  );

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

/** Ends a failed attempt. What was typed and shown stays. */
export const fail = (message: string): Step[] => [hideLoader(), alert(ours, message)];

const underWay = 'en curso';

/** For a press that must not act once more, even if it lands before the loader is drawn. */
export const once = (...steps: Step[]) =>
  ifEmpty(ours, pageValue(underWay), [setPageValue(ours, underWay, constant(true)), ...steps]);

/** Ends what `once` began, so that the next press tries again. */
export const giveUp = (message: string) => [setPageValue(ours, underWay, constant(false)), ...fail(message)];

/** What could not be loaded can be asked for again. */
export const offerRetry = (subtitle: string, retry: Step[]) =>
  ask(ours, { title: 'Sin conexión', subtitle, accept: 'Reintentar', cancel: 'Cerrar' }, retry);

/** The same for what a page shows, which is then opened afresh. */
export const offerReload = (subtitle: string, page: string, data?: Record<string, Binding>) => [
  hideLoader(),
  // Without something new in it, this would count as a second press on the same button.
  offerRetry(subtitle, [replaceAllWith(ours, page, { ...data, intento: now })]),
];
