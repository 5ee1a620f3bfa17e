import { type Written } from '@/core/enquiry/recordMerge';
import { type AddressLevel } from '@/core/settings/settingTypes';
import { joined } from '@/core/values/joined';
import { writtenPlaces } from '@/features/address/addressKeys';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type UrlOf } from '@/features/prebookings/wizard/stepForm';
import { t } from '@/i18n/i18n';
import { type PrebookingAddress, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { type AddressInformationType, type BillAndDelivery } from './addressState';
import { type AddressKind, documentFields, shownDocuments } from './documents';

/**
 * Returns the translated label of an address level. Forms show this label, and pre-bookings store it with the address.
 */
export const languageAddressKey = (level: AddressLevel) =>
  t(`preBooking.address.placeholders.addressLevel${level}`);

const names = [
  ['first_name', 'SHIPPING_FIRST_NAME', 'shippingAddressFirstName'],
  ['middle_name', 'SHIPPING_MIDDLE_NAME', 'shippingAddressMiddleName'],
  ['last_name', 'SHIPPING_LAST_NAME', 'shippingAddressLastName'],
] as const;

/** Returns the lines and places of an address as fields of the record. */
export const placeFields = (
  address: BillAndDelivery,
  of: AddressKind,
  sendsBlankLines = false,
): Written<PrebookingAddress> => ({
  ...Object.fromEntries(
    address[`${of}AddressLine`].map(({ addressLine, value }) => [
      `address_line_${addressLine}`,
      value || (sendsBlankLines ? '' : null),
    ]),
  ),
  ...writtenPlaces('address_line', address[`${of}AddressLevelDropDownList`], languageAddressKey),
});

/** Reads the name of the person who receives the vehicle from the delivery address. */
export const storedNames = (stored: PrebookingAddress): Partial<AddressInformationType> =>
  Object.fromEntries(names.map(([key, , name]) => [name, stored[key] ?? '']));

const nameFields = (address: AddressInformationType, { valueOf }: FieldRules): Written<PrebookingAddress> =>
  Object.fromEntries(names.map(([key, field, name]) => [key, valueOf(field, address[name])]));

/**
 * Returns the address step's fields for the request. There are always two addresses, which are equal if the vehicle is
 * delivered to the billing address.
 */
export function generateAddressInformationPayload(
  address: AddressInformationType,
  { fields, urlOf, sendsBlankLines }: { fields: FieldRules; urlOf: UrlOf; sendsBlankLines: boolean },
): WrittenPrebooking {
  const { isSameAsBillingAddress } = address;
  const entry = (of: AddressKind): Written<PrebookingAddress> => ({
    ...(of === 'shipping' && nameFields(address, fields)),
    ...placeFields(address, of, sendsBlankLines),
    ...joined(shownDocuments(fields).map(kind => documentFields(address, of, kind, urlOf))),
  });
  const billing = entry('billing');
  return { address: [billing, isSameAsBillingAddress ? billing : entry('shipping')], isSameAsBillingAddress };
}
