import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer } from '@/core/screen/fieldReducer';

/** The proof that it was the customer who agreed. */
export type OtpInformationType = {
  /** A picture as a data URL, or the URL of the stored one */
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
