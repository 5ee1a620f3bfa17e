import { type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { type EnquirySections } from '@/features/enquiry/wizard/sections';
import { type consentInformationReducer } from './consentState';
import { type otpInformationReducer } from './otpState';

/** What the fields of the consent step do. */
export const createConsentForm = ({ consentDetails, otpInformation }: EnquirySections) => ({
  onConsentChange: typeAndValue((action: ActionOf<typeof consentInformationReducer>) =>
    consentDetails.change(action),
  ),
  onOtpInformationChange: typeAndValue((action: ActionOf<typeof otpInformationReducer>) =>
    otpInformation.change(action),
  ),
});
