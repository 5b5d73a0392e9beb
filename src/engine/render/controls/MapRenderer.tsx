import { useContext, useMemo, useRef, useState } from 'react';
import { Image, type LayoutChangeEvent, StyleSheet } from 'react-native';
import { mapMarker } from '../../../assets/images';
import type { Coordinate } from '../../../components/atoms/ControlMapView/props';
import { pickBorders, pickMargins } from '../../../components/atoms/stylePicks';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { getMapZoom, getMarkers, type MapMarker } from './parts/mapFields';
import { useMapCentre } from './parts/useMapCentre';

/** Where a map without a place of its own begins. */
const mexicoCity: Coordinate = { latitude: 19.4326, longitude: -99.1332 };

/** Tag "map". Its `region` says where it is: steps write it to move the map, the map when the user has moved it. */
export function MapRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const aspectRatio = useRef(1);
  // Only a measured map knows how far it reaches to the sides.
  const [isMeasured, setMeasured] = useState(false);

  const { region, zoom, isDisabled } = control;
  const markers = useMemo(() => getMarkers(control.markers), [control.markers]);
  const { centre, destination, noteMove } = useMapCentre(
    control,
    markers.length === 1 ? markers[0].coordinate : undefined,
  );
  const names = useMemo(() => (markers.length > 1 ? markers.map(({ name }) => name) : undefined), [markers]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!layout.width || !layout.height) return;
    aspectRatio.current = layout.width / layout.height;
    setMeasured(true);
  };

  return (
    <Render.View
      style={{
        ...pickMargins(style),
        ...pickBorders(style),
        width: style.width,
        height: style.height,
        overflow: 'hidden',
      }}
      testID={control.id}
      onLayout={measure}
    >
      {isMeasured && (
        <Render.MapView
          style={StyleSheet.absoluteFill}
          region={centre ?? mexicoCity}
          zoom={getMapZoom(zoom, region)}
          aspectRatioRef={aspectRatio}
          animateToRegion={destination}
          fitToSuppliedMarkers={names}
          scrollEnabled={!isDisabled}
          zoomEnabled={!isDisabled}
          showsUserLocation={Boolean(control.showsUserLocation)}
          onRegionChangeComplete={(shown) => {
            noteMove(shown);
            handlers.onRegionChangeComplete?.(shown);
          }}
        >
          {markers.map((marker) => (
            <Marker key={marker.name} {...marker} />
          ))}
        </Render.MapView>
      )}
      {Boolean(control.shouldShowCentralIcon) && (
        <Render.View style={styles.center} pointerEvents="none">
          <Render.Image source={mapMarker} resizeMode="contain" style={styles.centralPin} />
        </Render.View>
      )}
    </Render.View>
  );
}

/**
 * The app's own pin stands in for a picture that can't be had. Android's map ends the app over a picture
 * of `Render.Image`, which lies in graphics memory.
 */
function Marker({ name, coordinate, image }: MapMarker) {
  const { Render } = useContext(RenderContext);
  const [failedImage, setFailedImage] = useState<string>();
  const source = image && image !== failedImage ? { uri: image } : mapMarker;
  return (
    <Render.MapMarker identifier={name} title={name} coordinate={coordinate}>
      <Image source={source} resizeMode="contain" style={styles.pin} onError={() => setFailedImage(image)} />
    </Render.MapMarker>
  );
}

const styles = StyleSheet.create({
  pin: { width: 40, height: 48 },
  center: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  // The tip of the pin marks the place, not its middle.
  centralPin: { width: 40, height: 48, marginBottom: 48 },
});
