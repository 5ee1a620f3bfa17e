import { fieldReducer } from '@/core/screen/fieldReducer';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';

const noConsent = {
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
  /** Whether the customer may be contacted by email, and by phone */
  emailConsent: false,
  phoneConsent: false,
};

type Consents = typeof noConsent;

/** What the customer has agreed to. */
export type ConsentInformationType = Consents & {
  /** True if the enquiry comes from a source, such as a call, for which no consent is collected */
  isConsentDisabled: boolean;
  /** True while a code is being checked */
  isLoading: boolean;
};

export const createInitialConsentInformation = (): ConsentInformationType => ({
  ...noConsent,
  isConsentDisabled: false,
  isLoading: false,
});

/**
 * Returns what the customer has agreed to. If no consent is collected for the enquiry's source, every consent counts as
 * not given. The form keeps its ticks all the same, because the user may have chosen the wrong source and correct it.
 */
export const givenConsents = (consent: ConsentInformationType): ConsentInformationType =>
  consent.isConsentDisabled ? { ...consent, ...noConsent } : consent;

type Channels = Pick<Consents, `marketingConsent${'Email' | 'Sms' | 'Phone' | 'Post'}`>;
type Mandatory = Pick<Consents, keyof Consents & `mandatoryConsent${string}`>;

export const hasAllChannels = (consents: Channels) =>
  consents.marketingConsentEmail &&
  consents.marketingConsentSms &&
  consents.marketingConsentPhone &&
  (consents.marketingConsentPost || !isOn('MARKETING_CONSENT_POST'));

export const hasAllMandatory = (consents: Mandatory) =>
  consents.mandatoryConsentDealership &&
  consents.mandatoryConsentPrivacyPolicy &&
  consents.mandatoryConsentTermsAndConditions &&
  consents.mandatoryConsentCallCenter;

/** Returns the values of the mandatory consents, except those that the market's settings hide. */
export function shownMandatory(consents: Mandatory): boolean[] {
  const hidden = getValueFromGrowthBook('ENQUIRY_CONSENT_HIDE');
  return [
    consents.mandatoryConsentDealership,
    consents.mandatoryConsentPrivacyPolicy,
    consents.mandatoryConsentTermsAndConditions,
    consents.mandatoryConsentCallCenter,
  ].filter((_, place) => !hidden.includes(place + 1));
}

/**
 * In some markets, the form doesn't ask whether the dealer, the distributor or both may send offers. Both may do so
 * there as soon as the customer agrees to any channel, such as email.
 */
function followChannels(next: Consents) {
  if (!isOn('DEFAULT_MARKETING_CONSENT_DEALER_DISTRIBUTOR')) return;
  const isAnyGiven =
    next.marketingConsentEmail ||
    next.marketingConsentSms ||
    next.marketingConsentPhone ||
    next.marketingConsentPost;
  next.marketingConsentFromDealership = isAnyGiven;
  next.marketingConsentFromDistributor = isAnyGiven;
}

const channel = (name: keyof Consents) => (next: ConsentInformationType, isGiven: boolean) => {
  next[name] = isGiven;
  next.allMarketingConsent = isGiven && hasAllChannels(next);
  followChannels(next);
};

const mandatory = (name: keyof Consents) => (next: ConsentInformationType, isGiven: boolean) => {
  next[name] = isGiven;
  next.allMandatoryConsent = hasAllMandatory(next);
};

export const consentInformationReducer = fieldReducer<
  ConsentInformationType,
  'isConsentDisabled' | 'allMarketingConsent' | 'allMandatoryConsent'
>()({
  MARKETING_CONSENT_EMAIL: channel('marketingConsentEmail'),
  MARKETING_CONSENT_SMS: channel('marketingConsentSms'),
  MARKETING_CONSENT_PHONE: channel('marketingConsentPhone'),
  MARKETING_CONSENT_POST: channel('marketingConsentPost'),
  SELECT_ALL_MARKETING_CONSENT(next, isGiven: boolean) {
    next.marketingConsentEmail = isGiven;
    next.marketingConsentSms = isGiven;
    next.marketingConsentPhone = isGiven;
    next.marketingConsentPost = isGiven && isOn('MARKETING_CONSENT_POST');
    next.allMarketingConsent = isGiven;
    followChannels(next);
  },
  MANDATORY_CONSENT_DEALERSHIP: mandatory('mandatoryConsentDealership'),
  MANDATORY_CONSENT_PRIVACY_POLICY: mandatory('mandatoryConsentPrivacyPolicy'),
  MANDATORY_CONSENT_TERMS_AND_CONDITIONS: mandatory('mandatoryConsentTermsAndConditions'),
  MANDATORY_CONSENT_CALL_CENTER: mandatory('mandatoryConsentCallCenter'),
  SELECT_ALL_MANDATORY_CONSENT(next, isGiven: boolean) {
    next.mandatoryConsentDealership = isGiven;
    next.mandatoryConsentPrivacyPolicy = isGiven;
    next.mandatoryConsentTermsAndConditions = isGiven;
    next.mandatoryConsentCallCenter = isGiven;
    next.allMandatoryConsent = isGiven;
  },
  CONSENT_DISABLED(next, isDisabled: boolean) {
    next.isConsentDisabled = isDisabled;
  },
});
