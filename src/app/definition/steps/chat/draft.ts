import { chat } from '../../controlNames/chat';
import { memory } from '../../memory';
import {
  type Binding,
  computed,
  contentOf,
  inOneText,
  outputOf,
  pageValue,
  remembered,
  result,
  text,
} from '../../vocabulary';
import { change, ifEmpty, ifFilled, ifTrue } from '../shared/common';
import { forget, remember } from '../shared/memory';
import { join } from '../shared/values';

/** All conversations share one field. Words that are not sent wait for their own client. */

export const client = pageValue('id');
export const shownClient = remembered(memory.clientInChat);

const oneAfterOther = (first: Binding, second: Binding) =>
  computed(
    ifEmpty(
      first,
      [result(second)],
      [ifEmpty(second, [result(first)], [result(inOneText(first, text(' '), second))])],
    ),
  );

export const addToDraft = (person: Binding, words: Binding) =>
  remember(memory.draft(person), oneAfterOther(remembered(memory.draft(person)), words));

const draft = memory.draft(client);
const allWords = outputOf('func_draftAndTypedWords');

/** Puts the draft before what has been typed since. A late run may not change the field: the draft then stays. */
export const takeUpDraft = ifFilled(remembered(draft), [
  join(allWords.id, [oneAfterOther(remembered(draft), contentOf(chat.message))]),
  change(chat.message, 'value', allWords.value),
  ifTrue([contentOf(chat.message), '===', allWords.value], [forget(draft)]),
]);
