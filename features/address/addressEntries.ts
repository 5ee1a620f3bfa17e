import { getValueFromGrowthBook, isRequired } from '@/core/settings/remoteSettings';
import { type AddressLevel, type AddressLine } from '@/core/settings/settingTypes';
import { MANDATORY_FIELDS } from '@/core/settings/switchKeys';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { t } from '@/i18n/i18n';

/** A free-text line of an address, as the market has configured it. */
export type AddressLineEntry = {
  /** Number of the line in the market's settings */
  addressLine: AddressLine;
  value: string;
  isMandatory: boolean;
  testID: string;
};

/** A level of an address, from province down to postal code. */
export type AddressLevelEntry = {
  addressLevel: AddressLevel;
  /** The places to choose from, as far as they are loaded. Undefined while the first page is loading */
  addressDropDownList?: OptionItem[];
  addressLevelValue: SelectionValue | null;
  /** Number of all places to choose from, including those that aren't loaded yet. Undefined without network */
  totalCount?: number;
  testID: string;
};

export const POSTAL_CODE_LEVEL = 5;

/**
 * Tells whether an address line is mandatory. The market can configure further lines, but only the first two have a
 * setting that makes them mandatory.
 */
function isLineMandatory(form: 'ENQUIRY' | 'PREBOOKING', line: AddressLine) {
  const field = `${form}_ADDRESS_${line}` as const;
  return field in MANDATORY_FIELDS && isRequired(field);
}

export const generateAddressLineArray = (form: 'ENQUIRY' | 'PREBOOKING'): AddressLineEntry[] =>
  getValueFromGrowthBook('ADDRESS_LINE_CONFIG').map(addressLine => ({
    addressLine,
    value: '',
    isMandatory: isLineMandatory(form, addressLine),
    testID: `address-line-${addressLine}`,
  }));

/** Returns a level at which no place is chosen, and whose places to choose from aren't loaded. */
export const withoutPlaces = (
  entry: Pick<AddressLevelEntry, 'addressLevel' | 'testID'>,
): AddressLevelEntry => ({
  ...entry,
  addressDropDownList: [],
  addressLevelValue: null,
  totalCount: 0,
});

/** Creates the levels of an address. Their places are loaded when the address is shown. */
export const generateAddressLevelArray = (): AddressLevelEntry[] =>
  getValueFromGrowthBook('ADDRESS_LEVEL_CONFIG').map(addressLevel =>
    withoutPlaces({ addressLevel, testID: `address-level-${addressLevel}` }),
  );

export const addressLineLabel = (line: AddressLine) =>
  t(`createEnquiry.personalInformation.placeholders.addressLine${line}`);

export const addressLevelLabel = (level: AddressLevel) =>
  t(`createEnquiry.personalInformation.placeholders.addressLevel${level}`);
