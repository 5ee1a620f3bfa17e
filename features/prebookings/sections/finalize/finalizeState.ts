import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer } from '@/core/screen/fieldReducer';

/** A code that was right, with the contact that it confirms. */
type Verification = { contact: string; code: string };

/** What shows that it was the customer who agreed. */
export type FinalizeDataType = {
  /** By the channel that the code took. Another address or number isn't confirmed by it. */
  verifications: { EMAIL?: Verification; PHONE?: Verification };
  /** Where the last code went */
  otpVerificationType: 'EMAIL' | 'PHONE';
  digitalSignature: PickedFile | null;
  isTermAccepted: boolean;
};

export const initialFinalizeData: FinalizeDataType = {
  verifications: {},
  otpVerificationType: 'EMAIL',
  digitalSignature: null,
  isTermAccepted: false,
};

export const finalizeDataReducer = fieldReducer<FinalizeDataType>()({
  VERIFIED(next, { channel, ...verification }: Verification & { channel: 'EMAIL' | 'PHONE' }) {
    next.verifications = { ...next.verifications, [channel]: verification };
  },
});
