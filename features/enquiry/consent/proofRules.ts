import { type ImagesToUpload } from '@/core/enquiry/enquiryPayloads';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn, isRequired } from '@/core/settings/remoteSettings';
import { type Fault } from '@/widgets/form/passes';

// Rules for the signature and the pictures that prove the customer's consent. They are checked when the user leaves the
// consent step, and again after the upload, because some files may have failed to upload.

type SourceId = string | undefined;

/** Tells whether no consent is collected for leads from this source, such as calls. */
export const isConsentRuledOut = (source: SourceId) =>
  getValueFromGrowthBook('CONSENT_DISABLED_SOURCE_LIST').includes(String(source));

/** Tells whether the customer can sign in the app. Some markets don't offer this for leads from incoming calls. */
export const isDigitalSignatureEnabled = (source: SourceId) =>
  isOn('ENQUIRY_DIGITAL_SIGNATURE') &&
  !(isOn('INBOUND_CALL_DISABLE_DIGITAL_SIGNATURE') && source === Config.INBOUND_CALLS_SOURCE_ID);

/**
 * Returns the validation errors for a missing signature or picture. Call this only if the customer's consent is
 * required.
 */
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
