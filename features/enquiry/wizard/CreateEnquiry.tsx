import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { ConsentInformation } from '@/features/enquiry/consent/ConsentInformation';
import { ConsentNotice } from '@/features/enquiry/consent/ConsentNotice';
import { FollowupInformation } from '@/features/enquiry/followup/FollowupInformation';
import { PersonalInformation } from '@/features/enquiry/personal/PersonalInformation';
import { EnquirySummary } from '@/features/enquiry/summary/EnquirySummary';
import { VehicleInformation } from '@/features/enquiry/vehicle/VehicleInformation';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { useViewChange } from '@/widgets/buttons/DoubleTapGuard';
import { Stepper } from '@/widgets/layout/Stepper';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { BackGuard } from './BackGuard';
import { CreateEnquiryProvider, useCreateEnquiry } from './CreateEnquiryContext';
import { EnquiryStep } from './enquiryProgress';
import { Footer } from './Footer';
import { CreateEnquiryTestDrive } from './hosted/CreateEnquiryTestDrive';
import { Quotation } from './hosted/Quotation';
import { WizardDialogs } from './WizardDialogs';

/** The wizard that creates a customer's enquiry, step by step. It also edits stored enquiries and drafts. */
export const CreateEnquiry = () => (
  <CreateEnquiryProvider>
    <BackGuard />
    <View style={globalStyles.container}>
      <Steps />
      <ChatBot bottom={80} right={20} />
    </View>
    <WizardDialogs />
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
  const { progress, followupInformation } = useCreateEnquiry();
  const isTestDrive = usePart(followupInformation, state => state.followupType === 'TEST_DRIVE');
  const isQuotation = usePart(followupInformation, state => state.showQuotation);
  const steps = usePart(progress, state => state.steps);
  const currentStep = usePart(progress, state => state.currentStep);
  const isAwaitingPrefill = usePart(progress, state =>
    state.awaitingPrefill.some(step => step === state.currentStep),
  );
  const Form = forms[currentStep];
  const Guest = isTestDrive ? CreateEnquiryTestDrive : isQuotation ? Quotation : undefined;
  const isGuestShown = currentStep === EnquiryStep.FOLLOWUP && Guest !== undefined;
  useViewChange(isGuestShown || currentStep);
  if (isGuestShown) return <Guest />;
  return (
    <LoadingWrapper loading={isAwaitingPrefill}>
      <Stepper
        currentStep={currentStep}
        steps={steps}
        title={
          currentStep === EnquiryStep.CONSENT && isOn('CONSENT_CHANGE_VERIFICATION_NOTICE') ? (
            <ConsentNotice />
          ) : undefined
        }
      />
      {Form && <Form />}
      <Footer />
    </LoadingWrapper>
  );
}
