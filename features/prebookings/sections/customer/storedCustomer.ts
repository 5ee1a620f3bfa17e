import { type CompanyFields } from '@/core/enquiry/enquiryFields';
import { isCorporate, isCustomerTypePrivate } from '@/core/people/customers';
import { idOf, storedSelection } from '@/core/values/selection';
import { storedCustomerNames } from '@/features/prebookings/customerNames';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type CustomerInformationType } from './customerState';

type CustomerLists = Pick<
  CustomerInformationType,
  | 'customerTypeList'
  | 'representativeRoleList'
  | 'companyTypeList'
  | 'companyLegalFormList'
  | 'genderList'
  | 'maritalStatusList'
>;

/** Returns the fields of a company that enquiries and pre-bookings store under the same names. */
const companyOf = (known: CompanyFields, lists: CustomerLists) => ({
  corporateName: known.corporate_name ?? '',
  representativeName: known.representative_name ?? '',
  representativeRoleValue: storedSelection(
    lists.representativeRoleList,
    known.representative_role_id,
    known.representative_role,
  ),
  customRepresentativeRole: known.representative_role_other ?? '',
  companyTypeValue: storedSelection(lists.companyTypeList, known.company_type_id, known.company_type),
  companyLegalFormValue: storedSelection(
    lists.companyLegalFormList,
    known.company_legal_form_id,
    known.company_legal_form,
  ),
  industry: known.industry ?? '',
});

/**
 * Returns the customer of an enquiry, or undefined if the enquiry or the lists are missing. Fields that only
 * pre-bookings have stay empty.
 */
export function prefillCustomerDetailsFromEnquiryDetails(
  lead: EnquiryRecord | undefined,
  lists: CustomerLists | undefined,
): Partial<CustomerInformationType> | undefined {
  if (!lead || !lists) return undefined;
  const customerTypeValue = storedSelection(
    lists.customerTypeList,
    lead.customer_type_id,
    lead.customer_type,
  );
  const email = lead.Email ?? '';
  const mobileNumber = lead.Phone ?? '';
  return {
    ...storedCustomerNames(lead),
    email,
    mobileNumber,
    customerTypeValue,
    storedTypeId: idOf(customerTypeValue),
    ...(isCorporate({ customerTypeValue }) && {
      ...companyOf(lead, lists),
      corporateEmail: lead.corporate_email || email,
      corporateMobileNumber: lead.corporate_phone_number || mobileNumber,
      companyVAT: lead.company_vat_number ?? '',
    }),
  };
}

/**
 * Returns the customer of a stored pre-booking, or undefined if the pre-booking or the lists are missing. If the record
 * has no type of customer, because the form doesn't ask for it, the type comes from the lead.
 */
export function prefillCustomerDetailsFromPrebookingDetails(
  record: PrebookingFields | null,
  lists: CustomerLists | undefined,
  lead: Pick<EnquiryRecord, 'customer_type_id' | 'customer_type'> = {},
): Partial<CustomerInformationType> | undefined {
  if (!record || !lists) return undefined;
  const { email = '', phone = '' } = record;
  const { customer_type_id, customer_type } = record.customer_type_id ? record : lead;
  const customerTypeValue = storedSelection(lists.customerTypeList, customer_type_id, customer_type);
  const company = {
    ...companyOf(record, lists),
    corporateEmail: record.corporate_email || email,
    corporateMobileNumber: record.corporate_phone_number || phone,
    companyVAT: record.company_vat_no ?? '',
    companyBankName: record.company_bank_name ?? '',
    companyBankAccountNumber: record.company_bank_account ?? '',
    quantity: record.quantity ? String(record.quantity) : '',
  };
  const person = {
    genderValue: storedSelection(lists.genderList, record.gender_id, record.gender),
    dateOfBirth: record.date_of_birth || null,
  };
  const privatePerson = {
    leisureActivitiesHobbies: record.hobbies ?? '',
    familyChildren: record.family_children ?? '',
    personalInterests: record.personal_interests ?? '',
    maritalStatusValue: storedSelection(
      lists.maritalStatusList,
      record.marital_status_id,
      record.marital_status,
    ),
  };
  return {
    ...storedCustomerNames(record),
    email,
    mobileNumber: phone,
    customerTypeValue,
    storedTypeId: idOf(customerTypeValue),
    ...(isCorporate({ customerTypeValue }) ? company : person),
    ...(isCustomerTypePrivate(customerTypeValue) && privatePerson),
  };
}
