import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer, setterOf } from '@/core/screen/fieldReducer';

export type Channel = 'EMAIL' | 'PHONE';

/** A code that was right. It holds for the contact and the person that it was sent to, and no other. */
export type Verification = { contact: string; person: string; code: string };

/** What shows that it was the customer who agreed. */
export type FinalizeDataType = {
  verifications: Partial<Record<Channel, Verification>>;
  /** Where the last code went */
  otpVerificationType: Channel;
  digitalSignature: PickedFile | null;
  isTermAccepted: boolean;
};

export const initialFinalizeData: FinalizeDataType = {
  verifications: {},
  otpVerificationType: 'EMAIL',
  digitalSignature: null,
  isTermAccepted: false,
};

export const finalizeDataReducer = fieldReducer<FinalizeDataType, 'isTermAccepted'>()({
  ACCEPT_TERM_CONDITION: setterOf<FinalizeDataType>()('isTermAccepted'),
  VERIFIED(next, verification: Verification) {
    next.verifications = { ...next.verifications, [next.otpVerificationType]: verification };
  },
});
