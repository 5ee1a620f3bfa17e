import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer, setterOf } from '@/core/screen/fieldReducer';

export type Channel = 'EMAIL' | 'PHONE';

/**
 * A code that was entered correctly. It becomes invalid when the email address or phone number to which it was sent, or
 * other personal data of the customer, changes.
 */
export type Verification = { contact: string; person: string; code: string };

/** The content of the wizard's last step, which proves that the customer has agreed. */
export type FinalizeDataType = {
  verifications: Partial<Record<Channel, Verification>>;
  /** Whether the last code was sent by email or to the phone */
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
