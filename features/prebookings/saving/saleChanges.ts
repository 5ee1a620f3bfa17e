import { placeInEnquiry } from '@/core/enquiry/enquiryFields';
import { createRecordMerge } from '@/core/enquiry/recordMerge';
import { isRecord } from '@/core/values/outsideValues';
import { asAmount } from '@/core/values/readers';
import { without } from '@/core/values/without';
import { isStoredName } from '@/features/prebookings/storedNames';
import {
  asAddressFields,
  asPrebookingAddress,
  placeInSale,
  type PrebookingAddress,
  type PrebookingFields,
} from '@/services/zep/prebookingRecord';

/** What a form says, in the record's words: when the record had filled it, and now */
export type Told = {
  filled: PrebookingFields;
  now: PrebookingFields;
  /** Price and vehicle are the form's, touched or not: it makes an invoice of them, or has found a price that was missing. */
  makesPrice: boolean;
  /** Something new comes of the record: a pre-booking of a draft, or a booking. Of what it lacks, the form's word holds. */
  isNew: boolean;
};

/** A code confirms the customer for one save. A record keeps the one before, a draft has none yet. */
export const isVerification = (name: string) => name.startsWith('verified_');

const BILL = 'bill: ';
const DELIVERY = 'delivery: ';

const marked = (mark: string, fields: object = {}) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [mark + name, value]));
const ofMark = (mark: string, fields: object) =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([name, value]) =>
      name.startsWith(mark) ? [[name.slice(mark.length), value]] : [],
    ),
  );

/** Each address with fields of its own. What goes where the bill goes is a copy, of which nothing is kept. */
function withFieldsOfAddresses({ address, ...fields }: PrebookingFields) {
  const [bill, delivery] = address ?? [];
  return {
    ...fields,
    ...marked(BILL, bill),
    ...(!fields.isSameAsBillingAddress && marked(DELIVERY, delivery)),
  };
}

/** Where the vehicle goes, and who takes it, is one group: all of it shows or hides together. */
function placeOf(name: string) {
  if (name === 'isSameAsBillingAddress') return { group: DELIVERY };
  if (name.startsWith(DELIVERY)) return { group: DELIVERY };
  if (!name.startsWith(BILL)) return placeInSale(name);
  const { group, level } = placeInEnquiry(name.slice(BILL.length));
  return { group: BILL + group, level };
}

/** Of a tax, a charge or a discount */
const saidByRow = ['id', 'taxes_value', 'charges_value', 'discount_value', 'actual_value'];

/** The same for each way to write it. A service may turn numbers into texts, and note things beside a price's rows. */
function meaningOf(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(meaningOf);
  return isRecord(value) ? saidByRow.map(name => meaningOf(value[name])) : (asAmount(value) ?? value);
}

/** What of a group is stored, to tell whether somebody else has changed it. Missing, empty and "no" are the same. */
function heldIn({ address, ...record }: PrebookingFields, group: string) {
  const entries = address?.map(entry => asAddressFields(entry) ?? {});
  return JSON.stringify(
    Object.entries(withFieldsOfAddresses({ ...record, address: entries }))
      .filter(([name]) => placeOf(name).group === group && !isStoredName(name) && !isVerification(name))
      .map(([name, value]) => [name, meaningOf(value)] as const)
      .filter(([, said]) => said && !(Array.isArray(said) && said.length === 0))
      .sort(([one], [other]) => (one < other ? -1 : 1)),
  );
}

/** The list of addresses is replaced whole, so both go out with all that is stored of them. */
function addressesOf(fields: { isSameAsBillingAddress?: boolean | null }): PrebookingAddress[] {
  const bill = asPrebookingAddress(ofMark(BILL, fields)) ?? {};
  const delivery = asPrebookingAddress(ofMark(DELIVERY, fields)) ?? {};
  return [bill, fields.isSameAsBillingAddress ? bill : delivery];
}

/** The fields of which a record holds nothing, nor of what makes sense only together with them */
function lackingIn(stored: object, now: object): string[] {
  const held = new Set(
    Object.entries(stored).map(([name, value]) => value !== undefined && placeOf(name).group),
  );
  return Object.keys(now).filter(name => !held.has(placeOf(name).group));
}

/** What a form writes over a stored sale, at each attempt to save it. */
export function createSaleChanges(opened: PrebookingFields) {
  const merge = createRecordMerge(placeOf, () => withFieldsOfAddresses(opened));

  /** Known from the first attempt on: the record may hold them after it. */
  let completed: string[] | undefined;

  return (present: PrebookingFields, { filled, now, makesPrice, isNew }: Told) => {
    const stored = withFieldsOfAddresses(present);
    const said = withFieldsOfAddresses(now);
    completed ??= isNew ? lackingIn(stored, said) : [];
    const { fields, groups, onSent } = merge(stored, {
      filled: withFieldsOfAddresses(filled),
      now: said,
      made: makesPrice ? ['base_price', ...completed] : completed,
    });
    const address = addressesOf({ ...stored, ...fields });
    const isMoved = JSON.stringify(address) !== JSON.stringify(addressesOf(stored));
    return {
      fields: {
        ...without(fields, name => name.startsWith(BILL) || name.startsWith(DELIVERY)),
        ...(isMoved && { address }),
      },
      /** Whether somebody else has changed the same */
      isOvertaken: groups.some(group => heldIn(opened, group) !== heldIn(present, group)),
      onSent,
    };
  };
}
