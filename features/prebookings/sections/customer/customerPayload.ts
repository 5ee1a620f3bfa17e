import { formatDateTimeTimezone } from '@/core/dates/dates';
import { isCorporate, isCustomerTypePrivate, isOtherRole } from '@/core/people/customers';
import { type PrebookingField } from '@/core/settings/switchKeys';
import { idOf, type SelectionValue, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type CustomerInformationType } from './customerState';

/** The customer's part of a pre-booking: the company's fields or the person's, never both. */
export function generateCustomerDetailsPayload(
  customer: CustomerInformationType,
  { isShown, isFieldPassForPayload }: FieldRules,
): PrebookingFields {
  /** A choice's id and text, while its field shows */
  const sent = (field: PrebookingField, choice: SelectionValue | null) =>
    isFieldPassForPayload(field, choice) ? { id: idOf(choice), text: textOf(choice) } : undefined;
  const text = (field: PrebookingField, value: string) =>
    isFieldPassForPayload(field, value) ? value : undefined;

  const type = sent('CUSTOMER_TYPE', customer.customerTypeValue);
  return {
    first_name: customer.customerFirstName,
    middle_name: customer.customerMiddleName,
    last_name: customer.customerLastName,
    email: customer.email || undefined,
    phone: customer.mobileNumber || undefined,
    customer_type: type?.text,
    customer_type_id: type?.id,
    ...(isCorporate(customer) ? company() : person()),
    ...(isCustomerTypePrivate(customer.customerTypeValue) && privatePerson()),
  };

  function company(): PrebookingFields {
    const role = sent('REPRESENTATIVE_ROLE', customer.representativeRoleValue);
    const companyType = sent('COMPANY_TYPE', customer.companyTypeValue);
    const legalForm = sent('COMPANY_LEGAL_FORM', customer.companyLegalFormValue);
    return {
      corporate_name: customer.corporateName,
      corporate_phone_number: customer.corporateMobileNumber,
      corporate_email: customer.corporateEmail,
      company_vat_no: customer.companyVAT,
      company_bank_name: customer.companyBankName,
      company_bank_account: customer.companyBankAccountNumber,
      representative_name: customer.representativeName,
      representative_role_id: role?.id,
      representative_role: role?.text,
      representative_role_other: isOtherRole(customer) ? customer.customRepresentativeRole : undefined,
      company_type_id: companyType?.id,
      company_type: companyType?.text,
      company_legal_form_id: legalForm?.id,
      company_legal_form: legalForm?.text,
      industry: customer.industry,
      quantity: isShown('QUANTITY') ? Number(customer.quantity) : undefined,
    };
  }

  function person(): PrebookingFields {
    const gender = sent('GENDER', customer.genderValue);
    const { dateOfBirth } = customer;
    return {
      gender: gender?.text,
      gender_id: gender?.id,
      date_of_birth: dateOfBirth && isShown('DOB') ? formatDateTimeTimezone(dateOfBirth) : undefined,
    };
  }

  function privatePerson(): PrebookingFields {
    const maritalStatus = sent('MARITIAL_STATUS', customer.maritalStatusValue);
    return {
      marital_status: maritalStatus?.text,
      marital_status_id: maritalStatus?.id,
      hobbies: text('LEISURE_ACTIVITY_HOBBIES', customer.leisureActivitiesHobbies),
      family_children: text('FAMILY_CHILDREN', customer.familyChildren),
      personal_interests: text('PERSONAL_INTEREST', customer.personalInterests),
    };
  }
}
