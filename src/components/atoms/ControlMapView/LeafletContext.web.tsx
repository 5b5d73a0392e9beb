import type { Map as LeafletMap } from 'leaflet';
import { createContext } from 'react';

/** The map that markers and shapes add themselves to. */
export const LeafletContext = createContext<LeafletMap | undefined>(undefined);
