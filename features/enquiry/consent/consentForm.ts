import { appendCloudFrontUrl } from '@/core/device/storedFiles';
import { type EnquiryFields } from '@/core/enquiry/enquiryFields';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { type EnquirySections } from '@/features/enquiry/wizard/sections';
import { shownMandatory } from './consentState';
import { convertConsentApiDataToConsentInformationType } from './storedConsents';

/** What the fields of the consent step do. */
export const createConsentForm = ({ consentDetails, otpInformation }: EnquirySections) => ({
  onConsentChange: typeAndValue(consentDetails.change),
  onOtpInformationChange: typeAndValue(otpInformation.change),

  /** Takes over a draft's consents with their proof. The contacts are to be confirmed again. */
  preFillConsentInformation(record: EnquiryFields) {
    const value = convertConsentApiDataToConsentInformationType(record);
    const shown = shownMandatory(value);
    const allMandatoryConsent = shown.length > 0 && shown.every(Boolean);
    if (!consentDetails.read().isConsentDisabled) {
      consentDetails.change({ type: 'PRE_FILL_DATA', value: { ...value, allMandatoryConsent } });
    }
    const pictures = record.upload_signature_pictures ?? [];
    otpInformation.change({
      type: 'PRE_FILL_DATA',
      value: {
        digitalSignatureData: appendCloudFrontUrl(record.digital_signature, 'DIGITAL_SIGNATURE') ?? null,
        uploadedImages: pictures.flatMap(picture => {
          const uri = appendCloudFrontUrl(picture, 'ID_PROOF');
          return uri ? [{ uri }] : [];
        }),
      },
    });
  },
});
