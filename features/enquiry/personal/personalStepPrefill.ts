import { type CustomerFields } from '@/core/enquiry/enquiryFields';
import { isPrivateType } from '@/core/people/customers';
import { Config } from '@/core/settings/config';
import { storedSelection } from '@/core/values/selection';
import { subSourcesOf } from '@/services/masters/subSources';
import { type PersonalInformationType, subProfessionsOf } from './personalStepState';

type Lists = PersonalInformationType;

/**
 * Returns the lead's source and sub-source. A stored lead with the source "web enquiry" keeps it, even in markets where
 * users can't choose this source themselves.
 */
function sourceFrom(record: CustomerFields, lists: Lists) {
  const sourceValue = storedSelection(lists.sourceList, record.lead_source_id, record.lead_source);
  const leadSubSourceList = subSourcesOf(sourceValue?.selectedList[0], lists.eventCodeList);
  const isEvent = record.lead_source_id === Config.EVENT_SUB_SOURCE_ID;
  const leadSubSourceValue = isEvent
    ? storedSelection(leadSubSourceList, record.lead_source_event_id, record.lead_source_event_name)
    : storedSelection(leadSubSourceList, record.lead_sub_source_id, record.lead_sub_source_name);
  return { sourceValue, leadSubSourceList, leadSubSourceValue };
}

function professionFrom(record: CustomerFields, lists: Lists) {
  const professionTypeValue = storedSelection(
    lists.professionTypeList,
    record.profession_id,
    record.profession,
  );
  const subProfessionList = subProfessionsOf(professionTypeValue);
  return {
    professionTypeValue,
    subProfessionList,
    subProfessionValue: storedSelection(
      subProfessionList,
      record.sub_profession_id,
      record.sub_profession_name,
    ),
    customProfession: record.profession_others ?? '',
  };
}

const companyFrom = (record: CustomerFields, lists: Lists) => ({
  corporateName: record.corporate_name,
  corporatePhoneNumber: record.corporate_phone_number,
  corporateEmail: record.corporate_email,
  quantity: record.quantity?.toString(),
  representativeName: record.representative_name,
  representativeRoleValue: storedSelection(
    lists.representativeRoleList,
    record.representative_role_id,
    record.representative_role,
  ),
  customRepresentativeRole: record.representative_role_other ?? '',
  companyTypeValue: storedSelection(lists.companyTypeList, record.company_type_id, record.company_type),
  companyVAT: record.company_vat_number,
  fleetPurchaseValue: storedSelection(
    lists.fleetPurchaseList,
    record.fleet_purchase_type_id,
    record.fleet_purchase_type,
  ),
  companyLegalFormValue: storedSelection(
    lists.companyLegalFormList,
    record.company_legal_form_id,
    record.company_legal_form,
  ),
  additionalContactPerson: record.additional_contact_person ?? '',
  industry: record.industry ?? '',
  fleetRequirement: record.fleet_requirements ?? '',
});

/**
 * Converts a record's customer into the values of the step. The lists must be loaded already. Addresses are filled in
 * separately.
 */
export function personalInformationFrom(
  record: CustomerFields,
  lists: Lists,
): Partial<PersonalInformationType> {
  const customer = {
    title: record.title,
    salutation: record.salutation,
    customerFirstName: record.first_name,
    customerMiddleName: record.middle_name,
    customerLastName: record.last_name,
    mobileNumber: record.Phone,
    email: record.Email,
    customerTypeValue: storedSelection(lists.customerTypeList, record.customer_type_id, record.customer_type),
    reasonForPurchaseValue: storedSelection(
      lists.reasonForPurchaseList,
      record.reason_for_purchase_id,
      record.reason_for_purchase,
    ),
    // Null would make this question required. Use undefined if the record has no answer, because the question wasn't
    // asked when the record was created.
    isFinanceAdopted: record.is_finance_adopted ?? undefined,
    ...professionFrom(record, lists),
    ...sourceFrom(record, lists),
  };
  // Check the customer type by the record's id, because the list of customer types may have failed to load.
  return isPrivateType(record.customer_type_id) ? customer : { ...customer, ...companyFrom(record, lists) };
}
