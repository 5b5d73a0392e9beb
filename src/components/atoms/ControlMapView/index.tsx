import { useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import MapView, { PROVIDER_GOOGLE } from 'react-native-maps';
import { location } from '../../../platform/location/location';
import { settings } from '../../../settings';
import { MapNotice } from './MapNotice';
import { type ControlMapViewProps, getSpans, type Region } from './props';
import { useFlights } from './useFlights';

// Google's map stops the app when it is opened without a key. iPhones have a map of their own.
const canShowMap = Boolean(settings.googleKey) || Platform.OS === 'ios';
const provider = settings.googleKey ? PROVIDER_GOOGLE : undefined;
const edgePadding = { top: 50, right: 50, bottom: 50, left: 50 };

export function ControlMapView(props: ControlMapViewProps) {
  return canShowMap ? <NativeMap {...props} /> : <MapNotice style={props.style} />;
}

function NativeMap(props: ControlMapViewProps) {
  const { region, zoom, aspectRatioRef, animateToRegion, fitToSuppliedMarkers, ...handedOn } = props;
  const map = useRef<MapView>(null);
  const [isReady, setReady] = useState(false);
  const [initialRegion] = useState({ ...region, ...getSpans(zoom, aspectRatioRef.current) });

  // Google's map says whether a move was the user's. Apple's only tells of the fingers.
  const wasTouched = useRef(false);
  const noteTouch = () => {
    wasTouched.current = true;
  };

  const centre = useFlights(props, isReady, (to) => {
    wasTouched.current = false;
    map.current?.animateToRegion(to);
  });
  useEffect(() => {
    if (isReady && fitToSuppliedMarkers)
      map.current?.fitToSuppliedMarkers(fitToSuppliedMarkers, { edgePadding });
  }, [isReady, fitToSuppliedMarkers]);
  useAskForPosition(props.showsUserLocation);

  return (
    <MapView
      {...handedOn}
      ref={map}
      provider={provider}
      initialRegion={initialRegion}
      onMapReady={() => {
        setReady(true);
        props.onMapReady?.();
      }}
      onPanDrag={noteTouch}
      onDoublePress={noteTouch}
      onRegionChangeComplete={(shown: Region, { isGesture }: { isGesture?: boolean }) => {
        if (!isGesture && !wasTouched.current) return;
        wasTouched.current = false;
        centre.current = shown;
        props.onRegionChangeComplete?.(shown, shown.latitudeDelta);
      }}
    />
  );
}

/** The map shows the user's position only once the user has allowed it, which this question is for. */
function useAskForPosition(isShown?: boolean): void {
  useEffect(() => {
    if (isShown) location.getPosition({}).catch(() => {});
  }, [isShown]);
}
