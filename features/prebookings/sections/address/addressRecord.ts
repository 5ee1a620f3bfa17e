import { type AddressLevel, type AddressLine } from '@/core/settings/settingTypes';
import { joined } from '@/core/values/joined';
import { without } from '@/core/values/without';
import {
  generateAddressLinePayload,
  generateAddressPayload,
  isShownAddressKey,
} from '@/features/address/addressKeys';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { type AddressOf } from '@/features/prebookings/wizard/stepForm';
import { t } from '@/i18n/i18n';
import { type PrebookingAddress, type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type AddressInformationType } from './addressState';
import { type AddressKind, documentFields, shownDocuments } from './documents';

/** What pre-bookings call a level */
export const languageAddressKey = (level: AddressLevel) =>
  t(`preBooking.address.placeholders.addressLevel${level}`);

const names = [
  ['first_name', 'SHIPPING_FIRST_NAME', 'shippingAddressFirstName'],
  ['middle_name', 'SHIPPING_MIDDLE_NAME', 'shippingAddressMiddleName'],
  ['last_name', 'SHIPPING_LAST_NAME', 'shippingAddressLastName'],
] as const;

/** Who takes the vehicle */
export const storedNames = (stored: PrebookingAddress): Partial<AddressInformationType> =>
  Object.fromEntries(names.map(([key, , name]) => [name, stored[key] ?? '']));

const nameFields = (address: AddressInformationType, fields: FieldRules): PrebookingAddress =>
  Object.fromEntries(
    names.flatMap(([key, field, name]) =>
      fields.isFieldPassForPayload(field, address[name]) ? [[key, address[name]]] : [],
    ),
  );

/** What no field of the form shows of a stored address. The list of addresses is replaced whole: this has to stay. */
function notShown(stored: PrebookingAddress = {}, of: AddressKind, fields: FieldRules): PrebookingAddress {
  const isPlace = isShownAddressKey();
  const documents = shownDocuments(fields).map(kind => `id_proof_${kind}_`);
  const shownNames = names.filter(([, field]) => of === 'shipping' && fields.isShown(field));
  const isShown = (key: string) =>
    isPlace(key) ||
    shownNames.some(([name]) => name === key) ||
    documents.some(start => key.startsWith(start));
  return without(stored, isShown);
}

/** The address step's part of a pre-booking: always two addresses, which may be the same. */
export function generateAddressInformationPayload(
  address: AddressInformationType,
  {
    fields,
    record,
    addressOf,
    sendsBlankLines,
  }: {
    fields: FieldRules;
    record: StoredPrebooking | null;
    addressOf: AddressOf;
    sendsBlankLines: boolean;
  },
): PrebookingFields {
  const { isSameAsBillingAddress } = address;
  const [storedBilling, storedShipping] = record?.address ?? [];
  const entry = (of: AddressKind, stored?: PrebookingAddress): PrebookingAddress => {
    // What a record lacks it goes on lacking.
    const isBlankSent = (line: AddressLine) =>
      sendsBlankLines && (!record || stored?.[`address_line_${line}`] !== undefined);
    const lines = address[`${of}AddressLine`].filter(
      ({ addressLine, value }) => value || isBlankSent(addressLine),
    );
    return {
      ...notShown(stored, of, fields),
      ...(of === 'shipping' && nameFields(address, fields)),
      ...generateAddressLinePayload('address_line', lines),
      ...generateAddressPayload('address_line', address[`${of}AddressLevelDropDownList`], languageAddressKey),
      ...joined(shownDocuments(fields).map(kind => documentFields(address, of, kind, addressOf))),
    };
  };
  const billing = entry('billing', storedBilling);
  // Of a copy of the bill's address, nothing stays.
  const shipping = () => entry('shipping', record?.isSameAsBillingAddress ? undefined : storedShipping);
  return { address: [billing, isSameAsBillingAddress ? billing : shipping()], isSameAsBillingAddress };
}
