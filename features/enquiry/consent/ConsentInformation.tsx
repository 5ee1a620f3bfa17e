import { FormPage } from '@/widgets/form/FormPage';

/** What the customer agrees to, with signature and pictures. */
export const ConsentInformation = () => <FormPage testID="consent-information-form">{null}</FormPage>;
