import { FormPage } from '@/widgets/form/FormPage';
import { ConsentInformationSummary } from './ConsentInformationSummary';
import { FollowupInformationSummary } from './FollowupInformationSummary';
import { PersonalInformationSummary } from './PersonalInformationSummary';
import { VehicleInformationSummary } from './VehicleInformationSummary';

/** All that was entered, to look through before it is sent. */
export const EnquirySummary = () => (
  <FormPage testID="enquiry-summary">
    <PersonalInformationSummary />
    <VehicleInformationSummary />
    <FollowupInformationSummary />
    <ConsentInformationSummary />
  </FormPage>
);
