import { StyleSheet } from 'react-native';
import MapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import { deployment } from './deployment';
import { mapPin, type MapProps, PlainMap } from './plainMap';

/** A map around a place, which a pin marks. It follows the place; moving the map changes nothing. */
export function GoogleMapComponent(place: MapProps) {
  // The map's view ends an app that was built without its key.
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
