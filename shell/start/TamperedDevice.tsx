import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

/** Shown instead of the app on rooted devices, because other apps could read this app's data there. */
export const TamperedDevice = () => (
  <View style={styles.page}>
    <ExpoIcons
      iconType="MaterialCommunityIcons"
      iconName="shield-alert-outline"
      iconSize={80}
      color={lightColors.primaryRed}
    />
    <Text variant="h2" weight="bold" role="alert">
      {t('login.errors.rootedDevice')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    backgroundColor: lightColors.background,
  },
});
