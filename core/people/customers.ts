import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { idOf, type SelectionValue } from '@/core/values/selection';

/** The customer type that counts as corporate. */
export const getCustomerCorporateId = () => getValueFromGrowthBook('ID_CONFIGURATIONS').customerCorporateId;

/** The parts of a customer's name, as forms and as records call them */
export const customerNameKeys = {
  customerFirstName: 'first_name',
  customerMiddleName: 'middle_name',
  customerLastName: 'last_name',
} as const;

// By the type that a record names. A customer without one counts as private.

type TypeId = string | null | undefined;

export const isCorporateType = (id: TypeId) => !!id && id === getCustomerCorporateId();
const isFleetType = (id: TypeId) => id === Config.CUSTOMER_TYPE_FLEET;
/** Neither a company nor a fleet */
export const isPrivateType = (id: TypeId) => !isCorporateType(id) && !isFleetType(id);

// By what a form has chosen.

type TypedCustomer = { customerTypeValue: SelectionValue | null };

export const isCorporate = ({ customerTypeValue }: TypedCustomer) => isCorporateType(idOf(customerTypeValue));
export const isFleet = ({ customerTypeValue }: TypedCustomer) => isFleetType(idOf(customerTypeValue));
export const isCustomerTypePrivate = (customerType: SelectionValue | null | undefined) =>
  isPrivateType(idOf(customerType));

/** Whoever acts for the company has a role that the list lacks, and that is typed. */
export const isOtherRole = ({
  representativeRoleValue,
}: {
  representativeRoleValue: SelectionValue | null;
}) => idOf(representativeRoleValue) === Config.REPRESNTATIVE_ROLE_OTHER;
