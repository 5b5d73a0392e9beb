import { useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import MapView, { PROVIDER_GOOGLE } from 'react-native-maps';
import { location } from '../../../platform/location/location';
import { settings } from '../../../settings';
import { MapNotice } from './MapNotice';
import { type ControlMapViewProps, getSpans, type Region } from './props';

// Google's map stops the app when it is opened without a key. iPhones have a map of their own.
const canShowMap = Boolean(settings.googleKey) || Platform.OS === 'ios';
const provider = settings.googleKey ? PROVIDER_GOOGLE : undefined;
const edgePadding = { top: 50, right: 50, bottom: 50, left: 50 };

export function ControlMapView(props: ControlMapViewProps) {
  return canShowMap ? <NativeMap {...props} /> : <MapNotice style={props.style} />;
}

function NativeMap({
  region,
  zoom,
  aspectRatioRef,
  animateToRegion,
  fitToSuppliedMarkers,
  onMapReady,
  onRegionChangeComplete,
  ...props
}: ControlMapViewProps) {
  const map = useRef<MapView>(null);
  const [isReady, setReady] = useState(false);
  const [initialRegion] = useState({ ...region, ...getSpans(zoom, aspectRatioRef.current) });

  useEffect(() => {
    if (!isReady || !animateToRegion) return;
    const { latitude, longitude } = animateToRegion;
    map.current?.animateToRegion({ latitude, longitude, ...getSpans(zoom, aspectRatioRef.current) });
  }, [isReady, animateToRegion, zoom, aspectRatioRef]);
  useEffect(() => {
    if (isReady && fitToSuppliedMarkers)
      map.current?.fitToSuppliedMarkers(fitToSuppliedMarkers, { edgePadding });
  }, [isReady, fitToSuppliedMarkers]);
  useAskForPosition(props.showsUserLocation);

  return (
    <MapView
      {...props}
      ref={map}
      provider={provider}
      initialRegion={initialRegion}
      onMapReady={() => {
        setReady(true);
        onMapReady?.();
      }}
      onRegionChangeComplete={(shown: Region) => onRegionChangeComplete?.(shown, shown.latitudeDelta)}
    />
  );
}

/** The map shows the user's position only once the user has allowed it, which this question is for. */
function useAskForPosition(isShown?: boolean): void {
  useEffect(() => {
    if (isShown) location.getPosition({}).catch(() => {});
  }, [isShown]);
}
