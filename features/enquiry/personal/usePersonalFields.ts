import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';

/** What ties a field to the customer's record. */
export function usePersonalFields() {
  const { personalInformation, onPersonalInformationChange } = useCreateEnquiry();
  return { section: personalInformation, onChange: onPersonalInformationChange };
}
