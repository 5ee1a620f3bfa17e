import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';

/** What each field of the customer step gets, and whether it shows. */
export function useCustomerFields() {
  const {
    entry,
    customerInformation: section,
    onCustomerInformationChange: onChange,
  } = useCreatePrebooking();
  return { customer: { section, onChange }, isShown: entry.fields.isShown };
}
