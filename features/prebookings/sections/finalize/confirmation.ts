import { type CustomerInformationType } from '@/features/prebookings/sections/customer/customerState';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { Step } from '@/features/prebookings/wizard/steps';
import { type Channel, type FinalizeDataType, type Verification } from './finalizeState';
import {
  generateAddressInformationPIIDataPayload,
  generateCustomerInformationPIIDataPayload,
  generateEnquiryPIIDataPayload,
  generatePrebookingPIIDataPayload,
  isSamePerson,
} from './personalData';

type Customer = Pick<CustomerInformationType, 'email' | 'mobileNumber'>;

export const contactOf = (customer: Customer, channel: Channel) =>
  channel === 'EMAIL' ? customer.email : customer.mobileNumber;

/**
 * Returns the verification of the customer's email address or phone number. Returns undefined if this contact or other
 * personal data has changed since the verification.
 */
export function verificationOf(
  { verifications }: FinalizeDataType,
  customer: Customer,
  person: string,
  channel: Channel,
): Verification | undefined {
  const verification = verifications[channel];
  const isMeant = verification?.contact === contactOf(customer, channel) && verification.person === person;
  return isMeant ? verification : undefined;
}

/**
 * Creates the functions that tell whether the customer must confirm the pre-booking with a code, and for which personal
 * data the code is valid.
 */
export function createConfirmation(sections: PrebookingSections) {
  const { entry, progress, customerInformation, addressInformation } = sections;
  const comparedSteps = [Step.CUSTOMER, Step.ADDRESS, Step.VEHICLE];

  /**
   * Tells whether the customer's personal data in the form is the same as the stored data. Also returns false if the
   * form was opened from a draft, because its customer hasn't confirmed anything yet, or if the wizard lacks one of the
   * compared steps.
   */
  function isOnFile(): boolean {
    const { source } = progress.read();
    if (!source || entry.source === 'DRAFT') return false;
    if (!comparedSteps.every(step => entry.steps.includes(step))) return false;
    const address = addressInformation.read();
    const onFile = source.record
      ? generatePrebookingPIIDataPayload(source.record, address)
      : generateEnquiryPIIDataPayload(source.lead);
    return isSamePerson(onFile, {
      ...generateCustomerInformationPIIDataPayload(customerInformation.read()),
      ...generateAddressInformationPIIDataPayload(address),
    });
  }

  return {
    isCodeNeeded: () => entry.fields.isShown('OTP_VERIFICATION') && !isOnFile(),

    /**
     * Returns the customer's personal data as a text. The email address and the phone number are left out, because each
     * of them is confirmed with its own code.
     */
    personOf() {
      const {
        email: _,
        mobileNumber: __,
        ...person
      } = generateCustomerInformationPIIDataPayload(customerInformation.read());
      return JSON.stringify([person, generateAddressInformationPIIDataPayload(addressInformation.read())]);
    },
  };
}
