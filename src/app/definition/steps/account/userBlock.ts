import { userBlock } from '../../controlNames/account';
import { processes } from '../../processes';
import {
  type Output,
  optionalId,
  outputOf,
  processBody,
  runProcess,
  type StepId,
  step,
  userEmail,
  userName,
  userPhoto,
} from '../../vocabulary';
import { change, hide, show } from '../shared/common';
import { convert } from '../shared/values';

/**
 * The side menu's block with the signed-in person's name, address and photo.
 * The definition holds the process that fills it three times; sign-up runs the
 * first, and the two others differ in steps that are switched off.
 */

const showName = (id: StepId) => change(id, userBlock.name, 'text', userName, { note: 'User name' });
const showEmail = (id: StepId) => change(id, userBlock.email, 'text', userEmail, { note: 'User email' });
const showPhoto = (id: StepId) => change(id, userBlock.photo, 'backgroundImage', userPhoto);

const firstLetter = outputOf('func_hUvCQWA6qnmfStugDxYiV1');
const letterOfThird = outputOf('func_qLGWrsWN968G22kQts2NTX');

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
  processBody(processes.fillUserBlock2, [
    showName('func_fEj918JJW8S1w2EZnKyLqU'),
    showEmail('func_2eCjUKe3jK775oMFwMDiZH'),
    takeLetter('func_m2HAodjQHfJhgmjE6yFhF7'),
    // Ours
    hide('func_uHsQBCJfWrA2g2enexLUSn', userBlock.onlyOnIos),
    showPhoto('func_6woNv1B25BnqTfeyHQCy4S'),
  ]),
  processBody(processes.fillUserBlock3, [
    showName('func_jgrAMgiAGvi5DLBoWf75bW'),
    showEmail('func_a7Pz5fZetpBRt7Yf89H8Pk'),
    // Ours: gives the letter that the next step would show.
    takeLetter(letterOfThird.id),
    showLetter('func_i3DnV65khVvTDyfCLi9PhF', letterOfThird),
    showPhoto('func_gbbFydpGkcEp9XnbyUgPsh'),
    step('func_4T9a4F4MsQ9En3Q1JtGis2', 'basedOnCurrentOs', undefined, {
      onIos: [show('func_2DtKuvbNSEnKikynyvcrMr', userBlock.onlyOnIos)],
      onAndroid: [hide('func_7XtmmL4bFNTe53JxiKkvLQ', userBlock.onlyOnIos)],
      onWeb: [hide('func_j4XYdA1DrwpZWBq7MCyLcP', userBlock.onlyOnIos)],
    }),
  ]),
];

export const fillUserBlock = optionalId(() => runProcess(processes.fillUserBlock));

export const unusedUserBlockSteps = [runProcess('func_5oUna2xy4BMv6suYMzqN4N', processes.fillUserBlock2)];
