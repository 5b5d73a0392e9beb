/*
 * Builds the page of controls that take a choice: pickers, radio buttons, a checkbox, a switch and
 * a slider. All of them log `onChange` through one shared setting, and some also name the
 * properties to read back.
 */
import { exhibit, framed, ink, scrollingPage } from '../kit';

/**
 * The value is the label in lower case, accents kept: 'León' gives { label: 'León', value: 'león'
 * }. Whoever sets a value must use that form, as the picker's button does with 'sur'. The radio's
 * 'Ninguno' is written out because this helper can't give a null value.
 */
const entries = (...labels: string[]) => labels.map((label) => ({ label, value: label.toLowerCase() }));
const logs = { onChange: [''] };

export const choicesPage = scrollingPage('Opciones', [
  exhibit(
    'Picker',
    'picker',
    {
      placeHolder: 'Región',
      items: entries('Norte', 'Sur'),
      arrowsEnabled: true,
      style: { ...framed, padding: [0, 10, 0, 10] },
    },
    {
      logs,
      buttons: {
        'Otras regiones': { items: entries('Este', 'Oeste') },
        'Sur, y su lista': { value: 'sur', items: entries('Norte', 'Sur') },
      },
      reads: ['value', 'label'],
    },
  ),
  exhibit(
    'Picker',
    'search',
    {
      placeHolder: 'Ciudad',
      items: entries('León', 'Mérida', 'Puebla'),
      searchEnabled: true,
      style: { ...framed, padding: [0, 10, 0, 10] },
    },
    { logs },
  ),
  exhibit(
    'radio',
    'radio',
    {
      items: [...entries('Chico', 'Grande'), { label: 'Ninguno', value: null }],
      formOrientation: 'horizontal',
      labelOrientation: 'horizontal',
      style: { ...ink, margin: [4, 16, 4, 0] },
    },
    { logs, reads: ['value'] },
  ),
  exhibit('checkbox', 'checkbox', { label: 'Acepto', style: { color: 'secondary:900' } }, { logs }),
  exhibit('switch', 'switch', { label: 'Avisarme', style: { width: 50, height: 30 } }, { logs }),
  exhibit(
    'slider',
    'slider',
    { label: 'Minutos', value: 20, max: 60, step: 10, style: { width: '100%', height: 30 } },
    { logs },
  ),
]);
