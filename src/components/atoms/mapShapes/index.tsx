import { useState } from 'react';
import { Platform, View } from 'react-native';
import { Circle, Marker, Polygon, Polyline } from 'react-native-maps';
import type {
  ControlMapCircleProps,
  ControlMapMarkerProps,
  ControlMapPolygonProps,
  ControlMapPolyLineProps,
} from '../ControlMapView/props';

export function ControlMapMarker({ children, ...props }: ControlMapMarkerProps) {
  const [height, setHeight] = useState(0);
  // Android's map draws a marker anew for a picture that comes late only if that stands directly in it.
  if (!children || Platform.OS === 'android') return <Marker {...props}>{children}</Marker>;
  return (
    // Apple's map puts the middle of the drawing on the coordinate, Google's its lower edge.
    <Marker {...props} centerOffset={{ x: 0, y: -height / 2 }}>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>
    </Marker>
  );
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
