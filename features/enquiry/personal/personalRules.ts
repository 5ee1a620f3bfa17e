import { type EnquiryMode } from '@/features/enquiry/wizard/progress';
import { passes } from '@/widgets/form/passes';
import { type PersonalInformationType } from './personalState';

/** Whether the step may be left. */
export const validatePersonalInformation: (
  personal: PersonalInformationType,
  mode: EnquiryMode,
) => boolean = () => passes([]);
