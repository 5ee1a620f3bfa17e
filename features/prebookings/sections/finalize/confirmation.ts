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

/** The code that confirms the contact as it is now. */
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

/** Who confirms the pre-booking, and whether they have to. */
export function createConfirmation(sections: PrebookingSections) {
  const { entry, progress, customerInformation, addressInformation } = sections;
  const comparedSteps = [Step.CUSTOMER, Step.ADDRESS, Step.VEHICLE];

  /** Nobody has confirmed a draft's customer yet; and where a step is missing, there is nothing to compare. */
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

    /** The customer but for their contacts, each of which is confirmed by a code of its own. */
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
