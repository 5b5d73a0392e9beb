/*
 * Builds the page of text fields, all with the tag 'ionitem' and one shared style; they differ in
 * what is added, such as a length limit, a mask, hidden text or place suggestions.
 */
import { exhibit, framed, scrollingPage } from '../kit';

/**
 * `as const` keeps the four paddings a tuple and the words literal types; each field receives this
 * same object, so a change here reaches all four.
 */
const style = { ...framed, padding: [0, 10, 0, 10], placeHolderColor: 'black:200' } as const;

export const fieldsPage = scrollingPage('Campos', [
  exhibit(
    'ionitem',
    'name',
    {
      placeHolder: 'Nombre',
      textFieldConfig: { charMax: 3 },
      iconConfig: { enabled: true, icon: 'person' },
      style,
    },
    {
      logs: { onChange: [''], onSubmitEditing: [] },
      buttons: { Enfocar: { focus: true } },
      reads: ['value'],
    },
  ),
  exhibit(
    'ionitem',
    'code',
    { placeHolder: 'Código', inputMask: '99-99', style },
    { logs: { onMaskMatched: ['0'] } },
  ),
  exhibit(
    'ionitem',
    'secret',
    { placeHolder: 'Clave', 'secure-text-entry': true, style },
    { buttons: { 'Mostrar clave': { 'secure-text-entry': false } } },
  ),
  exhibit(
    'ionitem',
    'place',
    { placeHolder: 'Dirección', placesAutocomplete: true, components: 'country:MX', style },
    { logs: { onChange: ['location.latitude'] } },
  ),
]);
