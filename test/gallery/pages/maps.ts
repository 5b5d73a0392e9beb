/*
 * Builds the page with one map, whose buttons each write a single field and leave the others as
 * they are.
 */
import { exhibit, scrollingPage } from '../kit';

/**
 * The first button goes one degree north of this centre, and the marker lies one degree south.
 */
const region = { latitude: 19.4, longitude: -99.1 };

export const mapsPage = scrollingPage('Mapas', [
  exhibit(
    'map',
    'map',
    { region, zoom: 0.01, shouldShowCentralIcon: true, style: { width: '100%', height: 360 } },
    {
      logs: { onRegionChangeComplete: ['latitude', 'latitudeDelta'] },
      buttons: {
        'Al norte': { region: { latitude: 20.4, longitude: -99.1 } },
        'Más cerca': { zoom: '0.002' },
        'Un marcador': { markers: { Cliente: { latitude: 18.4, longitude: -99.1 } } },
        'Mi posición': { showsUserLocation: true },
      },
    },
  ),
]);
