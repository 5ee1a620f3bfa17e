import { without } from '@/core/values/without';
import { customerLists } from '@/features/prebookings/sections/customer/customerLists';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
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

export const withStoredNames = <Stored extends VehicleCodes>(record: Stored) => withNames(record, names);

/** A record with the names that were looked up when it was opened. Under other codes they don't matter: those differ. */
export const withNamesOf = (opened: PrebookingFields, record: PrebookingFields): PrebookingFields => ({
  ...without(opened, name => !(name in names)),
  ...without(record, (name, value) => name in names && !value),
});
