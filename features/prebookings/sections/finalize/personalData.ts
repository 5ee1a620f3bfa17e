import { textOf } from '@/core/values/selection';
import { type AddressInformationType } from '@/features/prebookings/sections/address/addressState';
import { type CustomerInformationType } from '@/features/prebookings/sections/customer/customerState';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

/**
 * Who the customer is, and what they have shown: a flat record, in which a missing text is an empty one. Another customer
 * than the one on file has to confirm the pre-booking.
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

/** Where the vehicle goes, when that isn't where the bill goes. */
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

/** With one address for both, who takes the vehicle is no matter. */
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

/** An enquiry has neither documents nor another address on file, so the first ones count as a change. */
export const generateEnquiryPIIDataPayload = (lead: EnquiryRecord): PersonalDataSnapshot => ({
  customerFirstName: text(lead.first_name),
  customerMiddleName: text(lead.middle_name),
  customerLasteName: text(lead.last_name),
  email: text(lead.Email),
  mobileNumber: text(lead.Phone),
});

/** Another place alone needs no confirmation. */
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

/** Whether the form holds the customer who is on file. What it doesn't hold counts for nothing. */
export const isSamePerson = (onFile: PersonalDataSnapshot, present: PersonalDataSnapshot) =>
  Object.entries(present).every(([name, value]) => value === text(onFile[name]));
