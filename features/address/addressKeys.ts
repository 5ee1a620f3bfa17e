import { type CorporateAddressFields, type CustomerAddressFields } from '@/core/enquiry/enquiryFields';
import { shown } from '@/core/enquiry/recordMerge';
import { type AddressLevel, type AddressLine } from '@/core/settings/settingTypes';
import { convertToSelectedList, idOf, textOf } from '@/core/values/selection';
import { type AddressLevelEntry, addressLevelLabel, type AddressLineEntry } from './addressEntries';

// The fields in which records store an address. The number in a level's field name is two higher than the level,
// because the first two numbers belong to the address lines.

/**
 * Start of the field names of an address. An enquiry can also contain the company's address, which has its own prefix.
 */
export type AddressPrefix = 'address_line' | 'corporate_address_line';

/** The address fields of a record, with either prefix. A record without a company has only the customer's. */
export type AddressPayload = CustomerAddressFields & Partial<CorporateAddressFields>;

export const generateAddressLinePayload = (
  prefix: AddressPrefix,
  lines: AddressLineEntry[],
): AddressPayload =>
  Object.fromEntries(lines.map(({ addressLine, value }) => [`${prefix}_${addressLine}`, value]));

/**
 * Returns three fields for each level: its chosen place's code, the level's name and the place's name. They have no
 * value if no place is chosen. `nameOf` returns what the record calls the level.
 */
export const generateAddressPayload = (
  prefix: AddressPrefix,
  levels: AddressLevelEntry[] | null | undefined,
  nameOf: (level: AddressLevel) => string = addressLevelLabel,
): AddressPayload =>
  Object.fromEntries(
    (levels ?? []).flatMap(({ addressLevel, addressLevelValue }) => {
      const code = idOf(addressLevelValue);
      const key = `${prefix}_${addressLevel + 2}`;
      return [
        [`${key}_code`, code],
        [`${key}_name`, code && nameOf(addressLevel)],
        [`${key}_value`, code && textOf(addressLevelValue)],
      ];
    }),
  );

/**
 * Version of `generateAddressPayload` for a stored address: a level without a place gets null in all its fields, so
 * that the stored place is cleared.
 */
export const writtenPlaces = (...address: Parameters<typeof generateAddressPayload>) =>
  shown(generateAddressPayload(...address));

/** Returns functions that read the lines and places of a record's address in the form in which the fields show them. */
export const storedAddress = (record: AddressPayload, prefix: AddressPrefix) => ({
  line: (line: AddressLine) => record[`${prefix}_${line}`] ?? '',
  place: (level: AddressLevel) =>
    convertToSelectedList(record[`${prefix}_${level + 2}_code`], record[`${prefix}_${level + 2}_value`]),
});

export type StoredAddress = ReturnType<typeof storedAddress>;
