import { closeSheet } from '../../definition/steps/shared/common';
import {
  type Control,
  icon,
  label,
  type Step,
  type StepId,
  type StyleWords,
  wrapper,
} from '../../definition/vocabulary';
import { atFoot, box, cell, full } from './layout';

/**
 * The bottom sheet in which a professional chooses where a picture comes from.
 * Each page gives its own steps; `choosePictureFor` opens the sheet.
 */

const card: StyleWords = { width: '92%', radius: 10, background: 'black:50' };

const choice = (source: string, words: string, onPress: Step[], style: StyleWords): Control =>
  wrapper(
    { width: '100%', background: 'black:50', ...style },
    [
      cell('20%', [icon(source, { width: 31, height: 33, color: 'secondary:500', fontSize: 28 })]),
      cell('80%', [
        label(
          words,
          {
            width: '100%',
            heightAuto: true,
            color: 'primary:500',
            fontSize: 18,
            fontWeight: 'bold',
            textAlign: 'center',
          },
          // Any larger, and the words don't fit their button on a small phone.
          { maxFontSizeMultiplier: 1.3 },
        ),
      ]),
    ],
    { onPress },
  );

interface PhotoSources {
  pick: Step[];
  take: Step[];
  /** The id of the step that closes the sheet. */
  cancel?: StepId;
  /** The profile has rows of a fixed height; elsewhere they are a share of the page. */
  lowRows?: true;
}

const rounded: StyleWords = { radius: 10 };

/** For a page's `bottomSheet`. */
export function photoSheet({ pick, take, cancel, lowRows }: PhotoSources) {
  const row = { height: lowRows ? 50 : '50%' } as const;
  const cards = [
    box({ ...card, ...(lowRows ? { heightAuto: true } : { height: '40%' }) }, { flexDirection: 'column' }, [
      choice('material/photo_library', 'Adjuntar imagen', pick, {
        ...row,
        ...rounded,
        border: [0, 0, 1, 0],
        borderColor: 'black:100',
      }),
      choice('material/linked_camera', 'Abrir cámara', take, { ...row, ...rounded }),
    ]),
    choice('material/cancel', 'Cancelar', [closeSheet(cancel)], {
      ...card,
      height: lowRows ? 40 : '18%',
      margin: [20, 0, 25, 0],
    }),
  ];
  return {
    active: true,
    style: { ...full, ...atFoot, background: 'transparent' } satisfies StyleWords,
    controls: lowRows
      ? cards
      : [box({ width: '100%', height: '40%', background: 'transparent' }, atFoot, cards)],
  };
}
