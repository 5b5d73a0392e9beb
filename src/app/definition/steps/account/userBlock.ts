/*
 * Defines one process that writes values of the current user into controls, and a maker for the
 * step that starts it. The steps stand once in the process body, so a change there reaches each
 * caller, such as sign-up.
 */
import { userBlock } from '../../controlNames/account';
import { processes } from '../../processes';
import {
  type Output,
  optionalId,
  outputOf,
  processBody,
  runProcess,
  type StepId,
  userEmail,
  userName,
  userPhoto,
} from '../../vocabulary';
import { change } from '../shared/common';
import { convert } from '../shared/values';

/** The side menu's block with the signed-in person's name, address and photo. */

const showName = (id: StepId) => change(id, userBlock.name, 'text', userName, { note: 'User name' });
const showEmail = (id: StepId) => change(id, userBlock.email, 'text', userEmail, { note: 'User email' });
const showPhoto = (id: StepId) => change(id, userBlock.photo, 'backgroundImage', userPhoto);

const firstLetter = outputOf('func_hUvCQWA6qnmfStugDxYiV1');

/**
 * Slice with 0,1 keeps the first character, so Ana becomes A. This step and showLetter are both
 * marked disabled and belong together: the second reads what the first puts out.
 */
const takeLetter = (id: StepId) =>
  convert(id, userName, 'string', ['slice', '0,1'], { note: 'First letter', disabled: true });
const showLetter = (id: StepId, letter: Output) =>
  change(id, userBlock.letter, 'text', letter.value, { note: 'Modify letter', disabled: true });

export const userBlockProcesses = [
  processBody(processes.fillUserBlock, [
    showName('func_hpUmUiakXsBfyCjbzb73vw'),
    showEmail('func_5XJaTWJfyciDoFDK4LkEJF'),
    takeLetter(firstLetter.id),
    showLetter('func_bSH4nh1yvXtLiXpWgBxrFL', firstLetter),
    showPhoto('func_NGk1Aze1R2sWdX3vvjBRU'),
  ]),
];

export const fillUserBlock = optionalId(() => runProcess(processes.fillUserBlock));
