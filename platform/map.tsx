import { StyleSheet } from 'react-native';
import MapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import { deployment } from './deployment';
import { mapPin, type MapProps, PlainMap } from './plainMap';

/**
 * Shows a map around a place, which a pin marks. The map follows the place, but moving the map doesn't change the
 * place.
 */
export function GoogleMapComponent(place: MapProps) {
  // In an app that was built without the API key, the map's view would crash.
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
