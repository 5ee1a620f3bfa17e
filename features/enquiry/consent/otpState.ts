import { type PickedFile } from '@/core/device/pickedFile';
import { fieldReducer } from '@/core/screen/fieldReducer';

/** What shows that it was the customer who agreed. */
export type OtpInformationType = {
  /** A picture as data URL, or the stored one's address */
  digitalSignatureData: string | null;
  uploadedImages: PickedFile[];
  isEmailVerified: boolean;
  isMobileVerified: boolean;
  /** Where the last code went */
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
