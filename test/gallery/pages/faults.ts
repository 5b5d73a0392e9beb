import { getValueByPathFromUnknown } from '../../../src/engine/core/values';
import {
  box,
  button,
  control,
  type Fields,
  framed,
  ink,
  rowsOf,
  scrollingPage,
  text,
  writeAll,
} from '../kit';

const icon = { src: { name: 'check' }, style: ink };
const radio = { items: [{ label: 'Sí', value: true }], style: ink };
const chart = { typeGraphic: 'barChart', data: [1], style: { width: 116, height: 80 } };
const boxed = (id: string) => ({ controls: [text(`${id}:text`, id)] });

/** What steps can write into a control, and no control should mind. */
const faults: [tag: string, fields: Fields, property: string, value: unknown][] = [
  ['icon', icon, 'src.name', undefined],
  ['icon', icon, 'src', 'check'],
  ['button', { label: 'Botón', style: ink }, 'label', { a: 1 }],
  ['radio', radio, 'items', false],
  ['radio', radio, 'items', { a: { label: 'No', value: false } }],
  ['radio', radio, 'items', [null]],
  ['graphicView', chart, 'data', null],
  ['graphicView', chart, 'data', { a: 1 }],
  ['graphicView', chart, 'labels', 'Ene'],
  ['datePicker', { style: { ...framed, width: 116 } }, 'modeDate', ''],
  ['text', { text: 'Color', style: ink }, 'style.color', { type: 'palette' }],
  ['View', boxed('Eventos'), 'events', null],
  ['View', boxed('Hijos'), 'controls', { a: 1 }],
  ['View', boxed('Huecos'), 'controls', [null]],
  ['Swiper', { ...boxed('Páginas'), style: { width: 116, height: 30 } }, 'controls', null],
  ['Picker', { style: { ...framed, width: 116 } }, 'placeHolder', { a: 1 }],
  ['ionitem', { style: { ...framed, width: 116 } }, 'keyboardReturnKeyType', 'ahora'],
  ['calendar', { style: { width: '100%' } }, 'value', 'zzz'],
];

/** A control with the steps that put the fault into it and take it out again. */
function spoilable(id: string, [tag, fields, property, value]: (typeof faults)[number]) {
  const record = control(tag, id, fields);
  return {
    record,
    spoil: writeAll(id, { [property]: value }),
    mend: writeAll(id, { [property]: getValueByPathFromUnknown(record, property.split('.')) }),
  };
}

const harmless = faults.map((fault, position) => spoilable(`fault ${position}`, fault));
// No renderer looks for this one: the control is not drawn at all.
const fatal = spoilable('beyond drawing', ['View', boxed('Frágil'), 'events', [null]]);

/** These come with the definition, so they are met when it is taken in, before anything is drawn. */
const withoutChildren = [{ a: text('stray', 'Perdido') }, null, [null]].map((controls, position) =>
  control('View', `childless ${position}`, { controls, style: { width: 20, height: 20, border: 1 } }),
);

export const faultsPage = scrollingPage('Fallos', [
  box('faults', { padding: 12 }, [
    ...rowsOf('spoilers', [
      button(
        'spoil',
        'Estropear',
        harmless.flatMap(({ spoil }) => spoil),
      ),
      button('break', 'Romper', fatal.spoil),
      button(
        'mend',
        'Arreglar',
        [...harmless, fatal].flatMap(({ mend }) => mend),
      ),
    ]),
    fatal.record,
    ...rowsOf('childless', withoutChildren),
    ...rowsOf(
      'spoilable',
      harmless.map(({ record }) => record),
    ),
  ]),
]);
