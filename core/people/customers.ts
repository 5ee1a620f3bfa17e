import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { idOf, type SelectionValue } from '@/core/values/selection';

/** Returns the id of the customer type that counts as corporate. */
export const getCustomerCorporateId = () => getValueFromGrowthBook('ID_CONFIGURATIONS').customerCorporateId;

/** For each part of a customer's name: the field in forms, and the field in records. */
export const customerNameKeys = {
  customerFirstName: 'first_name',
  customerMiddleName: 'middle_name',
  customerLastName: 'last_name',
} as const;

// The next functions check the customer type in a record, given by its id. A customer without a type counts as private.

type TypeId = string | null | undefined;

export const isCorporateType = (id: TypeId) => !!id && id === getCustomerCorporateId();
const isFleetType = (id: TypeId) => id === Config.CUSTOMER_TYPE_FLEET;
/** Tells whether the customer is neither a company nor a fleet. */
export const isPrivateType = (id: TypeId) => !isCorporateType(id) && !isFleetType(id);

// The next functions check the customer type that is chosen in a form.

type TypedCustomer = { customerTypeValue: SelectionValue | null };

export const isCorporate = ({ customerTypeValue }: TypedCustomer) => isCorporateType(idOf(customerTypeValue));
export const isFleet = ({ customerTypeValue }: TypedCustomer) => isFleetType(idOf(customerTypeValue));
export const isCustomerTypePrivate = (customerType: SelectionValue | null | undefined) =>
  isPrivateType(idOf(customerType));

/** Tells whether the role of the company's representative is "other", so that it has to be typed. */
export const isOtherRole = ({
  representativeRoleValue,
}: {
  representativeRoleValue: SelectionValue | null;
}) => idOf(representativeRoleValue) === Config.REPRESNTATIVE_ROLE_OTHER;
