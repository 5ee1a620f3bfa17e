import { type ConsentFields } from '@/core/enquiry/enquiryFields';
import { hasAllChannels, hasAllMandatory } from './consentState';

/** Converts stored consents to the ticks of a consent form. */
export function convertConsentApiDataToConsentInformationType(person: ConsentFields) {
  const isGiven = (name: Exclude<keyof ConsentFields, 'cmp_labels'>) => person[name] === 1;
  const channels = {
    marketingConsentEmail: isGiven('marketing_email_consent'),
    marketingConsentSms: isGiven('marketing_sms_consent'),
    marketingConsentPhone: isGiven('marketing_phone_consent'),
    marketingConsentPost: isGiven('marketing_post_consent'),
  };
  const mandatory = {
    mandatoryConsentDealership: isGiven('share_personal_details_with_dealer'),
    mandatoryConsentPrivacyPolicy: isGiven('privacy_policy_consent'),
    mandatoryConsentTermsAndConditions: isGiven('tnc_consent'),
    mandatoryConsentCallCenter: isGiven('call_centre_consent'),
  };
  return {
    ...channels,
    ...mandatory,
    marketingConsentFromDealership: isGiven('marketing_consent_via_dealer'),
    marketingConsentFromDistributor: isGiven('marketing_consent_via_distributor'),
    marketingConsentForResearch: isGiven('marketing_for_research_consent'),
    emailConsent: isGiven('email_consent'),
    phoneConsent: isGiven('phone_consent'),
    allMarketingConsent: hasAllChannels(channels),
    allMandatoryConsent: hasAllMandatory(mandatory),
  };
}
