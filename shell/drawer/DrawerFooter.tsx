import { StyleSheet, View } from 'react-native';
import { openEmailLinking } from '@/core/device/links';
import { getValueFromGrowthBook, isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { buildNumber, versionName } from '@/platform/appVersion';
import { runningBundle } from '@/platform/updates';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';

/** Who runs the app for the dealers, and where to turn to. */
export function DrawerFooter() {
  const helpDesk = getValueFromGrowthBook('HELP_DESK_EMAIL_ID');
  const privacyOfficer = getValueFromGrowthBook('DPO_EMAIL_ID');
  const privacyPolicy = getValueFromGrowthBook('EMPLOYEE_PRIVACY_POLICY_LINK');
  return (
    <View style={styles.footer}>
      {isFeatureEnabledGrowthBook('DRAWER_DISTRIBUTOR_NAME') && (
        <Text variant="h6" weight="bold">
          KARVON BRAVENTIA SALES
        </Text>
      )}
      {isFeatureEnabledGrowthBook('HELP_DESK_EMAIL') && !!helpDesk && (
        <Text style={styles.centred} variant="h6">
          {t('common.info.helpDeskMail')} : <Link address={`mailto:${helpDesk}`} text={helpDesk} />
        </Text>
      )}
      {isFeatureEnabledGrowthBook('DRAWER_DPO_EMAIL') && (
        <Text style={styles.centred} variant="h6">
          {t('common.info.dpoEmail')} :{' '}
          {!!privacyOfficer && <Link address={`mailto:${privacyOfficer}`} text={privacyOfficer} />}
        </Text>
      )}
      {isFeatureEnabledGrowthBook('PRIVACY_POLICY') && (
        <Link address={privacyPolicy} text={t('login.actions.privacyPolicy')} />
      )}
      <Text variant="h6">
        {versionName} ({buildNumber}) {runningBundle && `- ${runningBundle}`}
      </Text>
    </View>
  );
}

const Link = ({ address, text }: { address?: string; text: string }) => (
  <Text
    onPress={() => address && void openEmailLinking(address)}
    role="link"
    style={globalStyles.textLink}
    variant="h6"
  >
    {text}
  </Text>
);

const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: 6, paddingVertical: 10 },
  centred: { textAlign: 'center' },
});
