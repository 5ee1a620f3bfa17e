import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';

/**
 * Returns the props that connect a field to the customer's data, and a function that tells whether a field is shown.
 */
export function useCustomerFields() {
  const {
    entry,
    customerInformation: section,
    onCustomerInformationChange: onChange,
  } = useCreatePrebooking();
  return { customer: { section, onChange }, isShown: entry.fields.isShown };
}
