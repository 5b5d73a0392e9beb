/*
 * Lays out the page where the office is placed on a map, with its address written above.
 * showOffice runs on load, followPin each time a movement of the map has ended, and useMyPosition
 * when the current position is asked for; saveOffice and leaveMap are the ways on and back. The
 * controls over the map come after it in the list and are pulled up by negative top margins, which
 * the bottom margins nearly give back. For the position button that is 54 - 160 + 110 = 4, so it
 * hardly moves what follows; a new height needs new margins.
 */
import { officeMap } from '../../definition/controlNames/registration';
import { pages } from '../../definition/names';
import {
  followPin,
  leaveMap,
  saveOffice,
  showOffice,
  useMyPosition,
} from '../../definition/steps/registration/address';
import { button, icon, inner, label, map, page, type StyleWords, wrapper } from '../../definition/vocabulary';
import { backHeader } from '../shared/blocks';
import { atLeft, box, cell, centred, fromTop, full, stacked } from '../shared/layout';
import { ids } from './addressMap.ids';

/**
 * Used for both the page and the address band, so that no edge shows between them. The address
 * itself has a background of its own and stands out from it. The header is built by backHeader and
 * does not take its colour from here.
 */
const ground = '#f1f3f4';

/** Lies over the lower part of the map. */
const overMap = (height: number, top: number, bottom: number): StyleWords => ({
  width: '55%',
  height,
  margin: [top, 0, bottom, 0],
  radius: 10,
});

/** The map moves under a pin that stays in the middle, until the pin marks the office. */
export const addressMapPage = page(pages.addressMap, {
  name: '02.5 Mapa',
  statusBarHidden: true,
  isDynamicLoadingEnabled: false,
  inputs: ['direccion', 'latitude', 'longitude', 'perfil'],
  style: { ...fromTop, background: ground },
  onLoad: showOffice,
  controls: [
    backHeader('Tarvelio profesionales', { onPress: leaveMap }),
    box(
      { width: '100%', height: 110, heightAuto: true, padding: [32, 0, 32, 0], background: ground },
      fromTop,
      [
        label(
          'Dirección de tu oficina',
          {
            width: '88%',
            height: 25,
            color: 'primary:500',
            fontSize: 15,
            fontWeight: 'bold',
            textAlign: 'left',
          },
          { name: 'ubicacion' },
        ),
        label(
          'Direccion',
          {
            width: '89%',
            heightAuto: true,
            padding: 10,
            border: 1,
            borderColor: 'primary:50',
            radius: 5,
            background: 'black:50',
            color: 'black:900',
            fontSize: 14,
            textAlign: 'left',
          },
          { as: officeMap.address, name: 'direccion' },
        ),
      ],
    ),
    box(
      { width: '100%', height: '70%' },
      stacked,
      [
        map({ latitude: 19.26, longitude: -99.58, latitudeDelta: 0.0022, longitudeDelta: 0.0121 }, full, {
          as: officeMap.map,
          zoom: 0.005,
          shouldShowCentralIcon: true,
          onRegionChangeComplete: followPin,
        }),
        wrapper(
          { ...overMap(54, -160, 110), border: 1, borderColor: 'secondary:900', background: 'black:50' },
          [
            cell('23%', [icon('material/my_location', { color: 'secondary:900', fontSize: 20 })]),
            inner({ width: '77%', height: '100%', ...atLeft }, [
              label('Usar mi ubicación', {
                width: '100%',
                heightAuto: true,
                color: 'secondary:900',
                fontSize: 14,
                fontWeight: 'bold',
                textAlign: 'left',
              }),
            ]),
          ],
          { onPress: useMyPosition },
        ),
        box(overMap(63, -138, 75), centred, [button('Seleccionar', { width: '100%', height: '100%' })], {
          name: 'Seleccionar',
          isHidden: true,
          cell: { name: 'container5' },
        }),
        button(
          'Guardar ubicación',
          {
            ...overMap(62, -100, 50),
            background: 'secondary:900',
            color: 'black:50',
            fontSize: 14,
            fontWeight: 'bold',
          },
          { onPress: saveOffice },
        ),
      ],
      { name: 'container14', scroll: { vertical: false, horizontal: false }, cell: { name: 'container15' } },
    ),
  ],
  bottomSheet: { id: '148d417f-9af8-11ea-8f79-855d23a79de3', active: false },
  ids,
});
