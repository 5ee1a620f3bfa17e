import { appendCloudFrontUrl } from '@/core/device/storedFiles';
import { type EnquiryFields } from '@/core/enquiry/enquiryFields';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { shownMandatory } from './consentState';
import { convertConsentApiDataToConsentInformationType } from './storedConsents';

/** What the fields of the consent step do. */
export const createConsentStep = ({ consentDetails, otpInformation }: EnquirySections) => ({
  onConsentChange: typeAndValue(consentDetails.change),
  onOtpInformationChange: typeAndValue(otpInformation.change),

  /** Takes over a draft's consents with their proof. The contacts are to be confirmed again. */
  preFillConsentInformation(record: EnquiryFields) {
    const value = convertConsentApiDataToConsentInformationType(record);
    const shown = shownMandatory(value);
    const allMandatoryConsent = shown.length > 0 && shown.every(Boolean);
    consentDetails.change({ type: 'PRE_FILL_DATA', value: { ...value, allMandatoryConsent } });
    const { digital_signature: signature, upload_signature_pictures: pictures } = record;
    otpInformation.change({
      type: 'PRE_FILL_DATA',
      value: {
        digitalSignatureData: appendCloudFrontUrl(signature, 'DIGITAL_SIGNATURE') ?? signature ?? null,
        uploadedImages:
          pictures?.map(picture => ({ uri: appendCloudFrontUrl(picture, 'ID_PROOF') ?? picture })) ?? [],
      },
    });
  },
});
