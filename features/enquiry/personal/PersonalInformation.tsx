import { FormPage } from '@/widgets/form/FormPage';

/** Who the customer is, and where the enquiry comes from. */
export const PersonalInformation = () => <FormPage testID="personal-information-form">{null}</FormPage>;
