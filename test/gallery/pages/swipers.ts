/*
 * Builds the page of two swipers over the same three words, one of fixed height and one as high as
 * its pages.
 */
import type { StyleWords } from '../../../src/app/definition/vocabulary/controls';
import { box, exhibit, scrollingPage, text } from '../kit';

/**
 * Boxes are named by position and texts by word, as in 'swiper:0' and 'swiper:Uno', so their ids
 * differ. `size` comes after the width and could replace it.
 */
const slides = (id: string, size: StyleWords) =>
  ['Uno', 'Dos', 'Tres'].map((word, position) =>
    box(
      `${id}:${position}`,
      {
        width: '100%',
        ...size,
        alignItems: 'center',
        justifyContent: 'center',
        background: 'secondary:A100',
      },
      [text(`${id}:${word}`, word)],
    ),
  );

/**
 * Three pages have the indexes 0 to 2, so a `currentIndex` of 5 lies beyond the last one.
 */
export const swipersPage = scrollingPage('Carruseles', [
  exhibit(
    'Swiper',
    'swiper',
    {
      controls: slides('swiper', { height: '100%' }),
      showPoints: true,
      showsButtons: true,
      style: { width: '100%', height: 160 },
    },
    {
      buttons: {
        'A la segunda': { currentIndex: 1 },
        'A la sexta': { currentIndex: 5 },
        'Pasar solo': { autoPlay: 0.5 },
      },
      reads: ['currentIndex'],
    },
  ),
  exhibit('Swiper', 'as high as its pages', {
    controls: slides('high', { height: 90 }),
    style: { width: '100%', heightAuto: true },
  }),
]);
