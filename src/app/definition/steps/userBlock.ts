import { userBlock } from '../names';
import { processes } from '../processes';
import {
  constant,
  ours,
  outputOf,
  processBody,
  runProcess,
  step,
  text,
  userEmail,
  userName,
  userPhoto,
} from '../records';
import { change } from './common';

/**
 * The side menu's block with the signed-in person's name, address and photo.
 * The definition holds the process that fills it three times; sign-up runs the
 * first, and the two others differ in steps that are switched off.
 */

const showName = (id: string) => change(id, userBlock.name, 'text', userName, { note: 'User name' });
const showEmail = (id: string) => change(id, userBlock.email, 'text', userEmail, { note: 'User email' });
const showPhoto = (id: string) => change(id, userBlock.photo, 'backgroundImage', userPhoto);

const firstLetter = outputOf('func_hUvCQWA6qnmfStugDxYiV1');
const letterOfThird = outputOf('func_qLGWrsWN968G22kQts2NTX');

const takeLetter = (id: string) =>
  step(
    id,
    'globalFormatter',
    {
      originData: userName,
      originType: text('string'),
      targetType: text('slice'),
      targetTypeDetail: text('0,1'),
    },
    undefined,
    { note: 'First letter', disabled: true },
  );
const showLetter = (id: string, letter: typeof firstLetter) =>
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
    // Ours: the stored data names this step but does not hold it.
    change('func_uHsQBCJfWrA2g2enexLUSn', userBlock.onlyOnIos, 'isHidden', constant(true)),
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
      onIos: [change('func_2DtKuvbNSEnKikynyvcrMr', userBlock.onlyOnIos, 'isHidden', constant(false))],
      onAndroid: [change('func_7XtmmL4bFNTe53JxiKkvLQ', userBlock.onlyOnIos, 'isHidden', constant(true))],
      onWeb: [change('func_j4XYdA1DrwpZWBq7MCyLcP', userBlock.onlyOnIos, 'isHidden', constant(true))],
    }),
  ]),
];

export const fillUserBlock = (id: string | undefined = ours) => runProcess(id, processes.fillUserBlock);

export const unusedUserBlockSteps = [runProcess('func_5oUna2xy4BMv6suYMzqN4N', processes.fillUserBlock2)];
