import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { type VehicleStockDetails } from '@/core/store/app';
import { AddressInformation } from '@/features/prebookings/sections/address/AddressInformation';
import { AlliedBusiness } from '@/features/prebookings/sections/alliedBusiness/AlliedBusiness';
import { BookingPaymentMode } from '@/features/prebookings/sections/bookingPayment/BookingPaymentMode';
import { CustomerDetails } from '@/features/prebookings/sections/customer/CustomerDetails';
import { Finalize } from '@/features/prebookings/sections/finalize/Finalize';
import { FollowupInformation } from '@/features/prebookings/sections/nextContact/FollowupInformation';
import { PaymentDetails } from '@/features/prebookings/sections/payment/PaymentDetails';
import { PricingDetails } from '@/features/prebookings/sections/pricing/PricingDetails';
import { VehicleDetails } from '@/features/prebookings/sections/vehicle/VehicleDetails';
import { useStockUnit } from '@/features/prebookings/useStockUnit';
import { useViewChange } from '@/widgets/buttons/DoubleTapGuard';
import { type Leave, useFreshForm } from '@/widgets/form/useFreshForm';
import { Stepper } from '@/widgets/layout/Stepper';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { CreatePrebookingContext, useCreatePrebooking } from './CreatePrebookingContext';
import { createPrebookingWizard } from './createPrebookingWizard';
import { type PrebookingRouteParams, resolveEntry } from './entry';
import { Footer } from './Footer';
import { type WizardKind } from './manners';
import { type StepId } from './steps';

/** The page of both wizards. They differ only in their `WizardManner`. */
export function WizardPage({ kind }: { kind: WizardKind }) {
  const { visit, leave } = useFreshForm();
  const unit = useStockUnit();
  // Start a new form when the user picks another car from the stock for the same enquiry. Otherwise, the previous form
  // would appear, because the drawer keeps it open.
  return <Wizard key={`${visit} ${unit?.vin}`} kind={kind} leave={leave} unit={unit} />;
}

type WizardProps = { kind: WizardKind; leave: Leave; unit: VehicleStockDetails | null };

function Wizard({ kind, leave, unit }: WizardProps) {
  const route = useLocalSearchParams<PrebookingRouteParams>();
  const [wizard] = useState(() => createPrebookingWizard(resolveEntry(route, unit, kind), leave));
  useEffect(() => {
    wizard.progress.change({ isLeft: false });
    wizard.loadLists();
    return () => wizard.progress.change({ isLeft: true });
  }, [wizard]);
  useLoad(wizard.source);
  return (
    <CreatePrebookingContext value={wizard}>
      <View style={globalStyles.container}>
        <ResourceView of={wizard.source}>{() => <Steps />}</ResourceView>
      </View>
    </CreatePrebookingContext>
  );
}

const views: Record<StepId, () => React.ReactNode> = {
  1: CustomerDetails,
  2: AddressInformation,
  3: VehicleDetails,
  4: AlliedBusiness,
  5: PricingDetails,
  6: PaymentDetails,
  7: BookingPaymentMode,
  8: FollowupInformation,
  9: Finalize,
};

function Steps() {
  const { progress } = useCreatePrebooking();
  const steps = usePart(progress, state => state.steps);
  const currentStep = usePart(progress, state => state.currentStep);
  const step = steps[currentStep];
  useViewChange(currentStep);
  return (
    <>
      <Stepper currentStep={currentStep} steps={steps} />
      <View style={globalStyles.fill}>{step && <StepView id={step.stepId} key={step.stepId} />}</View>
      <Footer />
    </>
  );
}

/** Shows a step once all known data is filled in. Before that, it can't accept input. */
function StepView({ id }: { id: StepId }) {
  const { filling } = useCreatePrebooking();
  const Form = views[id];
  useLoad(filling[id]);
  return <ResourceView of={filling[id]}>{() => <Form />}</ResourceView>;
}
