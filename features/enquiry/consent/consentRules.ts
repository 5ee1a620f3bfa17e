import { idOf } from '@/core/values/selection';
import { type PersonalInformationType } from '@/features/enquiry/personal/personalState';
import { passes } from '@/widgets/form/passes';
import { type ConsentInformationType } from './consentState';
import { type OtpInformationType } from './otpState';
import { proofFaults } from './proofRules';

/** Whether the step may be left. */
export const consentInformationValidation = (
  _consent: ConsentInformationType,
  { digitalSignatureData, uploadedImages }: OtpInformationType,
  { sourceValue }: PersonalInformationType,
): boolean =>
  passes(proofFaults(idOf(sourceValue), { digitalSignature: digitalSignatureData, uploadedImages }));
