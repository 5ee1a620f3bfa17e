import { appendCloudFrontUrl } from '@/core/device/storedFiles';
import { type EnquiryFields } from '@/core/enquiry/enquiryFields';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { idOf } from '@/core/values/selection';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { type EnquiryStepForm } from '@/features/enquiry/wizard/enquiryStepForm';
import { generateConsentInformationPayload } from './consentPayload';
import { consentInformationValidation } from './consentRules';
import { givenConsents, shownMandatory } from './consentState';
import { isDigitalSignatureEnabled } from './proofRules';
import { convertConsentApiDataToConsentInformationType } from './storedConsents';

/** Creates the consent step and the actions of its fields. */
export function createConsentStep({ consentDetails, otpInformation, personalInformation }: EnquirySections) {
  /**
   * Fills in a draft's consents, signature and pictures. The customer must confirm an email address or mobile number
   * again, because a draft doesn't store the confirmation.
   */
  function preFillConsentInformation(record: EnquiryFields) {
    const value = convertConsentApiDataToConsentInformationType(record);
    const shown = shownMandatory(value);
    const allMandatoryConsent = shown.length > 0 && shown.every(Boolean);
    consentDetails.write({ ...value, allMandatoryConsent });
    const { digital_signature: signature, upload_signature_pictures: pictures } = record;
    otpInformation.write({
      digitalSignatureData: appendCloudFrontUrl(signature, 'DIGITAL_SIGNATURE') ?? signature ?? null,
      uploadedImages:
        pictures?.map(picture => ({ uri: appendCloudFrontUrl(picture, 'ID_PROOF') ?? picture })) ?? [],
    });
  }

  const step = {
    prefill: preFillConsentInformation,
    validate() {
      const personal = personalInformation.read();
      const canSign = () => isDigitalSignatureEnabled(idOf(personal.sourceValue));
      return consentInformationValidation(consentDetails.read(), otpInformation.read(), canSign, personal);
    },

    payload() {
      const { email, mobileNumber } = personalInformation.read();
      return generateConsentInformationPayload({
        ...givenConsents(consentDetails.read()),
        emailConsent: !!email,
        phoneConsent: !!mobileNumber,
      });
    },

    files() {
      const { digitalSignatureData, uploadedImages } = otpInformation.read();
      return { digitalSignature: digitalSignatureData, uploadedImages };
    },
  } satisfies EnquiryStepForm;

  return {
    step,
    actions: {
      onConsentChange: typeAndValue(consentDetails.change),
      onOtpInformationChange: typeAndValue(otpInformation.change),
    },
  };
}
