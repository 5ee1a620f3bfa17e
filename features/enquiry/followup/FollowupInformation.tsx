import { FormPage } from '@/widgets/form/FormPage';

/** What was agreed with the customer, and who follows it up. */
export const FollowupInformation = () => <FormPage testID="followup-information-form">{null}</FormPage>;
