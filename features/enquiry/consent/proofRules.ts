import { type ImagesToUpload } from '@/core/enquiry/enquiryPayloads';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn, isRequired } from '@/core/settings/remoteSettings';
import { type Fault } from '@/widgets/form/passes';

// What must show that the customer agreed. Asked before the consent step is left, and again once the files are uploaded.

type SourceId = string | undefined;

/** The source of some leads, such as a call, leaves no room for consent. */
export const isConsentRuledOut = (source: SourceId) =>
  getValueFromGrowthBook('CONSENT_DISABLED_SOURCE_LIST').includes(String(source));

/** Who calls can't sign. */
export const isDigitalSignatureEnabled = (source: SourceId) =>
  isOn('ENQUIRY_DIGITAL_SIGNATURE') &&
  !(isOn('INBOUND_CALL_DISABLE_DIGITAL_SIGNATURE') && source === Config.INBOUND_CALLS_SOURCE_ID);

/** For customers whose consent is asked for */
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
