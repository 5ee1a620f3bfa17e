import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';

/** Returns the props that connect a field to the customer's data. */
export function usePersonalFields() {
  const { personalInformation, onPersonalInformationChange } = useCreateEnquiry();
  return { section: personalInformation, onChange: onPersonalInformationChange };
}
