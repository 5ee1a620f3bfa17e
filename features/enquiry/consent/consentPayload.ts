import { type ConsentFields } from '@/core/enquiry/enquiryFields';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { joined } from '@/core/values/joined';
import { t } from '@/i18n/i18n';
import { type ConsentInformationType } from './consentState';

type Labels = NonNullable<ConsentFields['cmp_labels']>;

/** Returns what the customer has agreed to, and the texts that they saw beside the check boxes. */
export const generateConsentInformationPayload = (consent: ConsentInformationType): ConsentFields => ({
  call_centre_consent: flag(consent.mandatoryConsentCallCenter),
  phone_consent: flag(consent.phoneConsent),
  email_consent: flag(consent.emailConsent),
  tnc_consent: flag(consent.mandatoryConsentTermsAndConditions),
  privacy_policy_consent: flag(consent.mandatoryConsentPrivacyPolicy),
  share_personal_details_with_dealer: flag(consent.mandatoryConsentDealership),
  marketing_email_consent: flag(consent.marketingConsentEmail),
  marketing_phone_consent: flag(consent.marketingConsentPhone),
  marketing_sms_consent: flag(consent.marketingConsentSms),
  marketing_consent_via_distributor: flag(consent.marketingConsentFromDistributor),
  marketing_consent_via_dealer: flag(consent.marketingConsentFromDealership),
  direct_marketing_consent: flag(
    consent.marketingConsentEmail ||
      consent.marketingConsentPhone ||
      consent.marketingConsentSms ||
      consent.marketingConsentFromDistributor ||
      consent.marketingConsentFromDealership,
  ),
  marketing_for_research_consent: flag(consent.marketingConsentForResearch),
  ...(isOn('MARKETING_CONSENT_POST') && {
    marketing_post_consent: flag(consent.marketingConsentPost),
  }),
  cmp_labels:
    !consent.isConsentDisabled && isOn('CMP')
      ? { ...privacyLabel(), ...marketingLabels(), ...mandatoryLabels() }
      : {},
});

const flag = (isGiven: boolean) => (isGiven ? 1 : 0);

const privacyNotice = () => t('consent.mandatoryConsent.placeholders.privacyNoticeConsent');

/**
 * Returns the label of the privacy policy's check box. Only some markets show this check box at the top of the form.
 */
const privacyLabel = (): Labels =>
  isOn('PRIVACY_POLICY_CHECKBOX_IN_CONSENT_INFORMATION') ? { privacy_policy_consent: privacyNotice() } : {};

function marketingLabels(): Labels {
  if (!isOn('OPTIONAL_CONSENT')) return {};
  const ofBoth =
    isOn('SINGLE_DEALER_DISTRIBUTOR_CONSENT') &&
    t('consent.optionalConsent.placeholders.marketingByBothDealerAndDistributorConsent');
  return {
    marketing_email_consent: t('consent.optionalConsent.placeholders.email'),
    marketing_sms_consent: t('consent.optionalConsent.placeholders.sms'),
    marketing_phone_consent: t('consent.optionalConsent.placeholders.phone'),
    // The names of these text keys are misleading: `marketingByKarvonConsent` is about the dealer,
    // `marketingByKarvonDealerConsent` about the distributor.
    marketing_consent_via_dealer:
      ofBoth || t('consent.optionalConsent.placeholders.marketingByKarvonConsent'),
    marketing_consent_via_distributor:
      ofBoth || t('consent.optionalConsent.placeholders.marketingByKarvonDealerConsent'),
    ...(isOn('MARKETING_CONSENT_POST') && {
      marketing_post_consent: t('consent.optionalConsent.placeholders.post'),
    }),
    ...(isOn('MARKETING_CONSENT_FOR_RESEARCH') && {
      marketing_for_research_consent: t('consent.optionalConsent.placeholders.marketingForResearchConsent'),
    }),
  };
}

function mandatoryLabels(): Labels {
  if (!isOn('MANDATORY_CONSENT')) return {};
  const hidden = getValueFromGrowthBook('ENQUIRY_CONSENT_HIDE');
  const toDealer = t('consent.mandatoryConsent.placeholders.dataToSendToDealerConsent');
  const labels: Labels[] = [
    {
      share_personal_details_with_dealer: `${toDealer} ${store.getState().auth.currentOutlet?.name ?? ''}`,
    },
    { privacy_policy_consent: privacyNotice() },
    { tnc_consent: t('consent.mandatoryConsent.placeholders.termsAndConditionConsent') },
    { call_centre_consent: t('consent.mandatoryConsent.placeholders.callCenterConsent') },
  ];
  return joined(labels.filter((_, place) => !hidden.includes(place + 1)));
}
