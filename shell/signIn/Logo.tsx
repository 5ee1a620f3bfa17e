import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

/** The app's logo with its name. */
export function Logo() {
  return (
    <View style={styles.logo} role="img" aria-label="Dealora">
      <Svg width={64} height={64} viewBox="4 12 84 76">
        <Path
          d="M22 18h27c20 0 33 13 33 32S69 82 49 82H22l10-14h17c11 0 18-7 18-18s-7-18-18-18H32z"
          fill={lightColors.primary}
        />
        <Path d="M18 43h30l-10 14H8z" fill={lightColors.primaryRed} />
      </Svg>
      <Text weight="headline" fontSize={40} color={lightColors.primary} aria-hidden>
        Dealora
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  logo: {
    width: 300,
    height: 100,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
  },
});
