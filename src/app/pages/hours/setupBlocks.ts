/*
 * Gives the set-up pages their common look through small functions that return controls. Sizes and
 * colours are fixed here, while texts, steps and visibility come from the page. A page places
 * logoHeader first and setupBody below it, and the body shows its controls in the order of the
 * array.
 */
import {
  button,
  type Control,
  type ControlOptions,
  icon,
  label,
  type StyleWords,
} from '../../definition/vocabulary';
import { buttonIcon, header, logo } from '../shared/blocks';
import { box, stacked } from '../shared/layout';

/** What the pages of the first set-up share: the logo on top, the coloured ground, note and buttons. */

export const logoHeader = ({ left, fileName }: { left?: Control[]; fileName?: string } = {}) =>
  header({ left, title: logo(97, 50, fileName) });

/** Everything below the header, in one column. */
export const setupBody = (controls: Control[], options: ControlOptions = {}) =>
  box({ width: '100%', height: '90%', background: 'primary:500' }, stacked, controls, options);

/** On a light disc, since its colour would hardly show on the ground. */
export const setupIcon = (source: string, fontSize: number) =>
  icon(source, {
    width: 83,
    height: 39,
    margin: 20,
    padding: 14,
    radius: 150,
    background: 'black:50',
    fontSize,
    color: 'secondary:500',
  });

/**
 * White-toned text, meant for the coloured ground of setupBody.
 */
export const setupTitle = (text: string) =>
  label(text, {
    width: '89%',
    height: 34,
    heightAuto: true,
    color: 'black:50',
    fontSize: 24,
    fontWeight: 'bold',
    textAlign: 'center',
  });

/**
 * The line break at the end belongs to the text and leaves an empty line below it.
 */
export const changeLaterNote = () =>
  label('Podrás personalizar tu disponibilidad más adelante.\n', {
    width: '88%',
    height: 20,
    heightAuto: true,
    margin: [5, 0, 5, 0],
    color: 'black:50',
    fontSize: 10,
    fontStyle: 'italic',
    textAlign: 'center',
  });

/**
 * Takes the bare name of the arrow: 'arrow_back' becomes 'material/arrow_back'. The options are
 * spread last, so an iconConfig among them would replace the arrow.
 */
export const stepButton = (text: string, arrowName: string, options: ControlOptions) =>
  button(
    text,
    {
      width: '90%',
      height: 63,
      margin: 5,
      radius: 5,
      background: 'secondary:900',
      color: 'secondary:50',
      fontSize: 14,
    },
    { iconConfig: buttonIcon(`material/${arrowName}`), ...options },
  );

/**
 * One stepButton needs 73 of the 83, its margins included; two shown in the column would need 146.
 */
export const buttonBand = (buttons: Control[]) => box({ width: '88%', height: 83 }, stacked, buttons);

/**
 * The reversed row swaps the order of icon and text. The style comes last, which lets the page for
 * the session length add a border.
 */
export const laterButton = (options: ControlOptions, style: StyleWords = {}) =>
  button(
    'Definir más tarde',
    {
      flexDirection: 'row-reverse',
      width: '90%',
      height: 45,
      margin: [0, 2, 0, 2],
      radius: 10,
      background: 'transparent',
      color: 'secondary:50',
      fontSize: 12,
      ...style,
    },
    { iconConfig: buttonIcon('material/arrow_forward'), ...options },
  );
