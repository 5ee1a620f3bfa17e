import { type CorporateAddressFields, type CustomerAddressFields } from '@/core/enquiry/enquiryFields';
import { shown } from '@/core/enquiry/recordMerge';
import { type AddressLevel, type AddressLine } from '@/core/settings/settingTypes';
import { convertToSelectedList, idOf, textOf } from '@/core/values/selection';
import { type AddressLevelEntry, addressLevelLabel, type AddressLineEntry } from './addressEntries';

// How records hold an address. A level's keys stand two numbers higher than the level: the first two belong to the lines.

/** With what the keys of an address begin. An enquiry's company has an address of its own. */
export type AddressPrefix = 'address_line' | 'corporate_address_line';

/** The keys of either prefix; a record without a company has only the first kind. */
export type AddressPayload = CustomerAddressFields & Partial<CorporateAddressFields>;

export const generateAddressLinePayload = (
  prefix: AddressPrefix,
  lines: AddressLineEntry[],
): AddressPayload =>
  Object.fromEntries(lines.map(({ addressLine, value }) => [`${prefix}_${addressLine}`, value]));

/** Three keys for each level, without values where no place is chosen. `nameOf` says what a record calls the level. */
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

/** The same over a stored address: a level without a place empties its keys. */
export const writtenPlaces = (...address: Parameters<typeof generateAddressPayload>) =>
  shown(generateAddressPayload(...address));

/** A record's address, as a form takes it over. */
export const storedAddress = (record: AddressPayload, prefix: AddressPrefix) => ({
  line: (line: AddressLine) => record[`${prefix}_${line}`] ?? '',
  place: (level: AddressLevel) =>
    convertToSelectedList(record[`${prefix}_${level + 2}_code`], record[`${prefix}_${level + 2}_value`]),
});

export type StoredAddress = ReturnType<typeof storedAddress>;
