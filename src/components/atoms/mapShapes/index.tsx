import { Circle, Marker, Polygon, Polyline } from 'react-native-maps';
import type {
  ControlMapCircleProps,
  ControlMapMarkerProps,
  ControlMapPolygonProps,
  ControlMapPolyLineProps,
} from '../ControlMapView/props';

export function ControlMapMarker(props: ControlMapMarkerProps) {
  return <Marker {...props} />;
}

export function ControlMapPolyLine(props: ControlMapPolyLineProps) {
  return <Polyline {...props} tappable={Boolean(props.onPress)} />;
}

export function ControlMapPolygon(props: ControlMapPolygonProps) {
  return <Polygon {...props} />;
}

export function ControlMapCircle(props: ControlMapCircleProps) {
  return <Circle {...props} />;
}
