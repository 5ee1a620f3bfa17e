import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { ConsentInformation } from '@/features/enquiry/consent/ConsentInformation';
import { FollowupInformation } from '@/features/enquiry/followup/FollowupInformation';
import { PersonalInformation } from '@/features/enquiry/personal/PersonalInformation';
import { EnquirySummary } from '@/features/enquiry/summary/EnquirySummary';
import { VehicleInformation } from '@/features/enquiry/vehicle/VehicleInformation';
import { Stepper } from '@/widgets/layout/Stepper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { CreateEnquiryProvider, useCreateEnquiry } from './CreateEnquiryContext';
import { Footer } from './Footer';

/** Makes an enquiry of a customer, step by step. Stored ones and drafts are changed here, too. */
export const CreateEnquiry = () => (
  <CreateEnquiryProvider>
    <View style={globalStyles.container}>
      <Steps />
      <Footer />
    </View>
  </CreateEnquiryProvider>
);

const forms = [
  PersonalInformation,
  VehicleInformation,
  FollowupInformation,
  ConsentInformation,
  EnquirySummary,
];

function Steps() {
  const { progress } = useCreateEnquiry();
  const steps = usePart(progress, state => state.steps);
  const currentStep = usePart(progress, state => state.currentStep);
  const Form = forms[currentStep];
  return (
    <>
      <Stepper currentStep={currentStep} steps={steps} />
      {Form && <Form />}
    </>
  );
}
