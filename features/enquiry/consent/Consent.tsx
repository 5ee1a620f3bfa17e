import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { getPrivacyURL } from '@/core/settings/privacyPolicy';
import { generateMandatoryStar, isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { TickField } from '@/widgets/form/TickField';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { ConsentNotice } from './ConsentNotice';
import { type ConsentSection } from './consentSection';
import { LongText } from './LongText';
import { MandatoryConsent } from './MandatoryConsent';
import { MarketingConsent } from './MarketingConsent';

type ConsentProps = ConsentSection & {
  isRightToWithdrawSectionEnabled?: boolean;
  /** Whether to show the notice that the customer must confirm changes with a code */
  isConsentChangeVerificationNoticeEnabled?: boolean;
};

async function openPrivacyPage() {
  const url = getPrivacyURL();
  if (!url || !(await openLink(url))) console.warn('The privacy page can’t be opened');
}

/** The form for the customer's consent: the privacy notice, marketing, and the consents that every enquiry needs. */
export function Consent({
  isRightToWithdrawSectionEnabled = true,
  isConsentChangeVerificationNoticeEnabled = false,
  ...consents
}: ConsentProps) {
  return (
    <View style={styles.form}>
      {isConsentChangeVerificationNoticeEnabled && isOn('CONSENT_CHANGE_VERIFICATION_NOTICE') && (
        <ConsentNotice />
      )}
      <Text weight="bold">{t('consent.headings.consentInformation')}</Text>
      {isOn('CONSENT_PARAGRAPH') && (
        <LongText testID="consent-information-form">{t('consent.placeholders.consentParagraph')}</LongText>
      )}
      {isOn('PRIVACY_POLICY_CHECKBOX_IN_CONSENT_INFORMATION') ? (
        <PrivacyTick {...consents} />
      ) : (
        <Text>{t('consent.placeholders.privacyPolicyNotice')}</Text>
      )}
      <Pressable
        accessibilityRole="link"
        onPress={() => void openPrivacyPage()}
        style={styles.link}
        testID="consent-information-view-privacy-policy-button"
      >
        <Text color={lightColors.linkBlue}>{t('consent.actions.viewPrivacyPolicy')}</Text>
      </Pressable>
      {isOn('OPTIONAL_CONSENT') && (
        <MarketingConsent {...consents} isRightToWithdrawSectionEnabled={isRightToWithdrawSectionEnabled} />
      )}
      {isOn('MANDATORY_CONSENT') && <MandatoryConsent {...consents} />}
    </View>
  );
}

function PrivacyTick({ consentDetails, onConsentChange }: ConsentSection) {
  const disabled = usePart(consentDetails, state => state.isConsentDisabled);
  const text = t('consent.mandatoryConsent.placeholders.privacyNoticeConsent');
  return (
    <TickField
      section={consentDetails}
      onChange={onConsentChange}
      name="mandatoryConsentPrivacyPolicy"
      disabled={disabled}
      label={generateMandatoryStar({ text, forceStar: !disabled })}
      testID="consent-information-privacy-policy-checkbox"
    />
  );
}

const styles = StyleSheet.create({
  form: { gap: space.md },
  link: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
});
