import { isOn } from '@/core/settings/remoteSettings';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { passes } from '@/widgets/form/passes';
import { phoneFault } from '@/widgets/form/phoneFault';
import { type FinalizeDataType } from './finalizeState';

/** Tells whether the pre-booking may be sent. */
export function finalizeValidation(
  { digitalSignature, isTermAccepted }: FinalizeDataType,
  { mobileNumber, isCodeMissing }: { mobileNumber: string; isCodeMissing: boolean },
  { isShown, isRequired }: FieldRules,
): boolean {
  return passes([
    phoneFault(mobileNumber, 'mobileNumber'),
    [
      isCodeMissing,
      isOn('SMS_MODULE') || isShown('SMS_MODULE')
        ? 'preBooking.finalize.errors.selectVerifyEmailorPhoneNumber'
        : 'preBooking.finalize.errors.selectVerifyEmail',
      'email',
    ],
    [
      isRequired('DIGITAL_SIGNATURE') && !digitalSignature,
      'preBooking.finalize.errors.enterSignature',
      'signature',
    ],
    [
      isRequired('TERMS_CONDITION') && !isTermAccepted,
      'preBooking.finalize.errors.selectacceptTermandCondition',
      'isTermAccepted',
    ],
  ]);
}
