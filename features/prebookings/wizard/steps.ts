import { t } from '@/i18n/i18n';

/** The number that identifies a step in the market's settings. */
export type StepId = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9;

export const Step = {
  CUSTOMER: 1,
  ADDRESS: 2,
  VEHICLE: 3,
  ALLIED_BUSINESS: 4,
  PRICING: 5,
  PAYMENT: 6,
  BOOKING_PAYMENT: 7,
  FOLLOWUP: 8,
  FINALIZE: 9,
} as const satisfies Record<string, StepId>;

export const allSteps: StepId[] = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** Creates a value for each step. */
export const perStep = <Own>(make: (step: StepId) => Own): Record<StepId, Own> => ({
  1: make(1),
  2: make(2),
  3: make(3),
  4: make(4),
  5: make(5),
  6: make(6),
  7: make(7),
  8: make(8),
  9: make(9),
});

/** Returns the steps that a setting contains, in their usual order. */
export const toStepIds = (setting: number[]) => allSteps.filter(step => setting.includes(step));

const heads: Record<StepId, () => { header: string; testID: string }> = {
  [Step.CUSTOMER]: () => ({
    header: t('preBooking.customerDetails.headings.customerDetails'),
    testID: 'prebooking-customer-details-header',
  }),
  [Step.ADDRESS]: () => ({
    header: t('preBooking.address.headings.address'),
    testID: 'prebooking-address-header',
  }),
  [Step.VEHICLE]: () => ({
    header: t('preBooking.vehicleDetails.headings.vehicleDetails'),
    testID: 'prebooking-vehicle-details-header',
  }),
  [Step.ALLIED_BUSINESS]: () => ({
    header: t('preBooking.alleiedBusiness.placeholders.alliedBusiness'),
    testID: 'prebooking-allied-business-header',
  }),
  [Step.PRICING]: () => ({
    header: t('preBooking.pricing.headings.pricing'),
    testID: 'prebooking-pricing-header',
  }),
  [Step.PAYMENT]: () => ({
    header: t('preBooking.paymentDetails.headings.charges'),
    testID: 'prebooking-payment-details-header',
  }),
  [Step.BOOKING_PAYMENT]: () => ({
    header: t('preBooking.bookingPaymentMode.headings.bookingPaymentMode'),
    testID: 'prebooking-booking-payment-mode-header',
  }),
  [Step.FOLLOWUP]: () => ({
    header: t('createEnquiry.followUpInformation.headings.followUpInformation'),
    testID: 'prebooking-follow-up-information-header',
  }),
  [Step.FINALIZE]: () => ({
    header: t('preBooking.finalize.headings.finalize'),
    testID: 'prebooking-finalize-header',
  }),
};

export type PrebookingStep = {
  stepId: StepId;
  header: string;
  testID: string;
  isActive: boolean;
  /** True after the user has completed the step and gone on to the next one */
  isCompleted: boolean;
};

export const getFilteredSteps = (ids: number[]): PrebookingStep[] =>
  toStepIds(ids).map((stepId, place) => ({
    stepId,
    ...heads[stepId](),
    isActive: place === 0,
    isCompleted: false,
  }));
