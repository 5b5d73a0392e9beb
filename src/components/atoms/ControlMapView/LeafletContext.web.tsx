import type { LatLngTuple, Map as LeafletMap } from 'leaflet';
import { createContext } from 'react';
import type { Coordinate } from './props';

/** The map that markers and shapes add themselves to. */
export const LeafletContext = createContext<LeafletMap | undefined>(undefined);

export const toPoint = ({ latitude, longitude }: Coordinate): LatLngTuple => [latitude, longitude];
