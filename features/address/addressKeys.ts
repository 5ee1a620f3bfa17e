import { type CorporateAddressFields, type CustomerAddressFields } from '@/core/enquiry/enquiryFields';
import { withNulls } from '@/core/enquiry/recordMerge';
import { type AddressLevel, type AddressLine } from '@/core/settings/settingTypes';
import { convertToSelectedList, idOf, textOf } from '@/core/values/selection';
import { withoutMissing } from '@/core/values/without';
import { type AddressLevelEntry, addressLevelLabel, type AddressLineEntry } from './addressEntries';

// The fields in which records store an address. The number in a level's field name is two higher than the level,
// because the first two numbers belong to the address lines. For example, `address_line_3_code` belongs to level 1.

/**
 * Start of the names of a record's address fields. An enquiry can contain two addresses: the customer's and the
 * company's.
 */
export type AddressPrefix = 'address_line' | 'corporate_address_line';

/** The address fields of a record. The company's fields exist only if the record has a company. */
export type AddressPayload = CustomerAddressFields & Partial<CorporateAddressFields>;

export const generateAddressLinePayload = (
  prefix: AddressPrefix,
  lines: AddressLineEntry[],
): AddressPayload =>
  Object.fromEntries(lines.map(({ addressLine, value }) => [`${prefix}_${addressLine}`, value]));

/**
 * Returns three fields for each address level: the code of the chosen place, the name of the level, and the name of the
 * place. All three are undefined if no place is chosen. `nameOf` returns the level's name as the record stores it.
 */
export const addressLevelFields = (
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
 * Returns the fields of the chosen places only.
 *
 * @public
 */
export const generateAddressPayload = (
  prefix: AddressPrefix,
  levels: AddressLevelEntry[] | null | undefined,
): AddressPayload => withoutMissing(addressLevelFields(prefix, levels));

/**
 * Like `addressLevelFields`, but for changing a stored address: if no place is chosen at a level, such as the province,
 * the level's fields are null instead of undefined, so that the service clears the stored place.
 */
export const writtenPlaces = (...address: Parameters<typeof addressLevelFields>) =>
  withNulls(addressLevelFields(...address));

/** Returns functions that read the address lines and places of a record, in the format that the form's fields need. */
export const storedAddress = (record: AddressPayload, prefix: AddressPrefix) => ({
  line: (line: AddressLine) => record[`${prefix}_${line}`] ?? '',
  place: (level: AddressLevel) =>
    convertToSelectedList(record[`${prefix}_${level + 2}_code`], record[`${prefix}_${level + 2}_value`]),
});

export type StoredAddress = ReturnType<typeof storedAddress>;
