import { View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';

/**
 * A notice above the consents: they can only be changed together with the customer, who confirms the change with a
 * code.
 */
export const ConsentNotice = () => (
  <View>
    <Text accessibilityRole="header" weight="bold">
      {t('consent.headings.privacyAndMarketingConsent')}
    </Text>
    <Text variant="h5">{t('consent.placeholders.consentChangeVerificationNotice')}</Text>
  </View>
);
