/*
 * Describes a bottom sheet as plain data: an id, an `active` flag, a style and the controls to
 * draw. Two buttons offer a place side by side, and a third closes the sheet. The buttons come
 * from one helper, so they share their look and differ in text, id, width and steps.
 */
import { closeSheet, hideLoader, showLoader } from '../../definition/steps/shared/common';
import { button, label, type Step, wrapper } from '../../definition/vocabulary';
import { box, cell, centred, full } from '../shared/layout';

/**
 * The width is a plain number, not a percentage: 100 for the two places and 162 for the wider
 * close button.
 */
const sheetButton = (text: string, id: string, width: number, onPress: Step[]) =>
  button(text, { width, height: 42, radius: 5, background: 'black:900', color: 'black:50' }, { id, onPress });

/**
 * The steps are listed in order: the sheet closes first, so it no longer covers the page when the
 * loader appears. Two of these cells, 50% each, fill the row.
 */
const place = (text: string, id: string) =>
  cell('50%', [sheetButton(text, id, 100, [closeSheet(), showLoader(), hideLoader()])]);

/** Where will the appointment take place? Inactive: nothing asks yet, and nothing keeps the answer. */
export const placeSheet = {
  id: 'f9c0a544-157d-11ec-afdf-4b9e5df044b3',
  active: false,
  style: {
    ...full,
    alignItems: 'center',
    justifyContent: 'flex-end',
    background: 'secondary:500:0.2',
  } as const,
  controls: [
    box({ width: '100%', height: '70%', flexDirection: 'column' }, centred, [
      box(
        {
          width: '90%',
          height: '70%',
          flexDirection: 'column',
          alignItems: 'center',
          radius: 15,
          background: 'black:50',
        },
        centred,
        [
          label(
            'Donde se atenderá la cita?',
            {
              width: '100%',
              height: 35,
              heightAuto: true,
              margin: [0, 0, 20, 0],
              color: 'primary:500',
              fontSize: 15,
              fontWeight: 'bold',
              textAlign: 'center',
            },
            { id: '90494580-35b0-11ec-9573-fb6219757e71' },
          ),
          wrapper({ width: '100%', height: 50, margin: [0, 0, 20, 0] }, [
            place('A domicilio', 'ad24a960-35b0-11ec-9573-fb6219757e71'),
            place('En oficina', 'b8162ce0-35b0-11ec-9573-fb6219757e71'),
          ]),
          sheetButton('Cerrar', '3f79a3f0-35b2-11ec-9573-fb6219757e71', 162, [closeSheet()]),
        ],
      ),
    ]),
  ],
};
