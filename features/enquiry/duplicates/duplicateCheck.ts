import { type EnquirySections } from '@/features/enquiry/wizard/sections';
import { type EnquiryStepper } from '@/features/enquiry/wizard/stepper';

/** Whether the customer has an enquiry already, and what becomes of it. */
export function createDuplicateCheck(_sections: EnquirySections, _stepper: EnquiryStepper) {
  return {
    async checkForDuplicateBasedOnEmailAndPhone() {},
    async checkChangedContact() {},
  };
}
