import { textOf } from '@/core/values/selection';
import { type AddressInformationType } from '@/features/prebookings/sections/address/addressState';
import { type CustomerInformationType } from '@/features/prebookings/sections/customer/customerState';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

/**
 * The customer's personal data and documents as a flat record, in which missing texts are empty. If the data in the
 * form differs from the stored data, the customer must confirm the pre-booking with a code.
 */
export type PersonalDataSnapshot = Record<string, string>;

const text = (value: string | null | undefined) => value ?? '';

export const generateCustomerInformationPIIDataPayload = (
  customer: Pick<
    CustomerInformationType,
    'customerFirstName' | 'customerMiddleName' | 'customerLastName' | 'email' | 'mobileNumber'
  >,
): PersonalDataSnapshot => ({
  customerFirstName: customer.customerFirstName,
  customerMiddleName: customer.customerMiddleName,
  customerLasteName: customer.customerLastName,
  email: customer.email,
  mobileNumber: customer.mobileNumber,
});

/** Returns the lines and places of the delivery address. */
const deliveryPlaces = (address: AddressInformationType): PersonalDataSnapshot => ({
  ...Object.fromEntries(
    address.shippingAddressLine.map(({ addressLine, value }) => [`shippingAddressLine${addressLine}`, value]),
  ),
  ...Object.fromEntries(
    address.shippingAddressLevelDropDownList.map(({ addressLevel, addressLevelValue }) => [
      `shippingAddressLevel${addressLevel}`,
      text(textOf(addressLevelValue)),
    ]),
  ),
});

/**
 * Returns the personal data of the address step. The person who receives the vehicle is included only if there is a
 * separate delivery address.
 */
export const generateAddressInformationPIIDataPayload = (
  address: AddressInformationType,
): PersonalDataSnapshot => ({
  documentType1Value: text(textOf(address.billingIdType1Value)),
  documentType1ReferenceNumber: address.billingIdType1Number,
  documentType2Value: text(textOf(address.billingIdType2Value)),
  documentType2ReferenceNumber: address.billingIdType2Number,
  ...(!address.isSameAsBillingAddress && {
    ...deliveryPlaces(address),
    shippingAddressFirstName: address.shippingAddressFirstName,
    shippingAddressMiddleName: address.shippingAddressMiddleName,
    shippingAddressLastName: address.shippingAddressLastName,
    shippingDocumentType1Value: text(textOf(address.shippingIdType1Value)),
    shippingDocumentType1ReferenceNumber: address.shippingIdType1Number,
    shippingDocumentType2Value: text(textOf(address.shippingIdType2Value)),
    shippingDocumentType2ReferenceNumber: address.shippingIdType2Number,
  }),
});

/**
 * Returns the customer's stored data from an enquiry. An enquiry has neither documents nor a delivery address, so
 * entering them for the first time counts as a change.
 */
export const generateEnquiryPIIDataPayload = (lead: EnquiryRecord): PersonalDataSnapshot => ({
  customerFirstName: text(lead.first_name),
  customerMiddleName: text(lead.middle_name),
  customerLasteName: text(lead.last_name),
  email: text(lead.Email),
  mobileNumber: text(lead.Phone),
});

/**
 * Returns the customer's stored data from a pre-booking. The lines and places of the delivery address are copied from
 * the form, so that changing them doesn't require a new confirmation.
 */
export function generatePrebookingPIIDataPayload(
  record: PrebookingFields,
  address: AddressInformationType,
): PersonalDataSnapshot {
  const [billing, shipping] = record.address ?? [];
  return {
    ...deliveryPlaces(address),
    customerFirstName: text(record.first_name),
    customerMiddleName: text(record.middle_name),
    customerLasteName: text(record.last_name),
    email: text(record.email),
    mobileNumber: text(record.phone),
    documentType1Value: text(billing?.id_proof_1_name),
    documentType1ReferenceNumber: text(billing?.id_proof_1_value),
    documentType2Value: text(billing?.id_proof_2_name),
    documentType2ReferenceNumber: text(billing?.id_proof_2_value),
    shippingAddressFirstName: text(shipping?.first_name),
    shippingAddressMiddleName: text(shipping?.middle_name),
    shippingAddressLastName: text(shipping?.last_name),
    shippingDocumentType1Value: text(shipping?.id_proof_1_name),
    shippingDocumentType1ReferenceNumber: text(shipping?.id_proof_1_value),
    shippingDocumentType2Value: text(shipping?.id_proof_2_name),
    shippingDocumentType2ReferenceNumber: text(shipping?.id_proof_2_value),
  };
}

/**
 * Tells whether the customer's data in the form is the same as the stored data. Stored data that the form doesn't
 * contain is ignored.
 */
export const isSamePerson = (onFile: PersonalDataSnapshot, present: PersonalDataSnapshot) =>
  Object.entries(present).every(([name, value]) => value === text(onFile[name]));
