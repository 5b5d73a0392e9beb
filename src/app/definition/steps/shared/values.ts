import {
  type About,
  type Binding,
  computed,
  optionalId,
  outputOf,
  result,
  type StepId,
  step,
  text,
} from '../../vocabulary';

/** Steps that make one value of others, and the same as bindings: they stand where the value is needed. */

/** In milliseconds. */
export const oneDay = text('86400000');

/** The form of a value, with a detail where it needs one: `'number'`, `['slice', '0,1']`. */
type Form = string | readonly [type: string, detail: string | Binding];

const formOf = (form: Form): Binding[] =>
  typeof form === 'string'
    ? [text(form)]
    : [text(form[0]), typeof form[1] === 'string' ? text(form[1]) : form[1]];

/** The value in another form, such as an object's records as a list. */
export const convert = optionalId((value: Binding, from: Form, to: Form, about?: About) => {
  const [originType, originTypeDetail] = formOf(from);
  const [targetType, targetTypeDetail] = formOf(to);
  return step(
    'globalFormatter',
    { originData: value, originType, originTypeDetail, targetType, targetTypeDetail },
    undefined,
    about,
  );
});

/** What was typed, without the blanks around it: keyboards leave one behind each word that they complete. */
export const trimmed = (id: StepId, value: Binding) =>
  computed(convert(id, value, 'string', 'trim'), result(outputOf(id).value));

/** A time in milliseconds, or one written by the pattern `from`, in another pattern such as "HH:mm". */
export const formatTime = optionalId(
  (time: Binding, pattern: string, { from = 'x', note }: { from?: string; note?: string } = {}) =>
    step(
      'globalFormatter',
      {
        originData: time,
        originType: text('date'),
        originTypeDetail: text(from),
        targetType: text('date'),
        targetTypeDetail: text(pattern),
        locale: text('spanish'),
      },
      undefined,
      { note },
    ),
);

export const formattedTime = (id: StepId, time: Binding, pattern: string, resultId?: StepId) =>
  computed(formatTime(id, time, pattern), result(resultId, outputOf(id).value));

/** Several texts as one, such as the keys by which an owner's records of one status are found. */
export const join = optionalId((values: Binding[], about?: About) =>
  step(
    'concat',
    Object.fromEntries(values.map((value, index) => [`value${index + 1}`, value])),
    undefined,
    about,
  ),
);

export const joined = (id: StepId, values: Binding[], resultId?: StepId) =>
  computed(join(id, values), result(resultId, outputOf(id).value));
