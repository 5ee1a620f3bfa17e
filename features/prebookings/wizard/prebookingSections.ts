import { createSection } from '@/core/screen/screenStore';
import { store } from '@/core/store/store';
import { type OptionItem } from '@/core/values/selection';
import {
  addressInformationReducer,
  createInitialAddressInformation,
} from '@/features/prebookings/sections/address/addressState';
import {
  alliedBusinessReducer,
  initialAlliedBusinessDetails,
} from '@/features/prebookings/sections/alliedBusiness/alliedBusinessState';
import {
  bookingPaymentDataReducer,
  initialBookingPaymentData,
} from '@/features/prebookings/sections/bookingPayment/bookingPaymentState';
import {
  customerInformationReducer,
  initialCustomerInformation,
} from '@/features/prebookings/sections/customer/customerState';
import {
  finalizeDataReducer,
  initialFinalizeData,
} from '@/features/prebookings/sections/finalize/finalizeState';
import {
  followupInformationReducer,
  initialFollowupInformation,
} from '@/features/prebookings/sections/nextContact/nextContactState';
import {
  initialPaymentDetails,
  paymentDetailsReducer,
} from '@/features/prebookings/sections/payment/paymentState';
import {
  initialPricingDetails,
  pricingDetailsReducer,
} from '@/features/prebookings/sections/pricing/pricingState';
import {
  initialVehicleDetails,
  vehicleDetailsReducer,
} from '@/features/prebookings/sections/vehicle/vehicleState';
import { type ServiceResult } from '@/services/serviceResult';
import { loadOptions, type ReportError } from '@/widgets/form/options';
import { type PrebookingEntry } from './entry';
import { createProgress } from './progress';

/**
 * Creates the stores for everything that is entered for one pre-booking. Each step's form receives all of them, so that
 * it can read and change what belongs to other steps.
 */
export function createPrebookingSections(entry: PrebookingEntry) {
  const progress = createProgress(entry.steps);
  const isWanted = () => !progress.read().isLeft || !!store.getState().app.isLoading;
  return {
    entry,
    progress,
    /**
     * Tells whether responses are still needed. After the user has left the form, they are needed only while the form
     * is being sent.
     */
    isWanted,

    /** Loads the options of a drop-down. */
    offer: <Item extends OptionItem>(
      reportError: ReportError,
      request: Promise<ServiceResult<Item[]>>,
      fill: (options: Item[]) => void,
    ) => loadOptions(reportError, request, fill, isWanted),

    customerInformation: createSection(customerInformationReducer, initialCustomerInformation),
    addressInformation: createSection(addressInformationReducer, createInitialAddressInformation()),
    vehicleDetails: createSection(vehicleDetailsReducer, initialVehicleDetails),
    alliedBusinessDetails: createSection(alliedBusinessReducer, initialAlliedBusinessDetails),
    pricingDetails: createSection(pricingDetailsReducer, initialPricingDetails),
    paymentDetails: createSection(paymentDetailsReducer, initialPaymentDetails),
    bookingPaymentData: createSection(bookingPaymentDataReducer, initialBookingPaymentData),
    followupInformation: createSection(followupInformationReducer, initialFollowupInformation),
    finalizeData: createSection(finalizeDataReducer, initialFinalizeData),
  };
}

export type PrebookingSections = ReturnType<typeof createPrebookingSections>;
