import { formatDateTimeTimezone } from '@/core/dates/dates';
import { emptied } from '@/core/enquiry/recordMerge';
import { isCorporate, isCustomerTypePrivate, isOtherRole } from '@/core/people/customers';
import { idOf, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { type CustomerInformationType } from './customerState';

/**
 * Returns the customer step's fields for the request: those of a company or those of a person. The other fields are
 * cleared.
 */
export function generateCustomerDetailsPayload(
  customer: CustomerInformationType,
  { isShown, valueOf }: FieldRules,
): WrittenPrebooking {
  const { customerTypeValue, representativeRoleValue, companyTypeValue, companyLegalFormValue } = customer;
  const { dateOfBirth, genderValue, maritalStatusValue } = customer;
  const company = {
    corporate_name: customer.corporateName,
    corporate_phone_number: customer.corporateMobileNumber,
    corporate_email: customer.corporateEmail,
    company_vat_no: customer.companyVAT,
    company_bank_name: customer.companyBankName,
    company_bank_account: customer.companyBankAccountNumber,
    representative_name: customer.representativeName,
    representative_role_id: valueOf('REPRESENTATIVE_ROLE', idOf(representativeRoleValue)),
    representative_role: valueOf('REPRESENTATIVE_ROLE', textOf(representativeRoleValue)),
    representative_role_other: isOtherRole(customer) ? customer.customRepresentativeRole : null,
    company_type_id: valueOf('COMPANY_TYPE', idOf(companyTypeValue)),
    company_type: valueOf('COMPANY_TYPE', textOf(companyTypeValue)),
    company_legal_form_id: valueOf('COMPANY_LEGAL_FORM', idOf(companyLegalFormValue)),
    company_legal_form: valueOf('COMPANY_LEGAL_FORM', textOf(companyLegalFormValue)),
    industry: customer.industry,
    quantity: isShown('QUANTITY') ? Number(customer.quantity) : undefined,
  };
  const person = {
    gender_id: valueOf('GENDER', idOf(genderValue)),
    gender: valueOf('GENDER', textOf(genderValue)),
    date_of_birth: valueOf('DOB', dateOfBirth && formatDateTimeTimezone(dateOfBirth)),
  };
  const privatePerson = {
    marital_status_id: valueOf('MARITIAL_STATUS', idOf(maritalStatusValue)),
    marital_status: valueOf('MARITIAL_STATUS', textOf(maritalStatusValue)),
    hobbies: valueOf('LEISURE_ACTIVITY_HOBBIES', customer.leisureActivitiesHobbies),
    family_children: valueOf('FAMILY_CHILDREN', customer.familyChildren),
    personal_interests: valueOf('PERSONAL_INTEREST', customer.personalInterests),
  };
  return {
    first_name: customer.customerFirstName,
    middle_name: customer.customerMiddleName,
    last_name: customer.customerLastName,
    email: customer.email || null,
    phone: customer.mobileNumber || null,
    customer_type_id: valueOf('CUSTOMER_TYPE', idOf(customerTypeValue)),
    customer_type: valueOf('CUSTOMER_TYPE', textOf(customerTypeValue)),
    ...(isCorporate(customer) ? company : emptied(company)),
    ...(isCorporate(customer) ? emptied(person) : person),
    ...(isCustomerTypePrivate(customerTypeValue) ? privatePerson : emptied(privatePerson)),
  };
}
