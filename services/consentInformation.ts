import { type ConsentFields } from '@/core/enquiry/enquiryFields';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';

/** Stored consents as the ticks of a consent form. */
export function convertConsentApiDataToConsentInformationType(person: ConsentFields) {
  const isGiven = (name: Exclude<keyof ConsentFields, 'cmp_labels'>) => person[name] === 1;
  const channels = {
    marketingConsentEmail: isGiven('marketing_email_consent'),
    marketingConsentSms: isGiven('marketing_sms_consent'),
    marketingConsentPhone: isGiven('marketing_phone_consent'),
  };
  const marketingConsentPost = isGiven('marketing_post_consent');
  const mandatory = {
    mandatoryConsentDealership: isGiven('share_personal_details_with_dealer'),
    mandatoryConsentPrivacyPolicy: isGiven('privacy_policy_consent'),
    mandatoryConsentTermsAndConditions: isGiven('tnc_consent'),
    mandatoryConsentCallCenter: isGiven('call_centre_consent'),
  };
  const isPostAsked = isFeatureEnabledGrowthBook('MARKETING_CONSENT_POST');
  return {
    ...channels,
    marketingConsentPost,
    ...mandatory,
    marketingConsentFromDealership: isGiven('marketing_consent_via_dealer'),
    marketingConsentFromDistributor: isGiven('marketing_consent_via_distributor'),
    marketingConsentForResearch: isGiven('marketing_for_research_consent'),
    emailConsent: isGiven('email_consent'),
    phoneConsent: isGiven('phone_consent'),
    allMarketingConsent: Object.values(channels).every(Boolean) && (!isPostAsked || marketingConsentPost),
    allMandatoryConsent: Object.values(mandatory).every(Boolean),
    isConsentDisabled: false,
    isLoading: false,
  };
}
