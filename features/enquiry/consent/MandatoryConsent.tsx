import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { TickField } from '@/widgets/form/TickField';
import { Text } from '@/widgets/theme/Text';
import { type ConsentSection } from './consentSection';

/**
 * The consents that every enquiry needs. They are numbered from 1 to 4, and a market's settings list the numbers to
 * hide.
 */
export function MandatoryConsent({ consentDetails, onConsentChange }: ConsentSection) {
  const disabled = usePart(consentDetails, state => state.isConsentDisabled);
  const outlet = useAppSelector(state => state.auth.currentOutlet?.name ?? '');
  const hidden = getValueFromGrowthBook('ENQUIRY_CONSENT_HIDE');
  const consent = { section: consentDetails, onChange: onConsentChange, disabled };
  const starred = (text: string, blank = '') =>
    isOn('MANDATORY_PREFIX') ? `*${blank}${text}` : `${text}${blank}*`;
  return (
    <View>
      {isOn('MANDATORY_CONSENT_HEADING') && (
        <Text weight="bold">{t('consent.mandatoryConsent.headings.mandatoryConsent')}</Text>
      )}
      <TickField
        {...consent}
        name="allMandatoryConsent"
        onChange={(_, isGiven) => onConsentChange('SELECT_ALL_MANDATORY_CONSENT', isGiven)}
        label={t('consent.mandatoryConsent.placeholders.selectAll')}
        testID="consent-information-mandatory-consent-all-checkbox"
      />
      {!hidden.includes(1) && (
        <TickField
          {...consent}
          name="mandatoryConsentDealership"
          label={starred(
            `${t('consent.mandatoryConsent.placeholders.dataToSendToDealerConsent')} ${outlet}`,
            ' ',
          )}
          testID="consent-information-mandatory-consent-dealership-checkbox"
        />
      )}
      {!hidden.includes(2) && (
        <TickField
          {...consent}
          name="mandatoryConsentPrivacyPolicy"
          label={starred(t('consent.mandatoryConsent.placeholders.privacyNoticeConsent'))}
          testID="consent-information-mandatory-consent-privacy-policy-checkbox"
        />
      )}
      {!hidden.includes(3) && (
        <TickField
          {...consent}
          name="mandatoryConsentTermsAndConditions"
          label={starred(t('consent.mandatoryConsent.placeholders.termsAndConditionConsent'))}
          testID="consent-information-mandatory-consent-terms-and-conditions-checkbox"
        />
      )}
      {!hidden.includes(4) && (
        <TickField
          {...consent}
          name="mandatoryConsentCallCenter"
          label={starred(t('consent.mandatoryConsent.placeholders.callCenterConsent'))}
          testID="consent-information-mandatory-consent-call-center-checkbox"
        />
      )}
    </View>
  );
}
