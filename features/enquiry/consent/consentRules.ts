import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { emailFault } from '@/features/enquiry/personal/personalStepRules';
import { type PersonalInformationType } from '@/features/enquiry/personal/personalStepState';
import { type Fault, passes } from '@/widgets/form/passes';
import { phoneFault } from '@/widgets/form/phoneFault';
import { type ConsentInformationType, shownMandatory } from './consentState';
import { type OtpInformationType } from './otpState';
import { proofFaults } from './proofRules';

/**
 * Returns the validation errors of the marketing consents. A customer who agrees to a channel, such as email, must also
 * choose a sender, such as the dealer, and vice versa.
 */
function marketingFaults(consent: ConsentInformationType): Fault[] {
  if (isOn('DEFAULT_MARKETING_CONSENT_DEALER_DISTRIBUTOR')) return [];
  const hasChannel =
    consent.allMarketingConsent ||
    consent.marketingConsentEmail ||
    consent.marketingConsentSms ||
    consent.marketingConsentPhone ||
    (consent.marketingConsentPost && isOn('MARKETING_CONSENT_POST'));
  const hasSender =
    consent.marketingConsentFromDealership ||
    consent.marketingConsentFromDistributor ||
    (consent.marketingConsentForResearch && isOn('MARKETING_CONSENT_FOR_RESEARCH'));
  return [
    [
      hasChannel && !hasSender,
      'createEnquiry.TermsAndConditions.errors.directMarketing',
      'marketingConsentFromDealership',
    ],
    [
      hasSender && !hasChannel,
      'createEnquiry.TermsAndConditions.errors.marketingChannels',
      'marketingConsentEmail',
    ],
  ];
}

function mandatoryFaults(consent: ConsentInformationType): Fault[] {
  if (!isOn('MANDATORY_CONSENT') || !isOn('CMP')) return [];
  return shownMandatory(consent).map(isGiven => [
    !isGiven,
    'consent.errors.pleaseAcceptMandatoryConsent',
    'allMandatoryConsent',
  ]);
}

const consentFaults = (consent: ConsentInformationType): Fault[] => [
  [
    !consent.mandatoryConsentPrivacyPolicy &&
      isOn('PRIVACY_POLICY_CHECKBOX_IN_CONSENT_INFORMATION') &&
      isRequired('PRIVACY_POLICY_CHECKBOX_IN_CONSENT_INFORMATION'),
    'consent.errors.privacyPolicyMandatoryConsent',
    'mandatoryConsentPrivacyPolicy',
  ],
  ...marketingFaults(consent),
  ...mandatoryFaults(consent),
];

/**
 * Tells whether the customer has confirmed an email address or mobile number with a code. This isn't required without
 * network, because no code can be sent then.
 */
export function validateOtpInformation(otp: OtpInformationType, personal: PersonalInformationType): boolean {
  if (!store.getState().app.isInternetAvailable) return true;
  // The customer's email address and number can be changed where they are confirmed, so check them again.
  const { email, mobileNumber } = personal;
  if (!passes([phoneFault(mobileNumber, 'mobileNumber'), emailFault(email)])) return false;
  const isMissing = isOn('ENQUIRY_OTP_VERIFICATION') && !otp.isEmailVerified && !otp.isMobileVerified;
  const isPhoneOffered = isOn('SMS_MODULE') || isOn('CREATE_ENQUIRY_SMS_MODULE');
  const text = isPhoneOffered ? 'selectVerifyEmailorPhoneNumber' : 'selectVerifyEmail';
  return passes([[isMissing, `createEnquiry.TermsAndConditions.errors.${text}`, 'email']], 'warning');
}

/** Tells whether the consent step is complete, so that the user may go on. */
export const consentInformationValidation = (
  consent: ConsentInformationType,
  otp: OtpInformationType,
  digitalSignatureEnabled: () => boolean,
  personal: PersonalInformationType,
): boolean =>
  passes([
    ...(consent.isConsentDisabled
      ? []
      : [
          ...consentFaults(consent),
          ...proofFaults(digitalSignatureEnabled(), {
            digitalSignature: otp.digitalSignatureData,
            uploadedImages: otp.uploadedImages,
          }),
        ]),
    phoneFault(personal.mobileNumber, 'mobileNumber'),
  ]) && validateOtpInformation(otp, personal);
