import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer } from '@/core/screen/fieldReducer';

/** The proof that the customer has agreed: a signature, pictures, and contact data confirmed with a code. */
export type OtpInformationType = {
  /** The customer's signature: a picture as a data URL, or the URL of the stored picture */
  digitalSignatureData: string | null;
  uploadedImages: PickedFile[];
  isEmailVerified: boolean;
  isMobileVerified: boolean;
  /** How the latest code was sent */
  otpVerificationType: 'EMAIL' | 'PHONE';
};

export const createInitialOtpInformation = (): OtpInformationType => ({
  digitalSignatureData: null,
  uploadedImages: [],
  isEmailVerified: false,
  isMobileVerified: false,
  otpVerificationType: 'EMAIL',
});

export const otpInformationReducer = fieldReducer<
  OtpInformationType,
  'isEmailVerified' | 'isMobileVerified'
>()({
  EMAIL_VERIFIED(next, isVerified: boolean) {
    next.isEmailVerified = isVerified;
  },
  MOBILE_VERIFIED(next, isVerified: boolean) {
    next.isMobileVerified = isVerified;
  },
  REMOVE_VERIFICATION(next) {
    next.isEmailVerified = false;
    next.isMobileVerified = false;
  },
});
