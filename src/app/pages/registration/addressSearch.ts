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
  ids: {
    onLoad: 'evn_razT98svM5Ro4QzP3Fvfoa',
    '0': '3557e0e0-9af8-11ea-8f79-855d23a79de3',
    '0.0': '3557e0e1-9af8-11ea-8f79-855d23a79de3',
    '0.0.0': '2ce8a1d0-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0:onPress': '2ce8eff0-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0.0': '2ce8a1d1-2411-11ec-b4dc-3b7127ee2888',
    '0.0.0.0.0': '2ce8a1d2-2411-11ec-b4dc-3b7127ee2888',
    '0.1': '3557e0e5-9af8-11ea-8f79-855d23a79de3',
    '0.1.0': '2f172a40-db2d-11ea-b717-c38a832e6dd6',
    '0.2': '3557e0e6-9af8-11ea-8f79-855d23a79de3',
    '1': '3557e0e7-9af8-11ea-8f79-855d23a79de3',
    '1.0': '3557e0e8-9af8-11ea-8f79-855d23a79de3',
    '1.0.0': '3557e0e9-9af8-11ea-8f79-855d23a79de3',
    '1.0.1:onChange': 'evn_xb9sCvKs8t2s8YsMQDp7hj',
    '2': '3557e0eb-9af8-11ea-8f79-855d23a79de3',
    '2.0': '3557e0ec-9af8-11ea-8f79-855d23a79de3',
    '2.0.0': '3557e0ed-9af8-11ea-8f79-855d23a79de3',
    '2.0.0:onPress': 'evn_7e5s69mNZopZa96J47aSpk',
    '2.0.0.0': '3557e0ee-9af8-11ea-8f79-855d23a79de3',
    '2.0.0.0.0': '3557e0ef-9af8-11ea-8f79-855d23a79de3',
  },
});
