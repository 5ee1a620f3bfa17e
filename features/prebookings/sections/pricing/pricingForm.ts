import { type PrebookingSections } from '@/features/prebookings/wizard/sections';
import { type StepForm } from '@/features/prebookings/wizard/stepForm';

export function createPricingForm(_sections: PrebookingSections) {
  const step: StepForm = {
    loadLists: () => Promise.resolve(true),
    prefill: () => true,
    validate: () => true,
    payload: () => ({}),
  };
  return { step, actions: {} };
}
