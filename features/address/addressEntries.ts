import { type OptionItem, type SelectionValue } from '@/core/values/selection';

/** A line of free text of an address, as the market has configured it. */
export type AddressLineEntry = {
  /** Its number in the settings */
  addressLine: number;
  value: string;
  isMandatory: boolean;
  testID: string;
};

/** A level of an address, from province down to postal code. */
export type AddressLevelEntry = {
  /** 1 to 7; 5 is the postal code. */
  addressLevel: number;
  /** The places loaded so far; undefined while they are on their way. */
  addressDropDownList?: OptionItem[];
  addressLevelValue: SelectionValue | null;
  /** How many there are under the level above */
  totalCount?: number;
  testID: string;
};
