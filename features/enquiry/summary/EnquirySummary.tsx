import { FormPage } from '@/widgets/form/FormPage';

/** All that was entered, to look through before it is sent. */
export const EnquirySummary = () => <FormPage testID="enquiry-summary">{null}</FormPage>;
