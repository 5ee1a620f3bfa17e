import { fieldReducer } from '@/core/screen/fieldReducer';

/** What the customer agrees to. */
export type ConsentInformationType = {
  marketingConsentEmail: boolean;
  marketingConsentSms: boolean;
  marketingConsentPhone: boolean;
  marketingConsentPost: boolean;
  marketingConsentFromDealership: boolean;
  marketingConsentFromDistributor: boolean;
  marketingConsentForResearch: boolean;
  mandatoryConsentDealership: boolean;
  mandatoryConsentPrivacyPolicy: boolean;
  mandatoryConsentTermsAndConditions: boolean;
  mandatoryConsentCallCenter: boolean;
  allMandatoryConsent: boolean;
  allMarketingConsent: boolean;
  emailConsent: boolean;
  phoneConsent: boolean;
  /** The enquiry's source rules consent out. */
  isConsentDisabled: boolean;
  /** A code is being checked. */
  isLoading: boolean;
};

export const createInitialConsentInformation = (): ConsentInformationType => ({
  marketingConsentEmail: false,
  marketingConsentSms: false,
  marketingConsentPhone: false,
  marketingConsentPost: false,
  marketingConsentFromDealership: false,
  marketingConsentFromDistributor: false,
  marketingConsentForResearch: false,
  mandatoryConsentDealership: false,
  mandatoryConsentPrivacyPolicy: false,
  mandatoryConsentTermsAndConditions: false,
  mandatoryConsentCallCenter: false,
  allMandatoryConsent: false,
  allMarketingConsent: false,
  emailConsent: false,
  phoneConsent: false,
  isConsentDisabled: false,
  isLoading: false,
});

export const consentInformationReducer = fieldReducer<ConsentInformationType>()({
  CONSENT_DISABLED(next, isDisabled: boolean) {
    next.isConsentDisabled = isDisabled;
  },
  PRE_FILL_DATA(next, value: Partial<ConsentInformationType>) {
    Object.assign(next, value);
  },
});
