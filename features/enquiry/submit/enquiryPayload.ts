import { type CreateEnquiryPayload, type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { currentOutletId } from '@/core/people/people';
import { Config } from '@/core/settings/config';
import { store } from '@/core/store/store';
import { filledSteps } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquiryStepForms, fieldsOf } from '@/features/enquiry/wizard/enquiryStepForm';

/** The app on a phone */
export const platformSource = 'DA_M';

/** Where an enquiry is made, and with what */
export const origin = () => ({
  outletId: currentOutletId(),
  business_id: Config.BUSINESS_ID,
  lead_mode_id: Config.LEAD_MODE_ID,
});

/** The enquiry as it is created, previewed and queued. Its files are added by whoever uploads them. */
export const generateCreateEnquiryPayload = (forms: EnquiryStepForms): CreateEnquiryPayload => ({
  ...origin(),
  ...fieldsOf(forms, filledSteps),
});

/** The change of a stored enquiry. */
export function generatePayloadForEditEnquiry(
  id: string,
  fields: Omit<EditEnquiryPayload, 'id'>,
): EditEnquiryPayload {
  const { userId, fullName } = store.getState().auth.userDetails;
  return {
    id,
    ...origin(),
    owner_id: userId,
    owner_name: fullName,
    platform_source: platformSource,
    ...fields,
  };
}
