import type { ReactNode, RefObject } from 'react';
import type { ViewStyle } from 'react-native';

export interface Coordinate {
  latitude: number;
  longitude: number;
}

/** A centre and how many degrees are shown around it. */
export interface Region extends Coordinate {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface ControlMapViewProps {
  /** Where the map starts. Later changes don't move it. */
  region: Coordinate;
  /** The degrees of latitude that the map shows. */
  zoom: number;
  /** The map's width divided by its height. */
  aspectRatioRef: RefObject<number>;
  /** The map moves to each new record. */
  animateToRegion?: Coordinate;
  /** Names of markers: the map shows them all. */
  fitToSuppliedMarkers?: string[];
  customMapStyle?: { elementType?: string; featureType?: string; stylers: object[] }[];
  mapType?: 'standard' | 'satellite' | 'hybrid' | 'terrain' | 'none';
  pitchEnabled?: boolean;
  rotateEnabled?: boolean;
  scrollEnabled?: boolean;
  zoomEnabled?: boolean;
  showsUserLocation?: boolean;
  style?: ViewStyle;
  /** Markers and shapes. */
  children?: ReactNode;
  onMapReady?: () => void;
  onRegionChange?: (region: Region) => void;
  /** The map has come to rest after the user moved it. Its own flights don't count. */
  onRegionChangeComplete?: (region: Region, zoom: number) => void;
}

export interface ControlMapMarkerProps {
  /** The name by which `fitToSuppliedMarkers` finds the marker. */
  identifier?: string;
  title?: string;
  description?: string;
  coordinate: Coordinate;
  rotation?: number;
  /** Drawn in place of the usual pin. Its lower edge stands on the coordinate. */
  children?: ReactNode;
  onPress?: () => void;
}

export interface ControlMapPolyLineProps {
  coordinates: Coordinate[];
  strokeColor?: string;
  strokeWidth?: number;
  onPress?: () => void;
}

export interface ControlMapPolygonProps {
  coordinates: Coordinate[];
  fillColor?: string;
  strokeColor?: string;
  strokeWidth?: number;
}

export interface ControlMapCircleProps {
  center: Coordinate;
  /** In metres. */
  radius: number;
  fillColor?: string;
  strokeColor?: string;
  strokeWidth?: number;
}

export const getSpans = (zoom: number, aspectRatio: number) => ({
  latitudeDelta: zoom,
  longitudeDelta: aspectRatio * zoom,
});
