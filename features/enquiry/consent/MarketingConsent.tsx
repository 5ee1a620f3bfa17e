import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { TickField } from '@/widgets/form/TickField';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { type ConsentSection } from './consentSection';
import { LongText } from './LongText';

type MarketingConsentProps = ConsentSection & { isRightToWithdrawSectionEnabled: boolean };

/** The fields for how the customer wants to hear about offers, and from whom. */
export function MarketingConsent({
  consentDetails,
  onConsentChange,
  isRightToWithdrawSectionEnabled,
}: MarketingConsentProps) {
  const disabled = usePart(consentDetails, state => state.isConsentDisabled);
  const consent = { section: consentDetails, onChange: onConsentChange, disabled };
  return (
    <View>
      <Text weight="bold">{t('consent.optionalConsent.headings.marketingChannels')}</Text>
      <Text style={styles.line}>{t('consent.optionalConsent.placeholders.receiveMarketingInformation')}</Text>
      <TickField
        {...consent}
        name="allMarketingConsent"
        onChange={(_, isGiven) => onConsentChange('SELECT_ALL_MARKETING_CONSENT', isGiven)}
        label={t('consent.optionalConsent.placeholders.all')}
        testID="consent-information-marketing-consent-all-checkbox"
      />
      {isOn('MARKETING_CONSENT_POST') && (
        <TickField
          {...consent}
          name="marketingConsentPost"
          label={t('consent.optionalConsent.placeholders.post')}
          testID="consent-information-marketing-consent-post-checkbox"
        />
      )}
      <TickField
        {...consent}
        name="marketingConsentEmail"
        label={t('consent.optionalConsent.placeholders.email')}
        testID="consent-information-marketing-consent-email-checkbox"
      />
      <TickField
        {...consent}
        name="marketingConsentPhone"
        label={t('consent.optionalConsent.placeholders.phone')}
        testID="consent-information-marketing-consent-phone-checkbox"
      />
      <TickField
        {...consent}
        name="marketingConsentSms"
        label={t('consent.optionalConsent.placeholders.sms')}
      />
      {isOn('RECEIVE_MARKETING_CONSENT_HEADING') && (
        <Text style={styles.line}>
          {t('consent.optionalConsent.placeholders.receiveMarketingInformationFrom')}
        </Text>
      )}
      {!isOn('DEFAULT_MARKETING_CONSENT_DEALER_DISTRIBUTOR') && (
        <>
          <TickField
            {...consent}
            name="marketingConsentFromDealership"
            label={t('consent.optionalConsent.placeholders.marketingByKarvonConsent')}
            testID="consent-information-marketing-consent-from-dealership-checkbox"
          />
          <TickField
            {...consent}
            name="marketingConsentFromDistributor"
            label={t('consent.optionalConsent.placeholders.marketingByKarvonDealerConsent')}
            testID="consent-information-marketing-consent-from-distributor-checkbox"
          />
        </>
      )}
      {isOn('MARKETING_CONSENT_FOR_RESEARCH') && (
        <TickField
          {...consent}
          name="marketingConsentForResearch"
          label={t('consent.optionalConsent.placeholders.marketingForResearchConsent')}
          testID="consent-information-marketing-consent-for-research-checkbox"
        />
      )}
      {isRightToWithdrawSectionEnabled && (
        <View style={styles.withdrawal}>
          <Text weight="bold">{t('consent.rightToWithdraw.headings.rightToWithdraw')}</Text>
          <LongText testID="consent-information-right-to-withdraw-text">
            {t('consent.rightToWithdraw.placeholders.rightToWithdrawParagraph')}
          </LongText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { paddingTop: space.md },
  withdrawal: { gap: space.md, paddingTop: space.md },
});
