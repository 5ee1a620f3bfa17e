import { typeAndValue } from '@/core/screen/fieldReducer';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { type StepForm } from '@/features/prebookings/wizard/stepForm';
import { generatePricingDetailsPayload } from './pricingPayload';
import { validatePricingDetails } from './pricingRules';
import { type VehiclePrice } from './vehiclePrice';

/** What the fields of the pricing step do. */
export function createPricingForm({ entry, pricingDetails }: PrebookingSections, price: VehiclePrice) {
  const step: StepForm = {
    lists: price.lists,
    prefill: price.restore,
    settle: price.settle,
    validate: () => validatePricingDetails(pricingDetails.read(), entry.fields),
    payload: () => generatePricingDetailsPayload(pricingDetails.read(), entry.fields),
  };
  return {
    step,
    actions: {
      onPricingDetailsChange: typeAndValue(pricingDetails.change),
    },
  };
}
