import {
  getValueFromGrowthBook,
  isPrebookingFieldRequired,
  isRequired,
} from '@/core/settings/remoteSettings';
import { type RequirablePrebookingField } from '@/core/settings/switchKeys';
import { hasSpecialCharacter } from '@/core/values/checks';
import { type Fault } from '@/widgets/form/passes';

export type CustomerNameFields = {
  customerFirstName: string;
  customerMiddleName: string;
  customerLastName: string;
};

type StoredNames = { first_name?: string; middle_name?: string; last_name?: string };

/** Reads the customer's names from a lead or a pre-booking. */
export const storedCustomerNames = (record: StoredNames): CustomerNameFields => ({
  customerFirstName: record.first_name ?? '',
  customerMiddleName: record.middle_name ?? '',
  customerLastName: record.last_name ?? '',
});

type NamePart = {
  name: keyof CustomerNameFields;
  field: RequirablePrebookingField & ('FIRST_NAME' | 'MIDDLE_NAME' | 'LAST_NAME');
  missing: Fault[1];
  special: Fault[1];
};

const parts: Partial<Record<string, NamePart>> = {
  CUSTOMER_FIRST_NAME: {
    name: 'customerFirstName',
    field: 'FIRST_NAME',
    missing: 'preBooking.customerDetails.errors.customerFirstName',
    special: 'preBooking.customerDetails.errors.firstNameSpecialCharacter',
  },
  CUSTOMER_MIDDLE_NAME: {
    name: 'customerMiddleName',
    field: 'MIDDLE_NAME',
    missing: 'preBooking.customerDetails.errors.customerMiddleName',
    special: 'preBooking.customerDetails.errors.middleNameSpecialCharacter',
  },
  CUSTOMER_LAST_NAME: {
    name: 'customerLastName',
    field: 'LAST_NAME',
    missing: 'preBooking.customerDetails.errors.customerLastName',
    special: 'preBooking.customerDetails.errors.lastNameSpecialCharacter',
  },
};

/** Returns the parts of a customer's name that the market uses, in the order of the market's settings. */
export const getCustomerNameConfiguration = () =>
  getValueFromGrowthBook('CUSTOMER_NAME_CONFIG').flatMap(key => {
    const part = parts[key];
    return part ? [{ ...part, isMandatory: isPrebookingFieldRequired(part.field) }] : [];
  });

// Checks only the names that the form shows, because the user couldn't correct an error in a hidden field.
export const faultsOfNames = (names: CustomerNameFields): Fault[] =>
  getCustomerNameConfiguration().flatMap(({ name, isMandatory, missing, special }): Fault[] => [
    [isMandatory && !names[name].trim(), missing, name],
    [isRequired('SPECIAL_CHARACTER_RESTRICTION_NAME') && hasSpecialCharacter(names[name]), special, name],
  ]);
