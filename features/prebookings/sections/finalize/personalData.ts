import { textOf } from '@/core/values/selection';
import { type AddressInformationType } from '@/features/prebookings/sections/address/addressState';
import { type CustomerInformationType } from '@/features/prebookings/sections/customer/customerState';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

/**
 * Who the customer is, and which documents they have shown, as a flat record. Missing texts are empty. If the data
 * differs from what is on file, the customer has to confirm the pre-booking.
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
 * Returns the data of the address step. If both addresses are the same, it leaves out who takes the vehicle, because
 * that doesn't matter then.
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
 * Returns the data on file for an enquiry. It contains neither documents nor a second address, so entering them for the
 * first time counts as a change.
 */
export const generateEnquiryPIIDataPayload = (lead: EnquiryRecord): PersonalDataSnapshot => ({
  customerFirstName: text(lead.first_name),
  customerMiddleName: text(lead.middle_name),
  customerLasteName: text(lead.last_name),
  email: text(lead.Email),
  mobileNumber: text(lead.Phone),
});

/**
 * Returns the data on file for a pre-booking. The delivery places come from the form instead, because a change of only
 * these places needs no confirmation.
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

/** Tells whether the form contains the customer who is on file. Only data that the form contains is compared. */
export const isSamePerson = (onFile: PersonalDataSnapshot, present: PersonalDataSnapshot) =>
  Object.entries(present).every(([name, value]) => value === text(onFile[name]));
