import { FormPage } from '@/widgets/form/FormPage';
import { ConsentInformationSummary } from './ConsentInformationSummary';
import { FollowupInformationSummary } from './FollowupInformationSummary';
import { PersonalInformationSummary } from './PersonalInformationSummary';
import { VehicleInformationSummary } from './VehicleInformationSummary';

/** The wizard step that shows everything that was entered, so that the user can check it before sending the enquiry. */
export const EnquirySummary = () => (
  <FormPage testID="enquiry-summary">
    <PersonalInformationSummary />
    <VehicleInformationSummary />
    <FollowupInformationSummary />
    <ConsentInformationSummary />
  </FormPage>
);
