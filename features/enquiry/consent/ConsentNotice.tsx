import { View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';

/** Above the consents: they are the customer's, and change only with their code. */
export const ConsentNotice = () => (
  <View>
    <Text accessibilityRole="header" weight="bold">
      {t('consent.headings.privacyAndMarketingConsent')}
    </Text>
    <Text variant="h5">{t('consent.placeholders.consentChangeVerificationNotice')}</Text>
  </View>
);
