import { emptied, withNulls } from '@/core/enquiry/recordMerge';
import { convertToSelectedList, idOf, type OptionItem, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { storedCurrency } from '@/features/pricing/currencies';
import { type PrebookingFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { isFinanced, isLeased, type PaymentDetailsType } from './paymentState';

// Two payment modes are stored as one: their ids joined by "0", which no id contains, and their names by a plus.
const BETWEEN_IDS = '0';
const BETWEEN_NAMES = ' + ';

export function generatePaymentModePayload(modes: OptionItem[]) {
  const sorted = [...modes].sort((one, other) => (one._id < other._id ? -1 : 1));
  return {
    payment_mode_id: sorted.map(({ _id }) => _id).join(BETWEEN_IDS),
    payment_mode: sorted.map(({ value }) => value).join(BETWEEN_NAMES),
  };
}

function storedModes({ payment_mode_id, payment_mode }: PrebookingFields): OptionItem[] {
  const name = payment_mode ?? '';
  const ids = (payment_mode_id ?? '').split(BETWEEN_IDS).filter(Boolean);
  const names = ids.length > 1 ? name.split(BETWEEN_NAMES) : [name];
  return ids.map((_id, at) => ({ _id, value: names[at] ?? _id }));
}

/** Reads the payment step's data from a record. */
export function preFillPaymentDetailsFromPrebookingDetails(
  record: PrebookingFields,
  { isShown }: FieldRules,
): Partial<PaymentDetailsType> {
  const { financer_id, financer_name, leasing_company_id, leasing_company_name } = record;
  const selectedModes = storedModes(record);
  const amount = isLeased({ selectedModes }) ? record.lease_amount : record.finance_amount;
  return {
    ...(isShown('PAYMENT_CURRENCY') && storedCurrency(record.currency_id, record.currency_name)),
    selectedModes,
    financeValue: convertToSelectedList(financer_id, financer_name),
    leaseCompanyValue: convertToSelectedList(leasing_company_id, leasing_company_name),
    tenureValue: convertToSelectedList(record.lease_tenure_id, record.lease_tenure),
    amount: amount ?? '',
  };
}

/** Returns the payment step's fields for the request. */
export function generatePaymentDetailsPayload(
  payment: PaymentDetailsType,
  { isShown }: FieldRules,
): WrittenPrebooking {
  const lease = withNulls({
    leasing_company_id: idOf(payment.leaseCompanyValue),
    leasing_company_name: textOf(payment.leaseCompanyValue),
    lease_amount: payment.amount,
    lease_tenure_id: idOf(payment.tenureValue),
    lease_tenure: textOf(payment.tenureValue),
  });
  const finance = withNulls({
    financer_id: idOf(payment.financeValue),
    financer_name: textOf(payment.financeValue),
    finance_amount: payment.amount,
  });
  const currency = withNulls({
    currency_id: idOf(payment.currencyValue),
    currency_name: textOf(payment.currencyValue),
  });
  return {
    ...(isShown('PAYMENT_CURRENCY') && currency),
    ...generatePaymentModePayload(payment.selectedModes),
    ...(isLeased(payment) ? lease : emptied(lease)),
    ...(isFinanced(payment) ? finance : emptied(finance)),
  };
}
