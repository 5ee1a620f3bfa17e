import { createAddressStepForm } from '@/features/prebookings/sections/address/addressStepForm';
import { createAlliedBusinessForm } from '@/features/prebookings/sections/alliedBusiness/alliedBusinessForm';
import { createBookingPaymentForm } from '@/features/prebookings/sections/bookingPayment/bookingPaymentForm';
import { createCustomerForm } from '@/features/prebookings/sections/customer/customerForm';
import { createFinalizeForm } from '@/features/prebookings/sections/finalize/finalizeForm';
import { createNextContactForm } from '@/features/prebookings/sections/nextContact/nextContactForm';
import { createPaymentForm } from '@/features/prebookings/sections/payment/paymentForm';
import { createPrebookingPrice } from '@/features/prebookings/sections/pricing/prebookingPrice';
import { createPricingForm } from '@/features/prebookings/sections/pricing/pricingForm';
import { createVehicleForm } from '@/features/prebookings/sections/vehicle/vehicleForm';
import { type Leave } from '@/widgets/form/useFreshForm';
import { createBody } from './body';
import { type PrebookingEntry } from './entry';
import { createOpening, type StepForms } from './opening';
import { createPrebookingSections } from './prebookingSections';
import { createPrebookingStepper } from './prebookingStepper';
import { createPrebookingSubmission } from './submission';

/** Creates the state and the actions of the wizard for one pre-booking or booking. */
export function createPrebookingWizard(entry: PrebookingEntry, leave: Leave) {
  const sections = createPrebookingSections(entry);
  const customer = createCustomerForm(sections);
  const address = createAddressStepForm(sections);
  const price = createPrebookingPrice(sections);
  const vehicle = createVehicleForm(sections, price);
  const alliedBusiness = createAlliedBusinessForm(sections);
  const pricing = createPricingForm(sections, price);
  const payment = createPaymentForm(sections);
  const bookingPayment = createBookingPaymentForm(sections);
  const followup = createNextContactForm(sections);
  const finalize = createFinalizeForm(sections);

  const forms: StepForms = {
    1: customer.step,
    2: address.step,
    3: vehicle.step,
    4: alliedBusiness.step,
    5: pricing.step,
    6: payment.step,
    7: bookingPayment.step,
    8: followup.step,
    9: finalize.step,
  };

  const body = createBody(sections, forms);
  const opening = createOpening(sections, forms, body.onFilled);
  const submission = createPrebookingSubmission(sections, opening, body, leave);

  return {
    ...sections,
    forms,
    ...opening,
    ...submission,
    ...createPrebookingStepper(sections, forms, {
      filling: opening.filling,
      submit: submission.onCreatePrebookingClick,
    }),
    ...customer.actions,
    ...address.actions,
    ...vehicle.actions,
    ...alliedBusiness.actions,
    ...pricing.actions,
    ...payment.actions,
    ...bookingPayment.actions,
    ...followup.actions,
    ...finalize.actions,
  };
}

export type PrebookingWizard = ReturnType<typeof createPrebookingWizard>;
