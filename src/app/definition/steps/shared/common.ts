import { settings } from '../../../../settings';
import { memory } from '../../memory';
import {
  type About,
  type Binding,
  type ControlName,
  constant,
  contentOf,
  control,
  type Inputs,
  isProfileLoaded,
  openPage,
  operator,
  optionalId,
  pageValue,
  property,
  recordOf,
  type Step,
  type StepId,
  step,
  text,
  thisPageAgain,
  thisRoute,
} from '../../vocabulary';
import { forget, ifFirst } from './memory';

/** The small steps that every topic uses. `database.ts`, `values.ts` and `lists.ts` hold further kinds. */

export const showLoader = optionalId(() => step('togglePageLoader', { onlyEnable: constant(true) }));
export const hideLoader = optionalId((about?: About) =>
  step('togglePageLoader', { onlyDisable: constant(true) }, undefined, about),
);

/** The page takes the place of all others: "back" does not lead away from it. */
export const replaceAllWith = optionalId((page: string, data?: Record<string, Binding>) =>
  step('replaceWindow', { pageTransition: openPage(page, data) }),
);

/** The same, also where the page is on top already: it then starts afresh. */
export const startAfreshOn = optionalId((page: string) =>
  step('replaceWindow', { pageTransition: openPage(page), afresh: constant(true) }),
);

/** The run's page starts afresh, with the values that it was opened with. The pages below it stay. */
export const reload = () => step('replaceTopPage', { pageTransition: thisPageAgain });

/** The page opens above the present one. */
export const open = optionalId((page: string, data?: Record<string, Binding>) =>
  step('pushWindow', { pageTransition: openPage(page, data) }),
);

/** To the page below. */
export const goBack = optionalId(() => step('backSreen'));

/** The page's bottom sheet. */
export const openSheet = optionalId(() => step('toggleBottomMenu'));
export const closeSheet = optionalId(() => step('toggleBottomMenu', { close: constant(true) }));

/** A control by its name, or one that is known only when the step runs, such as an input of a process. */
type Target = ControlName | Binding;

/** Sets one property of a control, such as "text" or "style.color". */
export const change = optionalId((target: Target, path: string, data?: Binding, about?: About) => {
  const place =
    'source' in target
      ? { element: target, property: text(path) }
      : { element: control(target), property: property(path) };
  return step('modifyDOM', { data, ...place }, undefined, about);
});

export const show = optionalId((target: Target) => change(target, 'isHidden', constant(false)));
export const hide = optionalId((target: Target) => change(target, 'isHidden', constant(true)));

/** For the row that a message asks for: on a small screen it may be scrolled away. */
export const scrollTo = (target: ControlName) => change(target, 'scrollIntoSight', constant(true));

/** Takes the property's value away: an empty field has none. */
export const empty = optionalId((element: ControlName, path: string = 'value') => change(element, path));

/** Later steps of the page read the value with `pageValue`; inside a process it sets one of its inputs. */
export const setPageValue = optionalId((key: string, value: Binding) =>
  step('setPageValue', { key: text(key), value }),
);

/** Shows in a field what is stored, and keeps as the page value `shownAs` what that was. */
export const showStored = (field: ControlName, shownAs: string, value: Binding, id?: StepId) => [
  change(id, field, 'value', value),
  setPageValue(shownAs, value),
];

/** Another device may store something else meanwhile. It must not take the place of what was chosen on this one. */
export const ifUntouched = (field: ControlName, shownAs: string, then: Step[]) =>
  ifTrue([contentOf(field), '===', pageValue(shownAs)], then);

/** The declared output of a step that tells yes or no. */
export const booleanResult = { outputs: { result: { name: 'result', type: 'boolean' } } };

/** Runs the first steps where there is no value, the others where there is one. */
export const ifEmpty = optionalId(
  (value: Binding, empty: Step[] | undefined, filled?: Step[], about?: About) =>
    step('isUndefined', { valueToTest: value }, { successProcess: empty, errorProcess: filled }, about),
);

/** Runs the steps where there is a value. */
export const ifFilled = optionalId((value: Binding, filled: Step[]) => ifEmpty(value, [], filled));

type Operator = '==' | '===' | '!=' | '<' | '<=' | '>' | '>=';
/** The operator may be a binding too. */
export type Comparison = readonly [a: Binding, operator: Operator | Binding, b: Binding];

/** Runs the first steps where the comparison holds, the others where it does not. */
export const ifTrue = optionalId(([a, is, b]: Comparison, then?: Step[], otherwise?: Step[], about?: About) =>
  step(
    'conditional',
    { a, b, operator: typeof is === 'string' ? operator(is) : is },
    { successProcess: then, errorProcess: otherwise },
    about,
  ),
);

/** A number, or a text that is nothing but one: any other value fails every comparison of size. */
export const ifNumber = optionalId((value: Binding, then: Step[], otherwise?: Step[]) =>
  ifTrue([value, '<=', value], then, otherwise),
);

/** For steps that go by the user's profile, which may not have come yet. */
export const ifProfileLoaded = (then: Step[], otherwise: Step[]) =>
  ifEmpty(isProfileLoaded(), otherwise, then);

/** Runs the steps once the profile has come, however long that takes. The steps after it wait too. */
export const whenProfileLoaded = (then: Step[]) => ifFilled(isProfileLoaded({ waits: true }), then);

/** Runs the steps that stand under the value, for any other value those under `onDefault`. */
export const byValue = optionalId((value: Binding, steps: Record<string, Step[]>, about?: About) => {
  const values = Object.keys(steps).filter((name) => name !== 'onDefault');
  return step(
    'switch',
    { value, case: recordOf(Object.fromEntries(values.map((name) => [name, text(name)]))) },
    steps,
    about,
  );
});

export const alert = optionalId((subtitle: string, title?: string | Binding) =>
  step('sendAlert', {
    ...(title !== undefined && { title: typeof title === 'string' ? text(title) : title }),
    subtitle: text(subtitle),
  }),
);

const toastWith = (inputs: Inputs<'toastNotification'>) =>
  optionalId((message: string) => step('toastNotification', { ...inputs, message: text(message) }));

/** A short message at the foot of the page. */
export const say = toastWith({});

/** The same for longer words: it stays a little longer. */
export const toast = toastWith({ duration: text('long') });

/** In the middle of the screen, where the eye is while a form is filled in. */
export const sayInMiddle = toastWith({ gravity: text('center') });
export const toastInMiddle = toastWith({ duration: text('long'), gravity: text('center') });

interface Question {
  title: string;
  subtitle: string;
  accept: string;
  cancel: string;
}

/** A question with two answers. The second may just close it. */
export const ask = optionalId(
  ({ title, subtitle, accept, cancel }: Question, onAccept: Step[], onCancel?: Step[]) =>
    step(
      'confirmationAlert',
      { title: text(title), subtitle: text(subtitle), acceptText: text(accept), cancelText: text(cancel) },
      { onAccept, onCancel },
    ),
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

/** Ends a failed attempt. What was typed and shown stays. `about` heads the message, which may come over another page. */
export const fail = (message: string, about?: Binding): Step[] => [hideLoader(), alert(message, about)];

const underWay = memory.underWay(thisRoute);

/**
 * For a press that must not act again while it is being carried out, or waits for the connection.
 * The loader belongs among the steps. Each of their ends runs `allowAgain` or `giveUp`.
 */
export const once = (...steps: Step[]) =>
  ifFirst(underWay, steps, [say('Lo anterior todavía se está enviando.')]);

export const allowAgain = forget(underWay);

/** Ends what `once` began with a failure, so that the next press tries again. */
export const giveUp = (message: string, about?: Binding) => [allowAgain, ...fail(message, about)];

/** What could not be loaded can be asked for again. */
export const offerRetry = (subtitle: string, retry: Step[]) =>
  ask({ title: 'Sin conexión', subtitle, accept: 'Reintentar', cancel: 'Cerrar' }, retry);

/** The same for what a page shows, which is then opened afresh. */
export const offerReload = (subtitle: string) => [hideLoader(), offerRetry(subtitle, [reload()])];
