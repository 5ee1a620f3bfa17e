import { StyleSheet, View } from 'react-native';
import { openEmailLinking } from '@/core/device/links';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { buildNumber, versionName } from '@/platform/appVersion';
import { runningBundle } from '@/platform/updates';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';

/** Shows the company that runs the app for the dealers, its contact data, and the app's version. */
export function DrawerFooter() {
  const helpDesk = getValueFromGrowthBook('HELP_DESK_EMAIL_ID');
  const privacyOfficer = getValueFromGrowthBook('DPO_EMAIL_ID');
  const privacyPolicy = getValueFromGrowthBook('EMPLOYEE_PRIVACY_POLICY_LINK');
  return (
    <View style={styles.footer}>
      {isOn('DRAWER_DISTRIBUTOR_NAME') && (
        <Text variant="h6" weight="bold">
          KARVON BRAVENTIA SALES
        </Text>
      )}
      {isOn('HELP_DESK_EMAIL') && !!helpDesk && (
        <Link url={`mailto:${helpDesk}`} label={`${t('common.info.helpDeskMail')} : `} text={helpDesk} />
      )}
      {isOn('DRAWER_DPO_EMAIL') && (
        <Link
          url={privacyOfficer && `mailto:${privacyOfficer}`}
          label={`${t('common.info.dpoEmail')} : `}
          text={privacyOfficer}
        />
      )}
      {isOn('PRIVACY_POLICY') && <Link url={privacyPolicy} text={t('login.actions.privacyPolicy')} />}
      <Text variant="h6">
        {versionName} ({buildNumber}) {runningBundle && `- ${runningBundle}`}
      </Text>
    </View>
  );
}

const Link = ({ url, label, text }: { url?: string; label?: string; text?: string }) => (
  <Pressable accessibilityRole="link" onPress={() => url && void openEmailLinking(url)} style={styles.link}>
    <Text style={styles.centred} variant="h6">
      {label}
      <Text style={globalStyles.textLink} variant="h6">
        {text}
      </Text>
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  footer: { alignItems: 'center', paddingVertical: 10 },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 10 },
  centred: { textAlign: 'center' },
});
