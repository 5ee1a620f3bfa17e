import {
  dependsOnChoice,
  groupInEnquiry,
  groupOfAddressLine,
  isAddressLabel,
} from '@/core/enquiry/enquiryFields';
import { createRecordMerge, emptied, isSame } from '@/core/enquiry/recordMerge';
import { without } from '@/core/values/without';
import { isStoredName } from '@/features/prebookings/storedNames';
import {
  addressFields,
  asPrebookingAddress,
  groupInSale,
  type PrebookingAddress,
  type PrebookingFields,
  type WrittenPrebooking,
} from '@/services/zep/prebookingRecord';

/** What a form shows, in the record's words: at first, and now */
export type ShownSale = { initial: WrittenPrebooking; current: WrittenPrebooking };

/** A code confirms the customer for one save. */
export const isVerification = (field: string) => field.startsWith('verified_');

/** Invoices say the numbers of the vehicle a second time. */
const isOnlySent = (field: string) => isVerification(field) || field === 'vin' || field === 'snp';

const BILL = 'bill: ';
const DELIVERY = 'delivery: ';

const marked = (mark: string, fields: object = {}) =>
  Object.fromEntries(Object.entries(fields).map(([field, value]) => [mark + field, value]));
const ofMark = (mark: string, fields: object) =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([field, value]) =>
      field.startsWith(mark) ? [[field.slice(mark.length), value]] : [],
    ),
  );

/** Both addresses as fields beside the others. A delivery to the billing address has none of its own. */
function withAddressFields({ address = [], isSameAsBillingAddress, ...fields }: WrittenPrebooking) {
  const [bill, delivery] = address;
  const hasAddress = address.some(entry => Object.values(entry).some(Boolean));
  return {
    ...without(fields, isOnlySent),
    ...marked(BILL, bill),
    ...(!isSameAsBillingAddress && marked(DELIVERY, delivery)),
    // Without any address, it says nothing.
    ...(hasAddress && { isSameAsBillingAddress }),
  };
}

/** Where the vehicle goes, and who takes it, is one group. What services note beside it isn't. */
function groupOf(field: string) {
  if (field === 'isSameAsBillingAddress') return DELIVERY;
  if (field.startsWith(BILL)) return BILL + groupInEnquiry(field.slice(BILL.length));
  if (!field.startsWith(DELIVERY)) return groupInSale(field);
  const name = field.slice(DELIVERY.length);
  return name in addressFields || groupOfAddressLine(name) ? DELIVERY : field;
}

/** The list of addresses is replaced whole, so both go out with all that is stored of them. */
function addressesOf(fields: { isSameAsBillingAddress?: boolean | null }): PrebookingAddress[] {
  const bill = asPrebookingAddress(ofMark(BILL, fields)) ?? {};
  const delivery = asPrebookingAddress(ofMark(DELIVERY, fields)) ?? {};
  return [bill, fields.isSameAsBillingAddress ? bill : delivery];
}

/** Merges a form into the sale from which it was opened, at each attempt to save it. */
export function createSaleMerge(opened: PrebookingFields) {
  const merge = createRecordMerge(
    groupOf,
    field => isStoredName(field) || isAddressLabel(field),
    dependsOnChoice,
  );

  return (present: PrebookingFields, { initial, current }: ShownSale) => {
    const { verified_email, verified_phone, verified_otp } = current;
    const stored = withAddressFields(present);
    // The sum that the last invoice said isn't that of other taxes.
    const isTaxedAnew = current.taxes !== undefined && !isSame(current.taxes, opened.taxes);
    const { fields, ...merged } = merge({
      opened: withAddressFields(opened),
      stored,
      initial: withAddressFields(initial),
      current: {
        ...(isTaxedAnew && { roadTax: null }),
        ...(current.isSameAsBillingAddress && emptied(without(stored, field => !field.startsWith(DELIVERY)))),
        ...withAddressFields(current),
      },
    });
    const sale = { ...stored, ...fields };
    const address = addressesOf(sale);
    const isMoved = JSON.stringify(address) !== JSON.stringify(addressesOf(stored));
    const { vin_number_data: vin, snp_order_number: snp } = { ...present, ...fields };
    return {
      ...merged,
      fields: {
        ...without(fields, field => field.startsWith(BILL) || field.startsWith(DELIVERY)),
        ...(isMoved && { address, isSameAsBillingAddress: !!sale.isSameAsBillingAddress }),
        ...{ verified_email, verified_phone, verified_otp },
        ...(current.vin && { vin }),
        ...(current.snp && { snp }),
      },
    };
  };
}
