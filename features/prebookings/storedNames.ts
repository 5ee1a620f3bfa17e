import { customerLists } from '@/features/prebookings/sections/customer/customerLists';
import { type VehicleCodes, vehicleNames, withNames } from '@/widgets/vehicles/storedNames';

const names = {
  ...vehicleNames,
  customer_type: { code: 'customer_type_id', list: customerLists.customerTypeList },
  representative_role: { code: 'representative_role_id', list: customerLists.representativeRoleList },
  company_type: { code: 'company_type_id', list: customerLists.companyTypeList },
  company_legal_form: { code: 'company_legal_form_id', list: customerLists.companyLegalFormList },
  gender: { code: 'gender_id', list: customerLists.genderList },
  marital_status: { code: 'marital_status_id', list: customerLists.maritalStatusList },
} as const;

/** Tells whether a field contains only the name for a code in another field, such as `gender` for `gender_id`. */
export const isStoredName = (field: string) => Object.hasOwn(names, field);

export const withStoredNames = <Stored extends VehicleCodes>(record: Stored) => withNames(record, names);
