import { typeAndValue } from '@/core/screen/fieldReducer';
import { idOf, type OptionItem } from '@/core/values/selection';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { type StepForm } from '@/features/prebookings/wizard/stepForm';
import { offerCurrencies } from '@/features/pricing/currencies';
import { FetchType } from '@/services/fetchType';
import { fetchBankList } from '@/services/masters/financiers';
import { fetchTenureList } from '@/services/recordStore';
import { fetchPaymentModeListfinanceType } from '@/services/zep/masterLists';
import { createFormLists } from '@/widgets/form/formLists';
import { type Fault, passes } from '@/widgets/form/passes';
import { generatePaymentDetailsPayload, preFillPaymentDetailsFromPrebookingDetails } from './paymentRecord';
import { isFinanced, isLeased, modesAfterTap } from './paymentState';

/** Creates the payment step of the pre-booking wizard, with the actions of its fields. */
export function createPaymentForm({ entry, offer, paymentDetails }: PrebookingSections) {
  const { read, change, write } = paymentDetails;
  const { isRequired } = entry.fields;

  function validate(): boolean {
    const payment = read();
    const hasBank = isFinanced(payment);
    const hasLease = isLeased(payment);
    return passes([
      [
        isRequired('PAYMENT_CURRENCY') && !idOf(payment.currencyValue),
        'preBooking.paymentDetails.errors.enterCurrency',
        'currencyValue',
      ],
      [
        isRequired('PAYMENT_MODE') && payment.selectedModes.length === 0,
        'preBooking.paymentDetails.errors.selectPaymentMode',
        'selectedModes',
      ],
      [
        hasBank && isRequired('FINANCE_COMPANY') && !idOf(payment.financeValue),
        'preBooking.paymentDetails.errors.financeFinancer',
        'financeValue',
      ],
      [
        hasBank && isRequired('MONTHLY_FINANCE_LEASE_AMOUNT') && !payment.amount,
        'preBooking.paymentDetails.errors.financeAmount',
        'amount',
      ],
      [
        hasLease && isRequired('LEASING_COMPANY') && !idOf(payment.leaseCompanyValue),
        'preBooking.paymentDetails.errors.leaseLeasingCompany',
        'leaseCompanyValue',
      ],
      [
        hasLease && isRequired('MONTHLY_LEASE_AMOUNT') && !payment.amount,
        'preBooking.paymentDetails.errors.leaseMonthlyAmount',
        'amount',
      ],
      [
        hasLease && isRequired('TENURE') && !idOf(payment.tenureValue),
        'preBooking.paymentDetails.errors.leaseTenure',
        'tenureValue',
      ],
    ]);
  }

  const step: StepForm = {
    lists: createFormLists([
      () => offerCurrencies(read, write),
      reportError => offer(reportError, fetchBankList(), financeList => write({ financeList })),
      reportError => offer(reportError, fetchTenureList(), tenureList => write({ tenureList })),
      reportError =>
        offer(reportError, fetchPaymentModeListfinanceType()(FetchType.ONLINE), paymentModeTypes =>
          write({ paymentModeTypes }),
        ),
    ]),
    async prefill({ record }) {
      if (!record) return true;
      await offerCurrencies(read, write);
      write(preFillPaymentDetailsFromPrebookingDetails(record, entry.fields));
      return true;
    },
    validate,
    payload: () => generatePaymentDetailsPayload(read(), entry.fields),
  };

  return {
    step,
    actions: {
      onPaymentDetailsChange: typeAndValue(change),

      onPaymentModePress(mode: OptionItem) {
        const selectedModes = modesAfterTap(read().selectedModes, mode);
        const isTooMany: Fault = [
          !selectedModes,
          'preBooking.paymentDetails.errors.chooseAnotherPaymentmode',
        ];
        if (passes([isTooMany]) && selectedModes) write({ selectedModes });
      },
    },
  };
}
