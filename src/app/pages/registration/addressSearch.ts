import { placeSearch } from '../../definition/controlNames/registration';
import { pages } from '../../definition/names';
import {
  limitSearchToOurCountries,
  searchOnMap,
  showChosenPlaceOnMap,
} from '../../definition/steps/registration/address';
import { goBack } from '../../definition/steps/shared/common';
import { label, page, textInput } from '../../definition/vocabulary';
import { backHeader } from '../shared/blocks';
import { box, centred, fromTop, full } from '../shared/layout';
import { ids } from './addressSearch.ids';

/** Where the office is: its address is typed and chosen here, or looked for on the map. */
export const addressSearchPage = page(pages.addressSearch, {
  name: '02.4 Autocompletar',
  isDynamicLoadingEnabled: false,
  inputs: ['custom destino', 'custom location', 'perfil'],
  style: { ...fromTop, background: 'black:50' },
  onLoad: limitSearchToOurCountries,
  controls: [
    backHeader('Enviar solicitud', { onPress: [goBack()] }),
    box(
      {
        width: '100%',
        height: 159,
        heightAuto: true,
        padding: [20, 0, 30, 0],
        border: [1, 0, 1, 0],
        borderColor: 'black:100',
        background: '#f1f3f4',
      },
      fromTop,
      [
        label(
          'Dónde estás',
          {
            width: '88%',
            height: 25,
            margin: [0, 0, 0, 5],
            color: 'primary:500',
            fontSize: 15,
            fontWeight: 'bold',
            textAlign: 'left',
          },
          { name: 'ubicacion' },
        ),
        textInput(
          'Dirección de oficina',
          {
            width: '89%',
            height: 42,
            padding: [0, 10, 0, 10],
            border: 1,
            borderColor: 'primary:50',
            radius: 5,
            background: 'black:50',
            color: 'black:500',
            placeHolderColor: 'primary:200',
            fontSize: 14,
          },
          {
            as: placeSearch,
            name: 'destino_Autocompletar',
            placesAutocomplete: true,
            components: 'country:MX',
            types: ['a', 'd', 'd', 'r', 'e', 's', 's', 'establishment', 'address', '(cities)', '(regions)'],
            multiline: false,
            onChange: showChosenPlaceOnMap,
          },
        ),
      ],
    ),
    box(
      { width: '100%', height: 93, background: 'transparent' },
      centred,
      [
        box(
          { width: '90%', height: 63, margin: [5, 5, 10, 5], radius: 5, background: 'secondary:900' },
          centred,
          [
            label('Buscar en el mapa', {
              width: '82%',
              height: 19,
              color: 'secondary:50',
              fontSize: 14,
              fontWeight: 'normal',
              textAlign: 'center',
            }),
          ],
          { name: 'container4', onPress: searchOnMap, cell: { name: 'container5' } },
        ),
      ],
      { name: 'container14', scroll: { vertical: false, horizontal: false }, cell: { name: 'container15' } },
    ),
  ],
  bottomSheet: {
    id: '3557e0f0-9af8-11ea-8f79-855d23a79de3',
    style: { ...full, background: 'secondary:500' },
  },
  ids,
});
