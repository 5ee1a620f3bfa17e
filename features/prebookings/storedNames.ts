import { selectSingleDataFromDropDownList, type OptionItem } from '@/core/values/selection';
import { customerLists } from '@/features/prebookings/sections/customer/customerLists';
import { fetchSalesTypeList } from '@/services/masters/catalogue';
import { mayHaveWorked, type ServiceResult } from '@/services/serviceResult';
import {
  getColorList,
  getManufactureList,
  getModelListForManufacture,
  getVariantList,
} from '@/widgets/vehicles/vehicleLists';

/** The names that a form shows, and where a record has their codes. A model without a name is none of the customer's. */
const codes = {
  variant: 'variant_code',
  color: 'color_code',
  vehicle_sale_type: 'vehicle_sale_type_id',
  manufacturer: 'manufacturer_code',
  old_model: 'old_model_code',
  old_variant: 'old_variant_code',
  old_color: 'old_color_code',
  customer_type: 'customer_type_id',
  representative_role: 'representative_role_id',
  company_type: 'company_type_id',
  company_legal_form: 'company_legal_form_id',
  gender: 'gender_id',
  marital_status: 'marital_status_id',
} as const;

type Named = keyof typeof codes;
type Coded = Partial<Record<Named | (typeof codes)[Named] | 'model_code', string>>;

const lists: Record<Named, (record: Coded) => Promise<ServiceResult<OptionItem[]>>> = {
  variant: ({ model_code: modelCode = '' }) => getVariantList({ modelCode }),
  color: ({ model_code = '', variant_code = '' }) => getColorList(model_code, variant_code),
  vehicle_sale_type: () => fetchSalesTypeList()(),
  manufacturer: getManufactureList,
  old_model: ({ manufacturer_code = '' }) => getModelListForManufacture(manufacturer_code),
  old_variant: ({ manufacturer_code: manufactureCode, old_model_code: modelCode = '' }) =>
    getVariantList({ manufactureCode, modelCode }),
  old_color: ({ old_model_code = '', old_variant_code = '' }) =>
    getColorList(old_model_code, old_variant_code),
  customer_type: customerLists.customerTypeList,
  representative_role: customerLists.representativeRoleList,
  company_type: customerLists.companyTypeList,
  company_legal_form: customerLists.companyLegalFormList,
  gender: customerLists.genderList,
  marital_status: customerLists.maritalStatusList,
};

const isNamed = (name: string): name is Named => name in codes;

/**
 * A record with the names that it lacks: made elsewhere, it may hold codes alone. Fails while a list can't be had, since
 * a form would open without what is stored. What a list lacks, or a service refuses to list, stays without a name.
 */
export async function withNames<Stored extends Coded>(
  record: Stored,
): Promise<{ error: false; data: Stored } | { error: true; message: string }> {
  const missing = Object.keys(codes)
    .filter(isNamed)
    .filter(name => record[codes[name]] && !record[name]);
  const found: Coded = {};
  const answers = await Promise.all(
    missing.map(async name => {
      const result = await lists[name](record);
      if (!result.error)
        found[name] = selectSingleDataFromDropDownList(result.data, record[codes[name]])?.text;
      return result;
    }),
  );
  const unanswered = answers.find(mayHaveWorked);
  return unanswered?.error ? unanswered : { error: false, data: { ...record, ...found } };
}
