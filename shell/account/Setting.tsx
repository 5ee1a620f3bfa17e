import { type Href, router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

/** Lists the settings screens whose features are switched on. */
export const Setting = () => (
  <View style={globalStyles.container}>
    {isOn('PREBOOKING_SETTINGS') && (
      <SettingRow
        route="/(protectedStack)/prebooking-settings"
        title={t('common.topheaders.prebookingSettings')}
      />
    )}
    {isOn('BIOMETRIC_ENABLED') && (
      <SettingRow
        route="/(protectedStack)/biometric-settings"
        title={t('common.topheaders.biometricSettings')}
      />
    )}
    {isOn('ENQUIRY_DETAILS_LEAD_SCORE_SECTION') && (
      <SettingRow
        route="/(protectedStack)/lead-score-settings"
        title={t('common.topheaders.leadScoreSettings')}
      />
    )}
  </View>
);

const SettingRow = ({ title, route }: { title: string; route: Href }) => (
  <Pressable onPress={() => router.push(route)} role="link" style={styles.row}>
    <Text>{title}</Text>
    <SvgIcon icon="RightArrow" width={20} height={20} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: lightColors.background3,
  },
});
