import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer, setterOf } from '@/core/screen/fieldReducer';

export type Channel = 'EMAIL' | 'PHONE';

/**
 * A correctly entered code. It is valid only for the email address or phone number, and for the person, to which it was
 * sent.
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
