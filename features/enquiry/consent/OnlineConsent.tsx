import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { copyTextToClipboard } from '@/core/device/clipboard';
import { concatenateName } from '@/core/people/people';
import { getPrivacyURL } from '@/core/settings/privacyPolicy';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { t } from '@/i18n/i18n';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { LongText } from './LongText';

/** A message that asks for the customer's consent. The user can copy it into a chat with the customer. */
export function OnlineConsent() {
  const { personalInformation } = useCreateEnquiry();
  const [message] = useState(() => {
    const { customerFirstName, customerMiddleName, customerLastName } = personalInformation.read();
    return t('consent.placeholders.customerConsentOnline', {
      consumerName: concatenateName(customerFirstName, customerMiddleName, customerLastName),
      privacyUrl: getPrivacyURL() ?? '',
    });
  });
  const copy = () => copyTextToClipboard(message, t('consent.placeholders.copiedToClipboard'));
  return (
    <View style={styles.block}>
      <Text weight="bold">{t('consent.headings.customerConsentOnline')}</Text>
      <LongText testID="consent-information-online-consent">{message}</LongText>
      <Pressable
        onPress={() => void copy()}
        style={styles.copy}
        testID="consent-information-online-consent-copy-button"
      >
        <ExpoIcons iconType="Ionicons" iconName="copy-outline" iconSize={18} color={lightColors.primary} />
        <Text color={lightColors.primary}>{t('consent.actions.copyText')}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space.md },
  copy: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: space.sm, minHeight: 44 },
});
