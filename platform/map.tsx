import { StyleSheet } from 'react-native';
import MapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import { deployment } from './deployment';
import { mapPin, type MapProps, PlainMap } from './plainMap';

/**
 * Shows a map with a pin at the given position. If the position changes, the map moves there. The user can move the
 * map, but not the pin.
 */
export function GoogleMapComponent(place: MapProps) {
  // Without an API key, the map component would crash the app.
  if (!deployment.GOOGLE_MAP_API_KEY) return <PlainMap {...place} />;
  const position = { latitude: place.currentLatitude, longitude: place.currentLongitude };
  return (
    <MapView
      provider={PROVIDER_GOOGLE}
      region={{ ...position, latitudeDelta: 0.015, longitudeDelta: 0.0121 }}
      style={StyleSheet.absoluteFill}
    >
      <Marker coordinate={position} image={mapPin} />
    </MapView>
  );
}
