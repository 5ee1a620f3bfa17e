import { type ImagesToUpload } from '@/core/enquiry/enquiryPayloads';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn, isRequired } from '@/core/settings/remoteSettings';
import { type Fault } from '@/widgets/form/passes';

// Rules for the proof that the customer has agreed. They are checked before the consent step is left, and again once
// the files are uploaded.

type SourceId = string | undefined;

/** Tells whether the lead's source rules out consent. That is so for some sources, such as a call. */
export const isConsentRuledOut = (source: SourceId) =>
  getValueFromGrowthBook('CONSENT_DISABLED_SOURCE_LIST').includes(String(source));

/** Tells whether the customer can sign. In some markets, customers who have called can't. */
export const isDigitalSignatureEnabled = (source: SourceId) =>
  isOn('ENQUIRY_DIGITAL_SIGNATURE') &&
  !(isOn('INBOUND_CALL_DISABLE_DIGITAL_SIGNATURE') && source === Config.INBOUND_CALLS_SOURCE_ID);

/** Returns validation errors for a missing signature or picture. Only for customers whose consent is required. */
export function proofFaults(
  canSign: boolean,
  { digitalSignature, uploadedImages }: Pick<ImagesToUpload, 'digitalSignature' | 'uploadedImages'>,
): Fault[] {
  const hasPicture = !!uploadedImages?.length;
  return [
    [
      !digitalSignature && isRequired('ENQUIRY_DIGITAL_SIGNATURE') && canSign,
      'createEnquiry.TermsAndConditions.errors.signatureupload',
      'signature',
    ],
    [
      !hasPicture && isRequired('ENQUIRY_UPLOAD_IMAGE'),
      'createEnquiry.TermsAndConditions.errors.pleaseUploadImage',
      'images',
    ],
    [
      !hasPicture && !digitalSignature && isRequired('EITHER_ENQUIRY_IMAGE_OR_SIGNATURE'),
      'consent.errors.pleaseUploadImageOrSignature',
      'signature',
    ],
  ];
}
