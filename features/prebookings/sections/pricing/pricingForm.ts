import { type ActionOf, typeAndValue } from '@/core/screen/fieldReducer';
import { type PrebookingSections } from '@/features/prebookings/wizard/sections';
import { type PrebookingSource } from '@/features/prebookings/source';
import { type StepForm } from '@/features/prebookings/wizard/stepForm';
import { Step } from '@/features/prebookings/wizard/steps';
import { generatePricingDetailsPayload } from './pricingPayload';
import { validatePricingDetails } from './pricingRules';
import { type pricingDetailsReducer } from './pricingState';
import { type VehiclePrice } from './vehiclePrice';

/** What the fields of the pricing step do. Where no step shows the vehicle, this one takes it over. */
export function createPricingForm(
  { entry, pricingDetails }: PrebookingSections,
  price: VehiclePrice,
  takeOverVehicle: (source: PrebookingSource) => void,
) {
  const step: StepForm = {
    loadLists: price.loadLists,
    prefill(source) {
      if (!entry.steps.includes(Step.VEHICLE)) takeOverVehicle(source);
      return price.restore(source);
    },
    settle: price.settle,
    validate: () => validatePricingDetails(pricingDetails.read(), entry.fields),
    payload: () => generatePricingDetailsPayload(pricingDetails.read(), entry.fields),
  };
  return {
    step,
    actions: {
      onPricingDetailsChange: typeAndValue((action: ActionOf<typeof pricingDetailsReducer>) =>
        pricingDetails.change(action),
      ),
    },
  };
}
