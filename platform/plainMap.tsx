import { Image, StyleSheet, View } from 'react-native';

export type MapProps = { currentLatitude: number; currentLongitude: number };

/** Shows the pin on a plain background if no map is available. */
export const PlainMap = (_: MapProps) => (
  <View style={styles.ground} testID="plain-map">
    <Image source={mapPin} style={styles.pin} />
  </View>
);

// The bundler finds pictures only if they are loaded with `require`.
export const mapPin: number = require('@/assets/images/OtherImages/mapIcon.png');

const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#E8EDF2' },
  pin: { width: 36, height: 48 },
});
